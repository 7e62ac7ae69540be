#include "game/board/slots/BoardRules.h"

#include "engine/core/RunStatic.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

struct Loaded
{
    BoardRules Rules;
    bool IsRead = false;
};

RunStatic<Loaded> TheRules;

template <class T>
void Read(const char* key, T& value)
{
    value = RemoteConfigFetcher::GetValueImmediately(key).Or(value);
}

} // namespace

BoardRules& BoardRules::Remote()
{
    BoardRules& rules = TheRules->Rules;
    if (std::exchange(TheRules->IsRead, true))
        return rules;
    Read("allow_merge_units_on_track", rules.AllowMergeUnitsOnTrack);
    Read("allow_drag_units_on_track", rules.AllowDragUnitsOnTrack);
    Read("allow_merge_into_box", rules.AllowMergeIntoBox);
    Read("allow_merge_tolerance_assist", rules.AllowMergeToleranceAssist);
    Read("allow_send_to_earn_tolerance_assist", rules.AllowSendToEarnToleranceAssist);
    Read("merge_tolerance_angle", rules.MergeAngleTolerance);
    Read("tap_to_merge", rules.IsTapToMergeActive);
    Read("skip_new_unit_discovered_window", rules.SkipNewUnitDiscoveredWindow);
    Read("show_new_max_merge_in_slot_animation", rules.ShowNewMaxMergeInSlotAnimation);
    Read("reverse_slots_priority_order", rules.ReverseSlotPriorityOrder);
    return rules;
}

} // namespace game
