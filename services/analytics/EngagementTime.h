#pragma once

#include <cstdint>
#include <optional>

#include "framework/core/AServiceManager.h"
#include "framework/core/Handlers.h"
#include "framework/data/storage/SaveObject.h"

namespace velk
{

// How long the player has played in total, in whole seconds with the game in the foreground.
class IEngagementTimeTracker
{
public:
    virtual ~IEngagementTimeTracker() = default;
    virtual bool IsUserEligibleForTracking() = 0;
    virtual std::optional<int64_t> TotalUserEngagement() = 0; // empty for players who aren't counted
    virtual int64_t GetCurrentTimestamp() = 0;                // seconds
    virtual int64_t TrackingStartTimestamp() = 0;
};

struct Engagement
{
    // Empty before the tracker has started, and for players who aren't counted.
    static std::optional<int64_t> Time();
};

// The values that the tracker updates, part of a saved record.
struct EngagementTimeRecord
{
    int64_t& RecordedTimeSeconds;
    int64_t& TrackingStartTimestamp; // 0 or less while the game isn't in the foreground
};

// Counts the time and saves it every half minute. The game's subclass defines where it is saved, what time it
// is and who is counted.
class AEngagementTimeTracker : public AServiceManager<IEngagementTimeTracker>,
                               public IEngagementTimeTracker,
                               public IApplicationPauseHandler
{
public:
    static void Describe(TypeBuilder<AEngagementTimeTracker>& type);

    bool IsInitialized() const { return _isInitialized; }
    std::optional<int64_t> TotalUserEngagement() override;
    int64_t TrackingStartTimestamp() override;
    void OnApplicationPause(bool paused) override;

protected:
    virtual double AutoSaveIntervalSeconds() const { return 30; }
    virtual EngagementTimeRecord Data() = 0;
    virtual AJsonSaveObjectDirty& RootSaveObject() = 0;
    virtual void PerformSave() { RootSaveObject().SetDirty(DirtyFlag::OnEndOfFrame); }

    void StartCounting(); // once `Data` is available

private:
    void StartTracking();
    void Commit(bool continueTracking);
    Routine AutoSave();
    static void LogNewUser();

    bool _isInitialized = false;
    RoutineHandle _autoSaveRoutine;
};

} // namespace velk
