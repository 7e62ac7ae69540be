#include "services/analytics/EngagementTime.h"

#include "services/analytics/IAnalytics.h"

namespace velk
{

std::optional<int64_t> Engagement::Time()
{
    Ref<IEngagementTimeTracker> tracker = AGame::Service<IEngagementTimeTracker>();
    return tracker ? tracker->TotalUserEngagement() : std::nullopt;
}

void AEngagementTimeTracker::Describe(TypeBuilder<AEngagementTimeTracker>& type)
{
    type.Base<AServiceManager<IEngagementTimeTracker>>().Implements<IEngagementTimeTracker>();
}

std::optional<int64_t> AEngagementTimeTracker::TotalUserEngagement()
{
    if (!_isInitialized || !IsUserEligibleForTracking())
        return {};
    const int64_t start = Data().TrackingStartTimestamp;
    return Data().RecordedTimeSeconds + (start > 0 ? GetCurrentTimestamp() - start : 0);
}

int64_t AEngagementTimeTracker::TrackingStartTimestamp()
{
    return Data().TrackingStartTimestamp;
}

void AEngagementTimeTracker::StartCounting()
{
    _isInitialized = true;
    if (IsUserEligibleForTracking())
        StartTracking();
}

void AEngagementTimeTracker::StartTracking()
{
    if (Data().RecordedTimeSeconds <= 0)
        LogNewUser();
    Data().TrackingStartTimestamp = GetCurrentTimestamp();
    PerformSave();
    if (!_autoSaveRoutine.IsRunning())
        _autoSaveRoutine = Start(AutoSave());
}

void AEngagementTimeTracker::LogNewUser()
{
    AGame::WhenService<IAnalytics>()->Then(
        [](const Ref<IAnalytics>& analytics) { analytics->LogEvent("new_user"); });
}

void AEngagementTimeTracker::Commit(bool continueTracking)
{
    const int64_t now = GetCurrentTimestamp();
    int64_t& start = Data().TrackingStartTimestamp;
    if (start > 0 && now > start)
        Data().RecordedTimeSeconds += now - start;
    start = continueTracking ? now : -1;
    PerformSave();
    if (!continueTracking)
        _autoSaveRoutine.Stop();
}

Routine AEngagementTimeTracker::AutoSave()
{
    const double interval = AutoSaveIntervalSeconds();
    for (;;)
    {
        co_await RealSeconds(interval);
        if (Data().TrackingStartTimestamp > 0)
            Commit(true);
    }
}

void AEngagementTimeTracker::OnApplicationPause(bool paused)
{
    if (!_isInitialized || !IsUserEligibleForTracking())
        return;
    if (paused)
        Commit(false);
    else
        StartTracking();
}

} // namespace velk
