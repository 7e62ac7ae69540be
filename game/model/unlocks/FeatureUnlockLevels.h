#pragma once

#include <limits>

#include "framework/core/GlobalData.h"
#include "game/Framework.h"

namespace game
{

struct FeatureUnlockLevelData
{
    static void Describe(TypeBuilder<FeatureUnlockLevelData>& type);

    static constexpr int Never = std::numeric_limits<int>::max();
    int GetUnlockLevel() const;

    std::string FeatureID;
    // One level, or a code from the remote table: the first entry that isn't negative counts, plus k + 9 if
    // it is at index k > 0. A negative last entry means never.
    std::vector<int> UnlockLevels;
};

// The ids of all features, for designers' tools.
class FeatureIDs : public Asset
{
public:
    static void Describe(TypeBuilder<FeatureIDs>& type)
    {
        type.Base<Asset>().Field("features", &FeatureIDs::_idList, Field::Main);
    }
    const std::vector<std::string>& GetList() const { return _idList; }

private:
    std::vector<std::string> _idList;
};

// The unit level that the player must have discovered for each feature. Remote values may replace the table.
class FeatureUnlockLevels : public AGlobalDataObject<FeatureUnlockLevels>
{
public:
    static void Describe(TypeBuilder<FeatureUnlockLevels>& type);

    int GetUnlockLevel(const std::string& featureId); // 0 for an unknown feature
    // An unknown feature is never unlocked.
    bool IsFeatureUnlocked(const std::string& featureId, int currentMaxMerge);
    const FeatureUnlockLevelData* TryGetUnlockDataEntry(const std::string& featureId);
    const std::vector<FeatureUnlockLevelData>& GetUnlockData() const { return _unlockData; }

private:
    void EnsureInitialized();

    bool _isUpdatedFromRemoteConfig = false;
    std::vector<FeatureUnlockLevelData> _unlockData;
};

} // namespace game
