#include "game/board/drag/SlotInteractionManager.h"

#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include "engine/core/RunStatic.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "framework/view/window/confirmation/ConfirmationWindowSetup.h"
#include "game/board/bonus/BoostBoxBonusManager.h"
#include "game/board/boxes/ICodeChest.h"
#include "game/board/drag/DragCursor.h"
#include "game/board/drag/RaycastExtension.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/drag/SlotUnitMergeAnim.h"
#include "game/board/drag/TrashBin.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/BoardRules.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/feedback/Vibrations.h"
#include "game/model/pools/Pools.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/shell/windows/NewUnitDiscoveredContext.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

constexpr float SwapTweenDuration = 0.3f;                       // seconds
constexpr float ReturnToSlotTweenDuration = 0.2f;               // seconds
constexpr double CachedHoverValidityDuration = 0.2;             // seconds
constexpr float CachedHoverMaxValidDistanceSqr = 220.f * 220.f; // screen pixels, squared
constexpr float MinSlotDragSqr = 1;                             // screen pixels, squared
constexpr float MinTrackDragSqr = 5 * 5;                        // screen pixels, squared
constexpr float PickUpPitch = 0.8f, ReturnPitch = 0.6f;

RunStatic<Signal<int>> MergeUnits;

glm::vec2 ScreenPositionOf(const SceneObject& object)
{
    return WorldToScreenPoint(GameMode::Current()->MainCanvas()->WorldCamera(), object.Position());
}

bool IsAhead(glm::vec2 drag, glm::vec2 toTarget)
{
    const float lengthProduct = std::sqrt(glm::dot(drag, drag) * glm::dot(toTarget, toTarget));
    if (lengthProduct < 1e-15f)
        return BoardRules::Remote().MergeAngleTolerance >= 0;
    const float angle = std::acos(std::clamp(glm::dot(drag, toTarget) / lengthProduct, -1.f, 1.f));
    return glm::degrees(angle) <= BoardRules::Remote().MergeAngleTolerance;
}

bool IsOfLastLevel(const ABaseSlotController& slot)
{
    const auto* unit = slot.ContentAs<SlotUnitController>();
    return unit && unit->Level() >= GameMode::Current()->Definition()->GetMaxUnitLevel();
}

// What an object under the finger belongs to: a slot, the track, the bin, or nothing.
struct DropTarget
{
    explicit DropTarget(SceneObject* hit)
    {
        const SceneObject* object = RaycastExtension::Resolve(hit);
        if (!object)
            return;
        Slot = object->GetInParents<ABaseSlotController>(true);
        auto* track = object->GetInParents<AEarningArea>(true);
        IsTrack = track && track->IsInteractableZone(*object);
        Bin = object->GetInParents<TrashBin>(true);
    }

    ABaseSlotController* Slot = nullptr;
    bool IsTrack = false;
    TrashBin* Bin = nullptr;
};

} // namespace

void SlotInteractionManager::Describe(TypeBuilder<SlotInteractionManager>& type)
{
    type.Base<AGameModeBehaviour>().Field("dragCursor", &SlotInteractionManager::_dragCursor);
}

Signal<int>& SlotInteractionManager::SignalOnMergeUnits()
{
    return *MergeUnits;
}

void SlotInteractionManager::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    SlotDragEvents::OnPreDragStart().Add({this, &SlotInteractionManager::OnDragStart});
    SlotDragEvents::OnDragContinue().Add({this, &SlotInteractionManager::OnDragContinue});
    SlotDragEvents::OnPreDragEnd().Add({this, &SlotInteractionManager::OnDragEnd});
}

// ---- While dragging -------------------------------------------------------------------------------

void SlotInteractionManager::OnDragStart(ABaseSlotController& origin, PointerRecord&)
{
    _lastCompatibleHover = {};
    // Crates make their own sound when they open, and units on the track when they come back.
    if (const auto* unit = origin.ContentAs<SlotUnitController>(); unit && !unit->IsCurrentlyClickable())
        SoundModel::Play(&SoundModel::HighlightSlot, PickUpPitch);
}

