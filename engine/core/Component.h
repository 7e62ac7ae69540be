#pragma once

#include "engine/core/Listening.h"
#include "engine/core/Object.h"
#include "engine/core/Routine.h"

namespace engine
{

class SceneObject;
struct HostedRoutine;

// A piece of behaviour on a scene object.
//
// Order of the hooks: constructor, create, enable, start, then the frame hooks, then disable, destroy.
// Create and enable run inside the call that makes the component live; start runs once, before its
// first frame. On an object that is inactive in the hierarchy no hook runs until its first activation.
// Hooks are plain public virtuals: an override calls its base first. Only classes that override a
// frame hook cost anything in a frame.
class Component : public Object
{
public:
    static void Describe(TypeBuilder<Component>& type);

    virtual void OnCreate() {}
    virtual void OnEnable() {}
    virtual void OnStart() {}
    virtual void OnFixedStep() {}
    virtual void OnFrame() {}
    virtual void OnLateFrame() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    // Also called for created components of inactive objects.
    virtual void OnParentChanged() {}

    // The scene object it belongs to. Throws once the component is destroyed.
    SceneObject& Owner() const
    {
        if (!_owner)
            throw NullReference();
        return *_owner;
    }
    // The same without the check: null before it was added and after the sweep.
    SceneObject* OwnerOrNull() const { return _owner; }

    bool IsEnabled() const { return _enabled; }
    void SetEnabled(bool enabled);
    bool IsActiveAndEnabled() const;
    bool IsCreated() const { return _created; }

    // Runs the routine's first segment inside the call, then hosts it until it ends, its object becomes
    // inactive, or object or component is destroyed. On an inactive object it fails with a warning.
    RoutineHandle Start(Routine routine);
    void StopAllRoutines();

    // Shorthands for the owner's look-ups (SceneObject.h).
    template <class T>
    T* Get() const;
    template <class T>
    T* GetInParents(bool includeInactive = false) const;
    template <class T>
    T* GetInChildren(bool includeInactive = false) const;

    const std::string& ObjectName() const;

protected:
    Component() = default;

    // Listens to a signal until the component is disabled: call it in `OnEnable`, and `OnDisable` has
    // nothing to undo.
    template <class Signal, class Self, class R, class... Params>
    void Listen(Signal&& signal, R (Self::*method)(Params...))
    {
        _listening.Add(signal, static_cast<Self*>(this), method);
    }
    void StopListening() { _listening.Clear(); }

private:
    friend class SceneObject;
    friend class Hooks;
    friend class FrameLists;
    friend class RoutineHost;
    friend class TreeCopy;

    SceneObject* _owner = nullptr;
    const Type* _type = nullptr;
    bool _enabled = true;
    bool _created = false;
    bool _live = false; // between enable and disable
    bool _started = false;
    bool _destroyMarked = false;
    uint32_t _frameOrder = 0; // place in the order of first enabling
    HostedRoutine* _routines = nullptr;
    Listening _listening;
};

} // namespace engine

#include "engine/core/SceneObject.h"
