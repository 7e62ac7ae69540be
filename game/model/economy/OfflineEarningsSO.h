#pragma once

#include "engine/base/DateTime.h"
#include "game/model/save/Saved.h"

namespace game
{

// Weighs a stretch of the time away: a second between FromHrs and ToHrs counts Multiplier seconds.
struct OfflineEarningStageModel
{
    static void Describe(TypeBuilder<OfflineEarningStageModel>& type);

    float FromSeconds() const { return float(FromHrs) * 3600; }
    float ToSeconds() const { return float(ToHrs) * 3600; }
    float IntervalInSeconds() const { return float(ToHrs - FromHrs) * 3600; }

    int FromHrs = 0;
    int ToHrs = 0;
    float Multiplier = 1;
};

// When the player left one game mode. The largest date means "not offline".
class OfflineEarningsSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<OfflineEarningsSO>& type);

    Saved<DateTime, DirtyFlag::OnApplicationPause> StartOffline{this}; // UTC
    // In the mode's primary currency: claimed with its factor, and not yet in the wallet.
    Saved<double, DirtyFlag::OnApplicationPause> Claimed{this};
    // The same for what waits for the player's answer, and the seconds that it was earned in.
    Saved<double, DirtyFlag::OnApplicationPause> Offered{this};
    Saved<double, DirtyFlag::OnApplicationPause> OfferedSeconds{this};

    // Keeps a moment that is there: a new beginning in the same mode doesn't end the player's absence.
    void WriteDefaults() override;
};

} // namespace game
