#include "game/guidance/hands/AHandManager.h"

#include "engine/ui/Screen.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/currency/Currency.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/economy_ui/buying/UnitInstantBuyController.h"
#include "game/economy_ui/construction/NextSlotPlaceholder.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/Interruptions.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

ABaseSlotController& RandomSlot(const std::vector<Ref<ABaseSlotController>>& slots)
{
    return *slots[size_t(RandomHelper::RandomRange(0, int(slots.size())))];
}

} // namespace

void AHandManager::Describe(TypeBuilder<AHandManager>& type)
{
    type.Base<AGameModeBehaviour>().Field("hand", &AHandManager::HelpHand);
}

void AHandManager::Initialize()
{
    _slotManager = GameMode->SlotManager();
    _earningArea = dynamic_cast<AEarningArea*>(GameMode->EarningArea().Get());
    UpdateNextCheckTime();
}

void AHandManager::ResetState()
{
    if (HelpHand)
    {
        HelpHand->CancelRunningSequence();
        if (HelpHand->IsCurrentlyVisible()) // between two moves
            HelpHand->FadeOutImmediately();
    }
    _nextCheckTime = Never;
    _slotManager = nullptr;
    _earningArea = nullptr;
}

void AHandManager::OnEnable()
{
    AGameModeBehaviour::OnEnable();
    if (HelpHand)
        HelpHand->Owner().SetActive(true);
}

void AHandManager::OnDisable()
{
    AGameModeBehaviour::OnDisable();
    InterruptAndDelay();
    if (HelpHand)
        HelpHand->Owner().SetActive(false);
}

void AHandManager::OnShow()
{
    _isShown = true;
    UpdateNextCheckTime();
    // A new screen size moves the board away from the hand.
    AViewBehaviour::Listen(Screen::OnChanged(), &AHandManager::InterruptAndDelay);
}

void AHandManager::OnHide()
{
    InterruptAndDelay();
    _isShown = false;
}

// The mode isn't complete until its last manager is ready: before that, there is no button to point at.
void AHandManager::OnFrame()
{
    if (_isShown && HelpHand && _slotManager && GameMode && GameMode->IsInitializationComplete())
        Interruptions::IsBoardFree() ? UpdateWhileVisible() : UpdateWhileCovered();
}

void AHandManager::InterruptAndDelay()
{
    if (!HelpHand)
        return;
    HelpHand->CancelRunningSequence();
    UpdateNextCheckTime();
}

// ---- Moves --------------------------------------------------------------------------------------

HandTarget AHandManager::AtDragPivot(ABaseSlotController& slot)
{
    return {slot.GetDragPivotWorldPos(), &slot.Owner()};
}

bool AHandManager::TrySuggestUnlockSlot(int loops, Action<> onFinished)
{
    const Ref<NextSlotPlaceholder>& placeholder = GameMode->NextSlotPlaceholder();
    if (!NextSlotPlaceholder::Config().Enabled || !placeholder || !placeholder->CurrentInstance() ||
        _slotManager->IsTransitionInProgress())
        return false;
    const NextSlotPlaceholderVisual& next = *placeholder->CurrentInstance();
    const SlotConstructionState state = next.CurrentState();
    const bool isActionAvailable =
        state == SlotConstructionState::SlotConstructionCompleted ||
        (state == SlotConstructionState::SlotConstructionInProgress && next.IsSkippableForFree()) ||
        (state == SlotConstructionState::NewSlotAvailable && next.IsAffordable());
    Ref<SceneObject> button;
    if (!isActionAvailable || !next.TryGetButtonTransform(button))
        return false;
    HelpHand->ShowTapGuide(HandTarget::OnButton(*button), loops, std::move(onFinished));
    return true;
}

bool AHandManager::TrySuggestOpenBox(int loops, Action<> onFinished)
{
    if (_slotManager->IsTransitionInProgress())
        return false;
    std::vector<Ref<ABaseSlotController>> boxes;
    for (const Ref<ABaseSlotController>& slot : _slotManager->Slots())
        if (slot->ContentAs<UnitBoxController>())
            boxes.push_back(slot);
    if (boxes.empty())
        return false;
    HelpHand->ShowTapGuide(RandomSlot(boxes).Owner(), loops, std::move(onFinished));
    return true;
}

bool AHandManager::TrySuggestMerge(const SlotsByLevel& slots, int loops, Action<> onFinished)
{
    if (_slotManager->IsTransitionInProgress())
        return false;
    for (const auto& [level, sameLevel] : slots)
        if (sameLevel.size() >= 2 && sameLevel[1]->IsCompatibleWith(*sameLevel[0]))
        {
            HelpHand->ShowDragGuide(AtDragPivot(*sameLevel[0]), AtDragPivot(*sameLevel[1]), loops,
                                    std::move(onFinished));
            return true;
        }
    return false;
}

bool AHandManager::TrySuggestReturnUnitForMerge(const SlotsByLevel& slots, int loops, Action<> onFinished)
{
    for (auto level = slots.rbegin(); level != slots.rend(); ++level)
    {
        const auto& sameLevel = level->second;
        if (sameLevel.size() < 2 || (sameLevel[0]->ContentAs<SlotUnitController>() &&
                                     level->first >= GameMode->Definition()->GetMaxUnitLevel()))
            continue;
        std::vector<Ref<ABaseSlotController>> onTrack;
        for (const Ref<ABaseSlotController>& slot : sameLevel)
            if (auto* unit = slot->ContentAs<SlotUnitController>(); unit && unit->IsCurrentlyClickable())
                onTrack.push_back(slot);
        if (onTrack.empty())
            continue;
        HelpHand->ShowTapGuide(AtDragPivot(RandomSlot(onTrack)), loops, std::move(onFinished));
        return true;
    }
    return false;
}

bool AHandManager::TrySuggestSendToEarningArea(const SlotsByLevel& slots, int loops, Action<> onFinished)
{
    if (!_earningArea || _earningArea->IsFull())
        return false;
    for (auto level = slots.rbegin(); level != slots.rend(); ++level)
        for (const Ref<ABaseSlotController>& slot : level->second)
        {
            auto* unit = slot->ContentAs<SlotUnitController>();
            if (!unit || unit->IsEarning())
                continue;
            SceneObject* zone = _earningArea->FirstInteractableZone();
            HelpHand->ShowDragGuide(AtDragPivot(*slot), zone ? *zone : _earningArea->Owner(), loops,
                                    std::move(onFinished));
            return true;
        }
    return false;
}

int AHandManager::InstantBuyLevel() const
{
    return GameMode->Economy().GetInstantBuyUnitLevel(
        Currency::Instance()->GetCurrency(GameMode->PrimaryCurrency()));
}

bool AHandManager::CanAffordInstantPurchaseUnit() const
{
    return Currency::Instance()->HasEnoughCurrency(GameMode->Economy().GetUnitCoinPrice(InstantBuyLevel()));
}

bool AHandManager::TrySuggestInstantPurchaseUnit(int loops, Action<> onFinished)
{
    const Ref<UnitInstantBuyController> button = GameMode->UnitInstantBuyController();
    if (!button || !button->Owner().IsActive() || !_slotManager->GetFirstUnoccupiedSlot() ||
        !CanAffordInstantPurchaseUnit())
        return false;
    HelpHand->ShowTapGuide(HandTarget::OnButton(button->Owner()), loops, std::move(onFinished));
    return true;
}

} // namespace game
