#include "game/board/drag/SlotUnitMergeAnim.h"

#include "game/board/drag/SlotDragEvents.h"
#include "game/model/economy/Economy.h"
#include "game/model/pools/Pools.h"
#include "game/shell/displays/CurrencyAddDisplay.h"

namespace game
{

void SlotUnitMergeAnim::Describe(TypeBuilder<SlotUnitMergeAnim>& type)
{
    type.Base<Component>()
        .Implements<ISpawnable>()
        .Field("unit1", &SlotUnitMergeAnim::_unit1)
        .Field("unit2", &SlotUnitMergeAnim::_unit2)
        .Operation("ShowNewUnitSprite", &SlotUnitMergeAnim::ShowNewUnitSprite)
        .Operation("ShowNewUnitInstance", &SlotUnitMergeAnim::ShowNewUnitInstance)
        .Operation("Finish", &SlotUnitMergeAnim::Finish);
}

void SlotUnitMergeAnim::Initialize(AUnitSkinDefinition& oldSkin, AUnitSkinDefinition& newSkin,
                                   ABaseSlotController& parentSlot, SlotUnitController* newUnit)
{
    Show(*_unit1, oldSkin);
    Show(*_unit2, oldSkin);
    _parentSlot = &parentSlot;
    _newUnitSkin = &newSkin;
    _newUnit = newUnit;
    if (newUnit)
    {
        newUnit->SetPictureVisible(false);
        newUnit->SignalOnDespawned.Add({this, &SlotUnitMergeAnim::ForgetNewUnit});
    }
    SlotDragEvents::OnPreDragStart().Add({this, &SlotUnitMergeAnim::OnPreDragStart});
    parentSlot.SignalOnSlotContentChanged.Add({this, &SlotUnitMergeAnim::ReleaseNewUnit});
}

// Sized relative to other units. Sets the size, since the timeline animates the scale.
void SlotUnitMergeAnim::Show(Image& picture, const AUnitSkinDefinition& skin)
{
    auto* scaled = dynamic_cast<const IHasRelativeScale*>(&skin);
    picture.SetSprite(skin.SpriteFront());
    picture.Owner().SetSize(_pictureSize * (scaled ? scaled->GetAdjustedScale() : 1.f));
}

void SlotUnitMergeAnim::ShowPictures(bool visible)
{
    _unit1->SetEnabled(visible);
    _unit2->SetEnabled(visible);
}

void SlotUnitMergeAnim::OnPreDragStart(ABaseSlotController& slot, PointerRecord&)
{
    if (&slot == _parentSlot.Get())
        ReleaseNewUnit();
}

// A new unit that is grabbed immediately is under the finger, and one that another unit has displaced is in
// another slot: neither is in these pictures any more.
void SlotUnitMergeAnim::ReleaseNewUnit()
{
    ShowPictures(false);
    ShowNewUnitInstance();
}

void SlotUnitMergeAnim::ShowNewUnitSprite()
{
    if (!_newUnitSkin)
        return;
    Show(*_unit2, *_newUnitSkin);
    ShowXP();
}

// Only shows a number: the merge has already granted the old level's experience. This is ten times that of
// the new level, which looks like more.
void SlotUnitMergeAnim::ShowXP()
{
    constexpr int DisplayedXPFactor = 10;
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || !_parentSlot)
        return;
    const int xp = mode->Economy().GetUnitMergeXP(_newUnitSkin->Number);
    CurrencyAddDisplay::Spawn({CurrencyID::XP, double(DisplayedXPFactor * xp)}, _parentSlot->Owner(),
                              {0, 50, 0});
}

void SlotUnitMergeAnim::ShowNewUnitInstance()
{
    SlotDragEvents::OnPreDragStart().Remove({this, &SlotUnitMergeAnim::OnPreDragStart});
    if (_parentSlot)
        _parentSlot->SignalOnSlotContentChanged.Remove({this, &SlotUnitMergeAnim::ReleaseNewUnit});
    if (_newUnit && _newUnit->IsSpawned())
        _newUnit->SetPictureVisible(true);
}

void SlotUnitMergeAnim::Finish()
{
    Pools::MergeAnims().Despawn(Owner());
}

void SlotUnitMergeAnim::ForgetNewUnit()
{
    if (_newUnit)
        _newUnit->SignalOnDespawned.Remove({this, &SlotUnitMergeAnim::ForgetNewUnit});
    _newUnit = nullptr;
}

void SlotUnitMergeAnim::OnDespawned()
{
    ShowNewUnitInstance(); // also when the timeline was cut short
    ForgetNewUnit();
    ShowPictures(true);
}

} // namespace game
