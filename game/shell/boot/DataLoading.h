#pragma once

#include "engine/core/Component.h"
#include "framework/view/boot/ALoadableServiceManager.h"
#include "game/Framework.h"
#include "services/IDromUserIDProvider.h"

namespace game
{

// Begins to load the app's record, and then the remote values.
class TriggerGlobalDataLoad : public Component
{
public:
    void OnStart() override;
};

// Holds the loading bar until the player's record, remote values and ads are there. The remote values and ads
// count as there when they failed.
class WaitForDataToLoad : public Component, public IHasLoadingRoutine
{
public:
    static void Describe(TypeBuilder<WaitForDataToLoad>& type)
    {
        type.Base<Component>().Implements<IHasLoadingRoutine>();
    }
    Routine LoadingRoutine() override;
    float GetLoadingProgress() const override;

private:
    bool _hasEnded = false;
};

// Makes up the player's id and keeps it in the app's record.
class OfflineDromUserIDProvider : public ALoadableServiceManager<IDromUserIDProvider>,
                                  public IDromUserIDProvider
{
public:
    std::string GetDromUserID() override;
    float GetLoadingProgress() const override;

protected:
    Routine LoadingRoutineInternal() override;
};

} // namespace game
