#pragma once

#include "engine/core/Component.h"
#include "framework/view/boot/ALoadableServiceManager.h"
#include "game/Framework.h"
#include "services/IDromUserIDProvider.h"

namespace game
{

// Starts loading the app's record, and then the remote values.
class TriggerGlobalDataLoad : public Component
{
public:
    void OnStart() override;
};

// Holds the loading bar until the player's record, remote values and ads are loaded. Remote values and ads
// that failed to load count as loaded.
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

// Generates the player's id and stores it in the app's record.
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
