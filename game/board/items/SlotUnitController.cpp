#include "game/board/items/SlotUnitController.h"

#include "engine/core/RunStatic.h"
#include "engine/motion/ObjectTweens.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/slots/BoardRules.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/SoundModel.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

constexpr float OpacityDuringDrag = 0.5f;
constexpr float LevelTagGrowDuration = 0.12f; // seconds
constexpr float PressPulseDuration = 0.2f;
constexpr float PressScale = 1.15f;

RunStatic<Signal<SlotUnitController&, bool, bool>> EarningStateChanged;

} // namespace

void SlotUnitController::Describe(TypeBuilder<SlotUnitController>& type)
{
    using Self = SlotUnitController;
    type.Base<ASlotItemController<UnitSO>>()
        .Implements<IHasUnitLevel>()
        .Field("image", &Self::_image)
        .Field("ghostImage", &Self::_ghostImage)
        .Field("ghostCanvasGroup", &Self::_ghostCanvasGroup)
        .Field("dragPivot", &Self::_dragPivot)
        .Field("earningToggle", &Self::_earningToggle)
        .Field("earningMarker", &Self::_earningMarker)
        .Field("levelTag", &Self::_levelTag)
        .Field("levelText", &Self::_levelText)
        .Field("levelPrefix", &Self::_levelNumberPrefix)
        .Field("shadow", &Self::_shadow)
        .Field("animator", &Self::_unitAnimator)
        .Field("opacityWhenEarning", &Self::_opacityWhenEarning)
        .Field("tintWhenEarning", &Self::_tintWhenEarning);
}

Signal<SlotUnitController&, bool, bool>& SlotUnitController::OnIsEarningStateChanged()
{
    return *EarningStateChanged;
}

void SlotUnitController::OnInitialize(bool isOnLoad)
{
    AGameModeSkin& skin = *Mode->GameModeSkin();
    const UnitSO& unit = *LinkedData();
    // An update may have fewer units. The record keeps its level, in case they return.
    _level = std::clamp(unit.Level, 1, std::max(1, skin.GetUnitSkinCount()));
    ApplySkin(*skin.GetUnitSkinByLevel(_level));
    SetLevelText(_level);
    // A saved board may be from a time when all units drove: it may hold more than the track has room for.
    const ABaseEarningArea& area = *Mode->EarningArea();
    ChangeEarning(area.DisableTrackInteraction() || (unit.IsEarning() && !area.IsFull()), isOnLoad);
}

void SlotUnitController::ApplySkin(AUnitSkinDefinition& skin)
{
    _linkedSkin = &skin;
    _image->SetSprite(skin.SpriteFront());
    if (_ghostImage)
        _ghostImage->SetSprite(skin.SpriteGhost());
    SignalOnSkinLinked.Dispatch();
}

void SlotUnitController::SetLevelText(int level)
{
    if (_levelText)
        _levelText->SetText(_levelNumberPrefix + std::to_string(level));
    if (_levelTag)
        if (auto* tag = _levelTag->Get<Image>())
            tag->SetSprite(GameModeSkinIDs::LevelTagOf(level));
}

void SlotUnitController::SetLevelTextColor(Color color)
{
    if (_levelText)
        _levelText->SetColor(color);
}

void SlotUnitController::PlayShowUpAnimation(bool delayed)
{
    if (_unitAnimator)
        _unitAnimator->SetTrigger(delayed ? "ShowUpDelayed" : "ShowUp");
}

void SlotUnitController::SetPictureVisible(bool visible)
{
    Owner().SetActive(visible);
}

SceneObject& SlotUnitController::GetDragPivot() const
{
    return _dragPivot ? *_dragPivot : Owner();
}

glm::vec2 SlotUnitController::GetDragPivotRelative() const
{
    const SceneObject* parent = _dragPivot ? _dragPivot->Parent() : nullptr;
    const Rect parentRect = parent ? parent->GetRect() : Rect();
    if (parentRect.Width() <= 0 || parentRect.Height() <= 0)
        return ASlotItemController::GetDragPivotRelative();
    const glm::vec2 pivot = parent->InverseTransformPoint(_dragPivot->Position());
    return (pivot - parentRect.Min) / parentRect.Size;
}

// ---- Rules ----------------------------------------------------------------------------------------

