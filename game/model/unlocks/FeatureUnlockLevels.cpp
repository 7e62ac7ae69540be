#include "game/model/unlocks/FeatureUnlockLevels.h"

#include "engine/base/OrderedMap.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

constexpr int FirstLevelOfRemoteCode = 9; // added to the entry's index in the array

} // namespace

void FeatureUnlockLevelData::Describe(TypeBuilder<FeatureUnlockLevelData>& type)
{
    type.Field("feature", &FeatureUnlockLevelData::FeatureID)
        .Field("level", &FeatureUnlockLevelData::UnlockLevels);
}

int FeatureUnlockLevelData::GetUnlockLevel() const
{
    if (UnlockLevels.empty())
        return 0;
    if (UnlockLevels.back() < 0)
        return Never;
    const auto first = std::ranges::find_if(UnlockLevels, [](int level) { return level >= 0; });
    const int skipped = int(first - UnlockLevels.begin());
    return skipped == 0 ? *first : *first + skipped + FirstLevelOfRemoteCode;
}

void FeatureUnlockLevels::Describe(TypeBuilder<FeatureUnlockLevels>& type)
{
    type.Base<Asset>().Field("levels", &FeatureUnlockLevels::_unlockData);
}

int FeatureUnlockLevels::GetUnlockLevel(const std::string& featureId)
{
    const FeatureUnlockLevelData* entry = TryGetUnlockDataEntry(featureId);
    return entry ? entry->GetUnlockLevel() : 0;
}

bool FeatureUnlockLevels::IsFeatureUnlocked(const std::string& featureId, int currentMaxMerge)
{
    const FeatureUnlockLevelData* entry = TryGetUnlockDataEntry(featureId);
    return entry && currentMaxMerge >= entry->GetUnlockLevel();
}

const FeatureUnlockLevelData* FeatureUnlockLevels::TryGetUnlockDataEntry(const std::string& featureId)
{
    EnsureInitialized();
    auto found = std::ranges::find(_unlockData, featureId, &FeatureUnlockLevelData::FeatureID);
    return found == _unlockData.end() ? nullptr : &*found;
}

void FeatureUnlockLevels::EnsureInitialized()
{
    if (std::exchange(_isUpdatedFromRemoteConfig, true))
        return;
    RemoteConfigFetcher::GetValue("unlock_lvls", {this, [this](const RemoteConfigValue& value) {
                                                      OrderedMap<std::string, std::vector<int>> table;
                                                      if (!value.TryGetTypedValue(table))
                                                          return;
                                                      std::vector<FeatureUnlockLevelData> remote;
                                                      for (auto& [feature, levels] : table)
                                                      {
                                                          if (!TryGetUnlockDataEntry(feature))
                                                              LogRejectedValue("unlock_lvls." + feature,
                                                                               "isn't a feature");
                                                          remote.push_back({feature, std::move(levels)});
                                                      }
                                                      _unlockData = std::move(remote);
                                                  }});
}

} // namespace game
