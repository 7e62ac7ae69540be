#include "devtools/tools/DebugBoardButtons.h"

#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/windows/WindowID.h"

namespace devtools
{

void DebugAddSlot::OnClick()
{
    if (const Ref<GameMode> mode = PlayedMode())
        mode->SlotManager()->AddSlotController(false);
}

void DebugRemoveSlot::OnClick()
{
    if (const Ref<GameMode> mode = PlayedMode())
        mode->SlotManager()->TryRemoveLastSlot(false);
}

void DebugLoseAllCoinsButton::OnClick()
{
    if (const Ref<Currency> wallet = Currency::Instance(); wallet && wallet->IsLoaded())
        wallet->SetCoins(0);
}

void DebugSkipToNextLvl::Describe(TypeBuilder<DebugSkipToNextLvl>& type)
{
    type.Base<ADebugButton>().Field("minLvl", &DebugSkipToNextLvl::MinLvl, Field::Main);
}

void DebugSkipToNextLvl::OnClick()
{
    const Ref<GameMode> mode = PlayedMode();
    if (!mode)
        return;
    MergerGame::WindowMgr()->CloseWindowImmediately(WindowID::NewUnitDiscovered);

    const int level = std::max(mode->Economy().CurrentLastUnitLevelDiscovered(), MinLvl - 1);
    ABaseSlotController& first = mode->SlotManager()->GetSlotController(0);
    ABaseSlotController& second = mode->SlotManager()->GetSlotController(1);
    for (ABaseSlotController* slot : {&first, &second})
    {
        mode->SlotContentManager()->RemoveContentFromSlot(*slot);
        mode->SlotContentManager()->AddUnitToSlot(level, *slot);
    }
    mode->SlotInteractionManager()->ProcessSlotInteraction(first, second);
}

} // namespace devtools
