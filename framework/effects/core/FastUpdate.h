#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// Updates all effects in each frame, in three phases: before, update, after. Each phase uses its list as it
// was when the phase began, so what an earlier phase adds or removes takes effect in the same frame.
class FastUpdate
{
public:
    static void AddOnBeforeUpdate(Action<> callback);
    static void AddOnUpdate(Action<> callback);
    static void AddOnAfterUpdate(Action<> callback);

    static void RemoveOnBeforeUpdate(const Action<>& callback);
    static void RemoveOnUpdate(const Action<>& callback);
    static void RemoveOnAfterUpdate(const Action<>& callback);

    static void UpdateFromComponent();

private:
    static void Inicilize(); // creates the object that receives the frame events
};

// An effect that does something in each frame. It must not override the engine's frame hooks: those run in
// the order in which objects were first enabled, while effects run in phases.
class UpdateInEditorCore : public Component
{
public:
    static void Describe(TypeBuilder<UpdateInEditorCore>& type) { type.Base<Component>(); }

    enum class UpdateExecutionOrder
    {
        OnBeforeUpdate,
        OnUpdate,
        OnAfterUpdate
    };

    // Which hooks are called, and in which phase `OnUpdate` is. Read on enabling; they must not change.
    virtual bool RegisterOnBeforeUpdate() const { return false; }
    virtual bool RegisterOnUpdate() const { return true; }
    virtual bool RegisterOnAfterUpdate() const { return false; }
    virtual UpdateExecutionOrder OnUpdateExecutionOrder() const { return UpdateExecutionOrder::OnUpdate; }

    virtual void OnBeforeUpdate() {}
    virtual void OnUpdate() {}
    virtual void OnAfterUpdate() {}

    void OnEnable() override;
    void OnDestroy() override;
    void OnDisable() override;

    virtual float GetTime() const;
    virtual float GetDeltaTime() const;

private:
    void Unregister();
};

} // namespace velk