void SlotInteractionManager::OnDragContinue(ABaseSlotController& origin, PointerRecord& pointer)
{
    if (!origin.IsCurrentlyDraggable())
        return;
    for (const Ref<SceneObject>& hovered : pointer.Hovered)
    {
        ABaseSlotController* slot = DropTarget(hovered).Slot;
        if (!slot || slot == &origin || !slot->CanCurrentlyReceiveDragEvents() ||
            !slot->IsCompatibleWith(origin))
            continue;
        const double now = Time::UnscaledNow();
        const bool isSameHover = slot == _lastCompatibleHover.Slot &&
                                 now <= _lastCompatibleHover.Timestamp + CachedHoverValidityDuration;
        if (!isSameHover)
            Vibrations::Vibrate(VibrationIntensity::Light);
        _lastCompatibleHover = {now, slot};
        return;
    }
}

// ---- Settling a drag ------------------------------------------------------------------------------

void SlotInteractionManager::OnDragEnd(ABaseSlotController& origin, PointerRecord& pointer)
{
    _hasRefused = false;
    // Between two modes, the old board still receives drag events.
    if (!GameMode || pointer.Used || TryAssist(origin, pointer) || TryDropTarget(origin, pointer) ||
        TryRememberedHover(origin, pointer))
        return;
    if (SlotDragEvents::IsActualDragInProgress())
        ReturnToSlot(origin);
    if (SlotDragEvents::IsOver(pointer, origin.Owner()))
        origin.OnClicked(pointer);
}

// A drag towards a suitable target counts, wherever the finger is lifted.
bool SlotInteractionManager::TryAssist(ABaseSlotController& origin, PointerRecord& pointer)
{
    auto* unit = origin.ContentAs<SlotUnitController>();
    if (!unit)
        return false;
    const BoardRules& rules = BoardRules::Remote();
    if (rules.AllowMergeToleranceAssist)
        if (ABaseSlotController* slot = CompatibleSlotWithinTolerance(origin, pointer))
        {
            pointer.Used = true;
            unit->CompleteAllTweens();
            ProcessSlotInteraction(origin, *slot);
            return true;
        }

    auto* track = dynamic_cast<AEarningArea*>(GameMode->EarningArea().Get());
    if (!rules.AllowSendToEarnToleranceAssist || !track ||
        GameMode->EarningArea()->DisableTrackInteraction() || unit->IsEarning())
        return false;
    const glm::vec2 drag = pointer.Position - pointer.PressPosition();
    const SceneObject* zone = track->FirstInteractableZone();
    if (!zone || glm::dot(drag, drag) < MinTrackDragSqr ||
        !IsAhead(drag, ScreenPositionOf(*zone) - ScreenPositionOf(origin.Owner())))
        return false;
    if (TrySend(origin))
        return true;
    RefuseOnFullTrack(origin); // and what lies under the finger still counts
    return false;
}

ABaseSlotController* SlotInteractionManager::CompatibleSlotWithinTolerance(ABaseSlotController& origin,
                                                                           PointerRecord& pointer) const
{
    const glm::vec2 drag = pointer.Position - pointer.PressPosition();
    if (glm::dot(drag, drag) < MinSlotDragSqr)
        return nullptr;
    const glm::vec2 originPosition = ScreenPositionOf(origin.Owner());
    ABaseSlotController* nearest = nullptr;
    float minDistanceSqr = std::numeric_limits<float>::max();
    for (const Ref<ABaseSlotController>& slot : GameMode->SlotManager()->Slots())
    {
        if (slot.Get() == &origin || !slot->CanCurrentlyReceiveDragEvents() ||
            !slot->IsCompatibleWith(origin))
            continue;
        const glm::vec2 slotPosition = ScreenPositionOf(slot->Owner());
        const glm::vec2 offset = slotPosition - pointer.Position;
        if (IsAhead(drag, slotPosition - originPosition) && glm::dot(offset, offset) < minDistanceSqr)
        {
            nearest = slot;
            minDistanceSqr = glm::dot(offset, offset);
        }
    }
    return nearest;
}

bool SlotInteractionManager::TryDropTarget(ABaseSlotController& origin, PointerRecord& pointer)
{
    if (!origin.IsCurrentlyDraggable())
        return false;
    for (const Ref<SceneObject>& hit : std::vector(pointer.Hovered))
    {
        const DropTarget target(hit);
        if (target.Slot && target.Slot != &origin && target.Slot->CanCurrentlyReceiveDragEvents())
        {
            origin.Content()->CompleteAllTweens();
            ProcessSlotInteraction(origin, *target.Slot);
            return true;
        }
        if (const auto* unit = origin.ContentAs<SlotUnitController>();
            target.IsTrack && unit && !GameMode->EarningArea()->DisableTrackInteraction())
        {
            if (unit->IsEarning())
                ReturnToSlot(origin); // it is already on the track
            else if (!TrySend(origin))
                RefuseOnFullTrack(origin);
            return true;
        }
        if (target.Bin)
        {
            origin.Content()->CompleteAllTweens();
            SellSlotContent(origin, target.Bin);
            Vibrations::Vibrate(VibrationIntensity::Moderate);
            return true;
        }
    }
    return false;
}

