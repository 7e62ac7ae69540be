#include "game/board/boxes/UnitBoxController.h"

#include "engine/core/RunStatic.h"
#include "game/board/pools/Pools.h"
#include "game/board/slots/BoardRules.h"
#include "game/shell/feedback/Vibrations.h"
#include "game/shell/sound/SoundModel.h"
#include "game/track/skins/AGameModeSkin.h"
#include "game/track/skins/GameModeSkinIDs.h"
#include "game/track/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

constexpr float AutoOpenDelay = 9; // seconds

RunStatic<Signal<UnitBoxController&, bool>> Opened;

} // namespace

void UnitBoxController::Describe(TypeBuilder<UnitBoxController>& type)
{
    type.Base<ASlotItemController<UnitBoxSO>>()
        .Implements<IHasUnitLevel>()
        .Field("boxImage", &UnitBoxController::_boxImage)
        .Field("animator", &UnitBoxController::_animator)
        .Operation("Despawn", &UnitBoxController::Despawn);
}

Signal<UnitBoxController&, bool>& UnitBoxController::OpenSignal()
{
    return *Opened;
}

void UnitBoxController::OnInitialize(bool)
{
    if (Ref<Sprite> sprite;
        Mode->GameModeSkin()->GetBoxSkinByQuality(GetBoxQuality()).TryGetClosedSprite(sprite))
        _boxImage->SetSprite(sprite);
}

void UnitBoxController::OnSpawned()
{
    ASlotItemController::OnSpawned();
    _canBeOpened = true;
    _autoOpen = Start(AutoOpenRoutine());
}

// Stands still while the board is hidden.
Routine UnitBoxController::AutoOpenRoutine()
{
    for (float waited = 0; waited < AutoOpenDelay; waited += IsVisible() ? Time::UnscaledDeltaTime() : 0)
        co_await NextFrame();
    Open(false);
}

void UnitBoxController::Open(bool immediately)
{
    if (!std::exchange(_canBeOpened, false))
        return;
    _autoOpen.Stop();
    SoundModel::Play(&SoundModel::OpenBox);
    if (_animator)
        _animator->SetTrigger(immediately ? "OpenImmediately" : "Open");
    OpenSignal().Dispatch(*this, immediately);
}

void UnitBoxController::Despawn()
{
    Pools::SlotItems().Despawn(Owner());
}

Sprite* UnitBoxController::GetDragSprite() const
{
    return Mode->GameModeSkin()->GetUnitSkinByLevel(GetUnitLevel())->SpriteFront();
}

bool UnitBoxController::CanCurrentlyReceiveDragEvents() const
{
    return BoardRules::Remote().AllowMergeIntoBox;
}

bool UnitBoxController::IsCompatibleWith(const BaseSlotItemController* other) const
{
    auto* levelled = dynamic_cast<const IHasUnitLevel*>(other);
    return BoardRules::Remote().AllowMergeIntoBox && levelled && levelled->GetUnitLevel() == GetUnitLevel() &&
           GetUnitLevel() < Mode->GameModeSkin()->GetUnitSkinCount();
}

bool UnitBoxController::ProcessClick()
{
    Vibrations::Vibrate(VibrationIntensity::Moderate);
    Open(false);
    return true;
}

void UnitBoxController::OnPreDragStart()
{
    Vibrations::Vibrate(VibrationIntensity::Strong);
    Open(true);
}

} // namespace game
