#include "game/shell/analytics/EngagementTimeTracker.h"

#include "framework/data/timers/TimerManager.h"
#include "game/model/save/SaveData.h"
#include "game/shell/mode/GameModeSaveData.h"

namespace game
{
namespace
{

const DateTime Epoch = DateTime::Of(1970, 1, 1);

} // namespace

void EngagementTimeTracker::OnStart()
{
    AEngagementTimeTracker::OnStart();
    Start(StartWhenLoaded());
}

Routine EngagementTimeTracker::StartWhenLoaded()
{
    co_await Until([] { return SaveData::IsLoaded() && GameModeSaveData::Main().IsLoaded(); });
    StartCounting();
}

bool EngagementTimeTracker::IsUserEligibleForTracking()
{
    if (!IsInitialized())
        return false;
    return Data().RecordedTimeSeconds > 0 || Data().TrackingStartTimestamp > 0 ||
           GameModeSaveData::Main().Economy().LifetimeLastUnitLevelDiscovered < 2;
}

int64_t EngagementTimeTracker::GetCurrentTimestamp()
{
    return (TimerManager::Service()->GetCurrentDateTime().Ticks() - Epoch.Ticks()) / TimeSpan::TicksPerSecond;
}

EngagementTimeRecord EngagementTimeTracker::Data()
{
    EngagementTimeSO& record = SaveData::AppData()->EngagementTimeSO;
    return {record.RecordedTimeSeconds, record.TrackingStartTimestamp};
}

AJsonSaveObjectDirty& EngagementTimeTracker::RootSaveObject()
{
    return *SaveData::AppData();
}

} // namespace game
