#pragma once

#include "game/Framework.h"
#include "services/analytics/EngagementTime.h"

namespace game
{

// Counts the time of new players, from their first start on. Players whose best unit was above level 1 before
// counting began are never counted.
class EngagementTimeTracker : public AEngagementTimeTracker
{
public:
    bool IsUserEligibleForTracking() override;
    int64_t GetCurrentTimestamp() override; // seconds since 1970
    void OnStart() override;

protected:
    EngagementTimeRecord Data() override;
    AJsonSaveObjectDirty& RootSaveObject() override;

private:
    Routine StartWhenLoaded();
};

} // namespace game
