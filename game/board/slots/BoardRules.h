#pragma once

#include <string>

#include "game/Framework.h"

namespace game
{

// The board's rules from remote configuration. Read once per run, on first use.
struct BoardRules
{
    bool AllowMergeUnitsOnTrack = true; // only tutorials check this; merging itself doesn't
    bool AllowDragUnitsOnTrack = true;
    bool AllowMergeIntoBox = true;
    bool AllowMergeToleranceAssist = true;      // towards compatible slots
    bool AllowSendToEarnToleranceAssist = true; // towards the track
    float MergeAngleTolerance = 90;             // degrees between the drag and the direction to a target
    bool IsTapToMergeActive = false;
    bool SkipNewUnitDiscoveredWindow = false;
    bool ShowNewMaxMergeInSlotAnimation = false; // instead of the window
    bool ReverseSlotPriorityOrder = false;       // from the last slot to the first

    static BoardRules& Remote();
};

} // namespace game
