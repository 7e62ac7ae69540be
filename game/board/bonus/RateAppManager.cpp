#include "game/board/bonus/RateAppManager.h"

#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr float DestructionDelay = 1; // seconds after the flow has ended for good

bool HoldsRateBox(const Ref<ABaseSlotController>& slot)
{
    return dynamic_cast<const RateBoxSO*>(slot->Data().Content());
}

} // namespace

void RateAppManager::Initialize()
{
    if (GameMode->Economy().RateAppFinished())
        Start(DestroyAfterDelay());
    else
        Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &RateAppManager::OnNewUnit);
}

Routine RateAppManager::DestroyAfterDelay()
{
    co_await Seconds(DestructionDelay);
    Destroy(this);
}

void RateAppManager::OnNewUnit(const EventNewUnitLevelDiscovered& event)
{
    const Economy& economy = GameMode->Economy();
    if (GameMode->Definition()->GameModePrefix() == GameModeSaveData::MainPrefix &&
        event.GameMode == GameMode->Definition() && event.UnitLevel >= economy.RateAppUnitLevel() &&
        !economy.RateAppFinished() && std::ranges::none_of(GameMode->SlotManager()->Slots(), HoldsRateBox))
        SpawnRateBox();
}

// If there is no room for the box, the next new unit triggers another attempt.
void RateAppManager::SpawnRateBox()
{
    if (MergerGame::WindowMgr()->GetWindowDefinitionFromID(WindowID::RateApp)) // the box opens this window
        GameMode->UnitBoxManager()->SpawnBox(Make<RateBoxSO>());
}

} // namespace game
