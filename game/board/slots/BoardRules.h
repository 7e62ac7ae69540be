#pragma once

#include <string>

#include "game/Framework.h"

namespace game
{

// What remote configuration decides about playing the board. Read once a run, when first asked.
struct BoardRules
{
    bool AllowMergeUnitsOnTrack = true; // tutorials ask; merging itself doesn't
    bool AllowDragUnitsOnTrack = true;
    bool AllowMergeIntoBox = true;
    bool AllowMergeToleranceAssist = true;      // towards slots that fit
    bool AllowSendToEarnToleranceAssist = true; // towards the track
    float MergeAngleTolerance = 90;             // degrees between the drag and the way to a target
    bool IsTapToMergeActive = false;
    bool SkipNewUnitDiscoveredWindow = false;
    bool ShowNewMaxMergeInSlotAnimation = false; // instead of the window
    bool ReverseSlotPriorityOrder = false;       // from the last slot to the first

    static BoardRules& Remote();
};

} // namespace game
