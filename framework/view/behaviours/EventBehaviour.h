#pragma once

#include "engine/core/Scene.h"
#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

using GameEventAction = Action<const std::string&, const Any&>;

// A node of the tree that named game events climb: an event moves from parent to parent until a node handles
// it or the root is reached.
class EventBehaviour : public Component
{
public:
    static void Describe(TypeBuilder<EventBehaviour>& type);

    // Sent by a child to ask its event parents to drop it.
    static constexpr const char* UNLINK_REQUEST_EVENT = "__UNLINK__";

    // Returns false if it is already a child.
    bool AddChildBehaviour(EventBehaviour& child);
    void RemoveChildBehaviour(EventBehaviour* child);
    void RemoveFromParent();

    // With `skipSelfHandle` this node's own handler is skipped.
    void SendGameEvent(const std::string& eventID, const Any& param = {}, bool skipSelfHandle = false);
    void SendGameEventSkipSelf_Internal(const std::string& eventID, const Any& param);

    // The newest child of type T, or null.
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
    // Return true to stop the event here.
    virtual bool HandleGameEvent(const std::string& eventID, const Any& param);

    std::vector<Ref<EventBehaviour>> ChildEventBehaviors;
    Event<const std::string&, const Any&> OnGameEvent; // its parents listen here

private:
    GameEventAction EntryPoint() { return {this, &EventBehaviour::SendGameEvent_Internal}; }
};

} // namespace velk
