#pragma once

#include "engine/core/Scene.h"
#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

using GameEventAction = Action<const std::string&, const Any&>;

// A node of the tree in which named game events climb: an event sent by a node goes from parent to
// parent until one handles it, or the root is reached.
class EventBehaviour : public Component
{
public:
    static void Describe(TypeBuilder<EventBehaviour>& type);

    // A child asks its event parents to drop it.
    static constexpr const char* UNLINK_REQUEST_EVENT = "__UNLINK__";

    // False when it is one already.
    bool AddChildBehaviour(EventBehaviour& child);
    void RemoveChildBehaviour(EventBehaviour* child);
    void RemoveFromParent();

    // With `skipSelfHandle` the own handler is not asked.
    void SendGameEvent(const std::string& eventID, const Any& param = {}, bool skipSelfHandle = false);
    void SendGameEventSkipSelf_Internal(const std::string& eventID, const Any& param);

    // The newest child of that class; null when there is none.
    template <class T>
    T* GetLastChildBehaviourOfType() const
    {
        for (auto child = ChildEventBehaviors.rbegin(); child != ChildEventBehaviors.rend(); ++child)
            if (T* found = dynamic_cast<T*>(child->Get()))
                return found;
        return nullptr;
    }

    void OnDestroy() override;
    virtual void SendGameEvent_Internal(const std::string& eventID, const Any& param);
    // True stops the event here.
    virtual bool HandleGameEvent(const std::string& eventID, const Any& param);

    std::vector<Ref<EventBehaviour>> ChildEventBehaviors;
    Event<const std::string&, const Any&> OnGameEvent; // its parents listen here

private:
    GameEventAction EntryPoint() { return {this, &EventBehaviour::SendGameEvent_Internal}; }
};

} // namespace velk