bool SlotUnitController::IsCompatibleWith(const BaseSlotItemController* other) const
{
    const int level = Level();
    if (!other || level == Mode->Definition()->GetMaxUnitLevel())
        return false;
    const bool hasNextLevel = level < Mode->GameModeSkin()->GetUnitSkinCount();
    if (auto* unit = dynamic_cast<const SlotUnitController*>(other); unit && unit->Level() == level)
        return hasNextLevel;
    auto* box = dynamic_cast<const UnitBoxController*>(other);
    return BoardRules::Remote().AllowMergeIntoBox && box && box->GetUnitLevel() == level && hasNextLevel;
}

bool SlotUnitController::CanCurrentlyReceiveDragEvents() const
{
    return !IsEarning() || Mode->EarningArea()->DisableTrackInteraction() ||
           BoardRules::Remote().AllowDragUnitsOnTrack;
}

bool SlotUnitController::IsCurrentlyClickable() const
{
    return IsEarning() && !Mode->EarningArea()->DisableTrackInteraction();
}

bool SlotUnitController::ProcessClick()
{
    if (!IsCurrentlyClickable())
        return false;
    SoundModel::Play(&SoundModel::ButtonClick);
    SetIsEarning(false);
    return true;
}

void SlotUnitController::SetIsEarning(bool earning)
{
    if (LinkedData() && earning != IsEarning())
        ChangeEarning(earning, false);
}

void SlotUnitController::ChangeEarning(bool earning, bool isOnLoad)
{
    LinkedData()->SetIsEarning(earning);
    SetEarningVisual(earning);
    OnIsEarningStateChanged().Dispatch(*this, earning, isOnLoad);
}

// ---- Look -----------------------------------------------------------------------------------------

void SlotUnitController::SetEarningVisual(bool earning)
{
    const bool isOnTrack = earning && !Mode->EarningArea()->DisableTrackInteraction();
    if (_earningToggle)
        _earningToggle->SetState(isOnTrack);
    else if (_earningMarker)
        _earningMarker->SetActive(isOnTrack);
    if (_ghostImage)
        _ghostImage->SetColor(isOnTrack ? _tintWhenEarning : Color());
    SetOpacity(isOnTrack ? _opacityWhenEarning : 1);
}

void SlotUnitController::SetOpacity(float opacity)
{
    const bool isFull = opacity >= 1;
    _image->Owner().SetActive(isFull);
    if (_shadow)
        _shadow->Owner().SetActive(isFull);
    if (_ghostCanvasGroup)
        _ghostCanvasGroup->SetAlpha(isFull ? 0 : opacity);
}

void SlotUnitController::OnSpawned()
{
    ASlotItemController::OnSpawned();
    Owner().SetActive(true);
    if (_shadow)
        _shadow->Owner().SetLocalScale(1);
}

// A mere tap gets a response, too.
void SlotUnitController::OnPreDragStart()
{
    PulseScale(_image->Owner(), PressPulseDuration, PressScale);
}

void SlotUnitController::OnDragStart()
{
    if (IsSpawned())
        SetOpacity(OpacityDuringDrag);
}

void SlotUnitController::OnAnySlotDragEnd()
{
    if (IsSpawned())
        SetEarningVisual(IsEarning());
}

void SlotUnitController::TweenFrom(glm::vec3 worldPosition, float seconds)
{
    if (!IsSpawned())
        return;
    if (!IsPictureShown())
        return ASlotItemController::TweenFrom(worldPosition, seconds);
    FlyFrom(_image->Owner(), worldPosition, seconds);
    GrowShadow(seconds / 2, seconds / 2);
    if (_levelTag)
    {
        _levelTag->SetLocalScale(0); // hidden until the unit has arrived
        TweenScale(*_levelTag, glm::vec3(1), LevelTagGrowDuration).Delay(seconds);
    }
}

void SlotUnitController::TweenScaleSwapAnim(float seconds)
{
    if (!IsSpawned())
        return;
    if (!IsPictureShown())
        return ASlotItemController::TweenScaleSwapAnim(seconds);
    PulseScale(_image->Owner(), seconds);
    GrowShadow(0, seconds);
}

// The shadow grows as the unit comes down.
void SlotUnitController::GrowShadow(float delay, float seconds)
{
    if (!_shadow)
        return;
    _shadow->Owner().SetLocalScale(0);
    TweenScale(_shadow->Owner(), glm::vec3(1), seconds).Ease(Ease::InOutCubic).Delay(delay);
}

int SlotUnitController::CompleteAllTweens()
{
    return ASlotItemController::CompleteAllTweens() + Tween::CompleteOf(&_image->Owner()) +
           (_shadow ? Tween::CompleteOf(&_shadow->Owner()) : 0) +
           (_levelTag ? Tween::CompleteOf(_levelTag.Get()) : 0);
}

} // namespace game