bool SlotInteractionManager::TryRememberedHover(ABaseSlotController& origin, PointerRecord& pointer)
{
    ABaseSlotController* slot = _lastCompatibleHover.Slot;
    if (!slot || slot == &origin ||
        Time::UnscaledNow() > _lastCompatibleHover.Timestamp + CachedHoverValidityDuration ||
        !slot->CanCurrentlyReceiveDragEvents() || !slot->IsCompatibleWith(origin))
        return false;
    const glm::vec2 offset = ScreenPositionOf(slot->Owner()) - pointer.Position;
    if (glm::dot(offset, offset) >= CachedHoverMaxValidDistanceSqr)
        return false;
    origin.Content()->CompleteAllTweens();
    MergeSlotContents(origin, *slot);
    return true;
}

// Returns false if the track is full.
bool SlotInteractionManager::TrySend(ABaseSlotController& origin)
{
    if (GameMode->EarningArea()->IsFull())
        return false;
    auto& unit = *origin.ContentAs<SlotUnitController>();
    unit.CompleteAllTweens();
    SendUnitToEarningArea(unit);
    return true;
}

void SlotInteractionManager::RefuseOnFullTrack(ABaseSlotController& origin)
{
    if (std::exchange(_hasRefused, true))
        return;
    ReturnToSlot(origin);
    // Shown at the unit's slot, since over the road it would cover the turbo sign.
    HintMessagesManager::Refuse(origin.Owner(), HintMessagesManager::TrackIsFullTerm());
    Vibrations::Vibrate(VibrationIntensity::Light);
}

void SlotInteractionManager::ReturnToSlot(ABaseSlotController& origin)
{
    if (!origin.Content() || !_dragCursor)
        return;
    BaseSlotItemController& item = *origin.Content();
    item.TweenFrom(item.Owner().Position() - item.GetDragPivot().Position() + _dragCursor->CursorPosition(),
                   ReturnToSlotTweenDuration);
    SoundModel::Play(&SoundModel::HighlightSlot, ReturnPitch);
}

// ---- Outcomes -------------------------------------------------------------------------------------

void SlotInteractionManager::ProcessSlotInteraction(ABaseSlotController& origin, ABaseSlotController& target)
{
    if (TryMerge(origin, target))
        return;
    SwapSlotContents(origin, target);
    if (IsOfLastLevel(origin) && IsOfLastLevel(target)) // the player meant to merge them
        HintMessagesManager::Refuse(target.Owner(), "hint_last_units");
}

bool SlotInteractionManager::TryMerge(ABaseSlotController& origin, ABaseSlotController& target)
{
    if (!target.IsCompatibleWith(origin))
        return false;
    MergeSlotContents(origin, target);
    return true;
}

int SlotInteractionManager::GetMergeLevel(const ABaseSlotController& slot)
{
    auto* levelled = slot.ContentAs<IHasUnitLevel>();
    if (!levelled)
        throw ArgumentError("slot must contain unit");
    return levelled->GetUnitLevel() + 1;
}

void SlotInteractionManager::UpdatePlayerXP(int unitLevel, glm::vec3 position)
{
    Economy& economy = GameMode->Economy();
    economy.AddPlayerXP(economy.GetUnitMergeXP(unitLevel), position);
}

void SlotInteractionManager::MergeSlotContents(ABaseSlotController& origin, ABaseSlotController& target)
{
    const int newLevel = GetMergeLevel(origin);
    Vibrations::Vibrate(VibrationIntensity::Moderate);
    UpdatePlayerXP(newLevel - 1, target.Owner().Position());

    SlotContentManager& contents = *GameMode->SlotContentManager();
    contents.RemoveContentFromSlot(origin);
    contents.RemoveContentFromSlot(target);
    contents.AddUnitToSlot(newLevel, target);
    SignalOnMergeUnits().Dispatch(newLevel);
    const bool isNewHighest = newLevel > GameMode->Economy().CurrentLastUnitLevelDiscovered();
    const bool isSeenInWindow = isNewHighest && CelebrateNewLevel(newLevel);
    PlayMergeAnim(newLevel, isNewHighest, target);
    if (!isSeenInWindow)
        SoundModel::Play(&SoundModel::MergeEffect);
}

