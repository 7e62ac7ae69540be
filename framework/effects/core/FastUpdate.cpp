#include "framework/effects/core/FastUpdate.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"

namespace velk
{
namespace
{

class FastUpdateComponent : public Component
{
public:
    void OnFrame() override { FastUpdate::UpdateFromComponent(); }
};

struct Lists
{
    Ref<SceneObject> Host;
    Signal<> Before, Update, After;
};
RunStatic<Lists> TheLists;

} // namespace

// The host survives scene loads: the first effect may be enabled in the loading scene, which soon closes.
void FastUpdate::Inicilize()
{
    if (TheLists->Host)
        return;
    SceneObject& host = SceneObject::New("~FastUpdate");
    host.KeepAcrossSceneLoads();
    host.Add<FastUpdateComponent>();
    TheLists->Host = &host;
}

void FastUpdate::AddOnBeforeUpdate(Action<> callback)
{
    Inicilize();
    TheLists->Before.Add(std::move(callback));
}

void FastUpdate::AddOnUpdate(Action<> callback)
{
    Inicilize();
    TheLists->Update.Add(std::move(callback));
}

void FastUpdate::AddOnAfterUpdate(Action<> callback)
{
    Inicilize();
    TheLists->After.Add(std::move(callback));
}

void FastUpdate::RemoveOnBeforeUpdate(const Action<>& callback)
{
    TheLists->Before.Remove(callback);
}

void FastUpdate::RemoveOnUpdate(const Action<>& callback)
{
    TheLists->Update.Remove(callback);
}

void FastUpdate::RemoveOnAfterUpdate(const Action<>& callback)
{
    TheLists->After.Remove(callback);
}

void FastUpdate::UpdateFromComponent()
{
    TheLists->Before.Dispatch();
    TheLists->Update.Dispatch();
    TheLists->After.Dispatch();
}

// ---- Effects --------------------------------------------------------------------------------------------

void UpdateInEditorCore::OnEnable()
{
    Unregister(); // so that the last one enabled runs last
    if (RegisterOnBeforeUpdate())
        FastUpdate::AddOnBeforeUpdate({this, &UpdateInEditorCore::OnBeforeUpdate});
    if (RegisterOnUpdate())
    {
        const Action<> update{this, &UpdateInEditorCore::OnUpdate};
        switch (OnUpdateExecutionOrder())
        {
        case UpdateExecutionOrder::OnBeforeUpdate:
            FastUpdate::AddOnBeforeUpdate(update);
            break;
        case UpdateExecutionOrder::OnUpdate:
            FastUpdate::AddOnUpdate(update);
            break;
        case UpdateExecutionOrder::OnAfterUpdate:
            FastUpdate::AddOnAfterUpdate(update);
            break;
        }
    }
    if (RegisterOnAfterUpdate())
        FastUpdate::AddOnAfterUpdate({this, &UpdateInEditorCore::OnAfterUpdate});
}

void UpdateInEditorCore::OnDisable()
{
    Unregister();
}

void UpdateInEditorCore::OnDestroy()
{
    Unregister();
}

void UpdateInEditorCore::Unregister()
{
    FastUpdate::RemoveOnBeforeUpdate({this, &UpdateInEditorCore::OnBeforeUpdate});
    FastUpdate::RemoveOnAfterUpdate({this, &UpdateInEditorCore::OnAfterUpdate});
    const Action<> update{this, &UpdateInEditorCore::OnUpdate};
    FastUpdate::RemoveOnUpdate(update);
    FastUpdate::RemoveOnBeforeUpdate(update);
    FastUpdate::RemoveOnAfterUpdate(update);
}

float UpdateInEditorCore::GetTime() const
{
    return float(Time::Now());
}

float UpdateInEditorCore::GetDeltaTime() const
{
    return Time::DeltaTime();
}

} // namespace velk
