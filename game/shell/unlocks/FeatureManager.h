#pragma once

#include "game/shell/mode/GameModeService.h"

namespace game
{

// Which features are displayed with a lock before they are unlocked.
struct FeatureLockState
{
    static void Describe(TypeBuilder<FeatureLockState>& type);

    std::vector<std::string> PermanentlyDisplayed;
    std::vector<std::string> DynamicallyDisplayed; // of these, only the next one to be unlocked
};

// A service of the mode. Remote values may replace its lists.
class FeatureManager : public GameModeService<FeatureManager>
{
public:
    static void Describe(TypeBuilder<FeatureManager>& type);

    Signal<> DataChanged;

    // Only registered features count.
    void RegisterFeature(const std::string& featureId);
    void UnRegisterFeature(const std::string& featureId);

    std::vector<std::string> GetPermanentlyDisplayedFeatures() const;
    std::string GetNextFeatureToUnlock() const; // empty: none is left
    void RemoveFeatureManually(const std::string& featureId);

    void OnCreate() override;

private:
    bool IsUsed(const std::string& featureId) const;

    FeatureLockState _data;
    std::vector<std::string> _usedFeatures;
};

} // namespace game