// Returns true if a window celebrates the new level; the two units merge there once more.
bool SlotInteractionManager::CelebrateNewLevel(int level)
{
    Economy& economy = GameMode->Economy();
    Ref<GameModeDefinition> definition = GameMode->Definition();
    BoardRules& rules = BoardRules::Remote();
    if (!definition->GameModeSkin()->MergeNewHighestUnitAnimTemplate)
        rules.ShowNewMaxMergeInSlotAnimation = false;
    const bool opensWindow = level > economy.LifetimeLastUnitLevelDiscovered() &&
                             !rules.SkipNewUnitDiscoveredWindow && !rules.ShowNewMaxMergeInSlotAnimation;

    auto events = MergerGame::EventAggregator();
    events->Trigger(EventNewUnitLevelReached(level, definition));
    economy.SetCurrentLastUnitLevelDiscovered(level);
    GameMode->SlotContentManager()->AutoReplaceLowLevelUnits();

    auto discovered = [events, level, definition] {
        events->Trigger(EventNewUnitLevelDiscovered(level, definition));
    };
    auto windowClosed = [events, level, definition] {
        events->Trigger(EventNewUnitLevelWindowClosed(level, definition));
    };
    const NewUnitDiscoveredContext context{level, definition->GameModeSkin(), &economy};
    if (opensWindow && MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::NewUnitDiscovered, context,
                                                                 windowClosed, discovered))
        return true;
    discovered();
    windowClosed();
    return false;
}

void SlotInteractionManager::PlayMergeAnim(int newLevel, bool isNewHighest, ABaseSlotController& target)
{
    AGameModeSkin& skin = *GameMode->GameModeSkin();
    const bool isSpecial = isNewHighest && BoardRules::Remote().ShowNewMaxMergeInSlotAnimation;
    SceneObject* original = isSpecial ? skin.MergeNewHighestUnitAnimTemplate : skin.MergeAnimTemplate;
    if (!original)
        return;
    SceneObject& object = Pools::MergeAnims().Spawn(*original, target.ContentParent);
    object.Get<SlotUnitMergeAnim>()->Initialize(*skin.GetUnitSkinByLevel(newLevel - 1),
                                                *skin.GetUnitSkinByLevel(newLevel), target,
                                                target.ContentAs<SlotUnitController>());
}

void SlotInteractionManager::SwapSlotContents(ABaseSlotController& slot1, ABaseSlotController& slot2)
{
    if (!slot1.AllowsSwapping())
        return;
    SoundModel::Play(&SoundModel::SwapEffect);
    Vibrations::Vibrate(VibrationIntensity::Light);
    Ref<BaseSlotItemController> first = slot1.Content(), second = slot2.Content();
    slot1.SetContent(second);
    slot2.SetContent(first);
    if (second)
    {
        second->TweenScaleSwapAnim(SwapTweenDuration);
        second->TweenFrom(slot2.Owner().Position(), SwapTweenDuration);
    }
    if (first)
    {
        first->TweenScaleSwapAnim(SwapTweenDuration);
        if (_dragCursor)
            first->TweenFrom(_dragCursor->CursorPosition(), ReturnToSlotTweenDuration);
    }
}

void SlotInteractionManager::SendUnitToEarningArea(SlotUnitController& unit)
{
    SoundModel::Play(&SoundModel::PutCarOnTrack);
    Vibrations::Vibrate(VibrationIntensity::Moderate);
    unit.SetIsEarning(true);
}

void SlotInteractionManager::SellSlotContent(ABaseSlotController& slot, TrashBin* bin)
{
    const ASlotItemSO* record = slot.Data().Content();
    if (auto* unit = slot.ContentAs<SlotUnitController>())
    {
        if (unit->Level() != GameMode->Economy().CurrentLastUnitLevelDiscovered())
            SellUnit(slot, bin, *unit);
        else
        {
            const bool isSpare = IsOfLastLevel(slot) && GameMode->SlotContentManager()->GetSpareLastUnit();
            AskBeforeSelling(isSpare ? "sell_spare_unit" : "sell_best_unit", slot,
                             {this, [this, soldSlot = Ref(&slot), trashBin = Ref(bin)] {
                                  SellUnit(*soldSlot, trashBin, *soldSlot->ContentAs<SlotUnitController>());
                              }});
        }
    }
    else if (dynamic_cast<const PromoCodeBoxSO*>(record))
        SellSpecialBox(slot, "codeBox", &SlotInteractionManager::DestroyCodeBox);
    else if (dynamic_cast<const RateBoxSO*>(record))
        SellSpecialBox(slot, "rateBox", &SlotInteractionManager::DestroyRateBox);
    else if (dynamic_cast<const BoostBoxSO*>(record))
        SellSpecialBox(slot, "boostBox", &SlotInteractionManager::DestroyBoostBox);
}

