#pragma once

#include "engine/base/DateTime.h"
#include "game/model/save/Saved.h"

namespace game
{

// Weights a part of the player's absence: a second between FromHrs and ToHrs counts as Multiplier seconds.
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
    // Claimed, including the multiplier, but not yet in the wallet; in the mode's primary currency.
    Saved<double, DirtyFlag::OnApplicationPause> Claimed{this};
    // Offered to the player, who hasn't answered yet, and the seconds in which it was earned.
    Saved<double, DirtyFlag::OnApplicationPause> Offered{this};
    Saved<double, DirtyFlag::OnApplicationPause> OfferedSeconds{this};

    // Keeps an existing `StartOffline`: starting the same mode again doesn't end the player's absence.
    void WriteDefaults() override;
};

} // namespace game
