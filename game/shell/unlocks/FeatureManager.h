#pragma once

#include "game/shell/mode/GameModeService.h"

namespace game
{

// Which features show their lock while they are closed.
struct FeatureLockState
{
    static void Describe(TypeBuilder<FeatureLockState>& type);

    std::vector<std::string> PermanentlyDisplayed;
    std::vector<std::string> DynamicallyDisplayed; // of these only the next one to open
};

// A service of the mode. Remote values may replace its lists.
class FeatureManager : public GameModeService<FeatureManager>
{
public:
    static void Describe(TypeBuilder<FeatureManager>& type);

    Signal<> DataChanged;

    // Only features that somebody shows count.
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