// The board keeps running behind the question: sell only the item that it was about.
void SlotInteractionManager::AskBeforeSelling(const char* question, ABaseSlotController& slot, Action<> sell)
{
    Ref<BaseSlotItemController> item = slot.Content();
    Ref<ASlotItemSO> record = item->AData();
    Ref<ABaseSlotController> slotRef = &slot;
    MergerGame::WindowMgr()->OpenWindowOnRoot(
        WindowID::Confirmation, Any(Assets::Load<ConfirmationWindowSetup>(question)),
        {this, [item, record, slotRef, sell](const WindowReturnData& answer) {
             if (answer.Result.ValueOr(false) && slotRef && slotRef->Content() == item.Get() &&
                 item->AData() == record.Get())
                 sell();
         }});
}

// The player is asked only once for each kind of box.
void SlotInteractionManager::SellSpecialBox(ABaseSlotController& slot, const char* kind, DestroyBox destroy)
{
    const auto& confirmed = GameMode->Economy().State().ListOfDestroyedBoxTypes.Get();
    if (std::ranges::find(confirmed, kind) != confirmed.end())
        return (this->*destroy)(slot);
    const auto sell = [this, kind, destroy, soldSlot = Ref(&slot)] {
        GameMode->Economy().State().ListOfDestroyedBoxTypes.Edit(
            [kind](auto& kinds) { kinds.push_back(kind); });
        (this->*destroy)(*soldSlot);
    };
    AskBeforeSelling("sell_box", slot, {this, sell});
}

void SlotInteractionManager::DestroyCodeBox(ABaseSlotController& slot)
{
    const Ref<ICodeChest> codeChest = AGame::Service<ICodeChest>();
    MergerGame::EventAggregator()->Trigger(
        EventCodeBoxResult(codeChest ? codeChest->OfferedDiamonds() : 0, false, std::nullopt));
    GameMode->SlotContentManager()->RemoveContentFromSlot(slot);
}

void SlotInteractionManager::DestroyRateBox(ABaseSlotController& slot)
{
    GameMode->SlotContentManager()->RemoveContentFromSlot(slot);
    GameMode->Economy().PostponeRateApp();
}

void SlotInteractionManager::DestroyBoostBox(ABaseSlotController& slot)
{
    GameMode->SlotContentManager()->RemoveContentFromSlot(slot);
    GameMode->BoostBoxBonusManager()->OnBoostBoxDestroyed(false);
}

void SlotInteractionManager::SellUnit(ABaseSlotController& slot, TrashBin* bin, SlotUnitController& unit)
{
    const CurrencyAmount refund = GameMode->Economy().GetUnitRefund(unit.Level());
    glm::vec3 origin(0); // the middle of the screen
    if (bin)
    {
        origin = MergerGame::WindowMgr()->TopUI->InverseTransformPoint(bin->Owner().Position());
        bin->DisplayEarnings(refund);
    }
    Currency::Instance()->AddCurrency(refund, origin, true);
    GameMode->SlotContentManager()->RemoveContentFromSlot(slot);
}

// ---- Merging by taps ------------------------------------------------------------------------------
// Equal units of the last level stay where they are: only a drag lets them change places.

bool SlotInteractionManager::TryProcessTapToMerge(ABaseSlotController& preferred)
{
    auto* levelled = preferred.ContentAs<IHasUnitLevel>();
    if (!levelled)
        return false;
    auto byLevel = GameMode->SlotContentManager()->GetUnitSlotsByLevelDict(true, false);
    const auto& sameLevel = byLevel[levelled->GetUnitLevel()];
    return sameLevel.size() >= 2 &&
           TryMerge(preferred, sameLevel[0].Get() == &preferred ? *sameLevel[1] : *sameLevel[0]);
}

bool SlotInteractionManager::TryProcessTapToMerge()
{
    for (const auto& [level, slots] : GameMode->SlotContentManager()->GetUnitSlotsByLevelDict(true, false))
        if (slots.size() > 1 && TryMerge(*slots[1], *slots[0]))
            return true;
    return false;
}

} // namespace game
