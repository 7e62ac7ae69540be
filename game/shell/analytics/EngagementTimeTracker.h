#pragma once

#include "game/Framework.h"
#include "services/analytics/EngagementTime.h"

namespace game
{

// Counts new players from their first start on. Whose best unit was higher than level 1 before anybody
// counted, is never counted.
class EngagementTimeTracker : public AEngagementTimeTracker
{
public:
    bool IsUserEligibleForTracking() override;
    int64_t GetCurrentTimestamp() override; // since 1970
    void OnStart() override;

protected:
    EngagementTimeRecord Data() override;
    AJsonSaveObjectDirty& RootSaveObject() override;

private:
    Routine StartWhenLoaded();
};

} // namespace game
