#include "game/shell/mode/ManagerStandIns.h"

#include "engine/core/RunStatic.h"

namespace game
{

Signal<int>& SlotInteractionManager::SignalOnMergeUnits()
{
    static RunStatic<Signal<int>> merged;
    return *merged;
}

Signal<ABaseSlotController&>& ABaseSlotController::SignalOnContentChanged()
{
    static RunStatic<Signal<ABaseSlotController&>> changed;
    return *changed;
}

} // namespace game
