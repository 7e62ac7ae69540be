#include "framework/view/behaviours/EventBehaviour.h"

namespace velk
{

void EventBehaviour::Describe(TypeBuilder<EventBehaviour>& type)
{
    type.Base<Component>();
}

bool EventBehaviour::AddChildBehaviour(EventBehaviour& child)
{
    if (std::ranges::find(ChildEventBehaviors, &child, &Ref<EventBehaviour>::Get) !=
        ChildEventBehaviors.end())
        return false;
    child.OnGameEvent += EntryPoint();
    ChildEventBehaviors.push_back(&child);
    return true;
}

void EventBehaviour::RemoveChildBehaviour(EventBehaviour* child)
{
    if (child && std::erase_if(ChildEventBehaviors, [&](const auto& node) { return node.Get() == child; }))
        child->OnGameEvent -= EntryPoint();
}

void EventBehaviour::RemoveFromParent()
{
    OnGameEvent(UNLINK_REQUEST_EVENT, this);
}

void EventBehaviour::SendGameEvent(const std::string& eventID, const Any& param, bool skipSelfHandle)
{
    if (skipSelfHandle)
        SendGameEventSkipSelf_Internal(eventID, param);
    else
        SendGameEvent_Internal(eventID, param);
}

void EventBehaviour::SendGameEventSkipSelf_Internal(const std::string& eventID, const Any& param)
{
    OnGameEvent(eventID, param);
}

void EventBehaviour::SendGameEvent_Internal(const std::string& eventID, const Any& param)
{
    if (eventID == UNLINK_REQUEST_EVENT)
        RemoveChildBehaviour(param.TryGet<EventBehaviour>());
    else if (!HandleGameEvent(eventID, param))
        OnGameEvent(eventID, param);
}

bool EventBehaviour::HandleGameEvent(const std::string&, const Any&)
{
    return false;
}

void EventBehaviour::OnDestroy()
{
    RemoveFromParent();
    for (const Ref<EventBehaviour>& child : ChildEventBehaviors)
        if (child)
            child->OnGameEvent -= EntryPoint();
    ChildEventBehaviors.clear();
    OnGameEvent.Clear();
}

} // namespace velk
