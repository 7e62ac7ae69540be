#include "game/shell/unlocks/FeatureManager.h"

#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/economy/Economy.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"

namespace game
{
namespace
{

bool RemoveFirst(std::vector<std::string>& list, const std::string& featureId)
{
    const auto found = std::ranges::find(list, featureId);
    if (found == list.end())
        return false;
    list.erase(found);
    return true;
}

} // namespace

void FeatureLockState::Describe(TypeBuilder<FeatureLockState>& type)
{
    type.Field("PermanentlyDisplayed", &FeatureLockState::PermanentlyDisplayed)
        .Field("DynamicallyDisplayed", &FeatureLockState::DynamicallyDisplayed);
}

void FeatureManager::Describe(TypeBuilder<FeatureManager>& type)
{
    type.Base<GameModeService<FeatureManager>>().Field("locks", &FeatureManager::_data, Field::Main);
}

void FeatureManager::OnCreate()
{
    GameModeService::OnCreate();
    RemoteConfigFetcher::GetValueInto("feature_display_lvls_new", this, &FeatureManager::_data);
}

bool FeatureManager::IsUsed(const std::string& featureId) const
{
    return std::ranges::find(_usedFeatures, featureId) != _usedFeatures.end();
}

void FeatureManager::RegisterFeature(const std::string& featureId)
{
    if (!IsUsed(featureId))
        _usedFeatures.push_back(featureId);
}

void FeatureManager::UnRegisterFeature(const std::string& featureId)
{
    RemoveFirst(_usedFeatures, featureId);
}

std::vector<std::string> FeatureManager::GetPermanentlyDisplayedFeatures() const
{
    std::vector<std::string> displayed;
    std::ranges::copy_if(_data.PermanentlyDisplayed, std::back_inserter(displayed),
                         [this](const std::string& id) { return IsUsed(id); });
    return displayed;
}

std::string FeatureManager::GetNextFeatureToUnlock() const
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    if (!GameMode || !levels)
        return {};
    const int discovered = GameMode->Economy().CurrentLastUnitLevelDiscovered();
    std::string next;
    int nextLevel = std::numeric_limits<int>::max();
    for (const std::string& id : _data.DynamicallyDisplayed)
        if (const int level = levels->GetUnlockLevel(id);
            IsUsed(id) && level > discovered && level < nextLevel)
        {
            next = id;
            nextLevel = level;
        }
    return next;
}

void FeatureManager::RemoveFeatureManually(const std::string& featureId)
{
    if (RemoveFirst(_data.PermanentlyDisplayed, featureId) ||
        RemoveFirst(_data.DynamicallyDisplayed, featureId))
        DataChanged.Dispatch();
}

} // namespace game
