#include "game/board/boxes/UnitBoxController.h"

#include "engine/core/RunStatic.h"
#include "game/board/slots/BoardRules.h"
#include "game/model/feedback/Vibrations.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

constexpr float AutoOpenDelay = 9; // seconds

RunStatic<Signal<UnitBoxController&, bool>> Opened;

} // namespace

void UnitBoxController::Describe(TypeBuilder<UnitBoxController>& type)
{
    type.Base<ABaseBoxController<UnitBoxSO>>().Implements<IHasUnitLevel>();
}

Signal<UnitBoxController&, bool>& UnitBoxController::OpenSignal()
{
    return *Opened;
}

void UnitBoxController::OnSpawned()
{
    ABoxController::OnSpawned();
    _canBeOpened = true;
    _autoOpen = Start(AutoOpenRoutine());
}

// Pauses while the board is hidden or covered, but not during a tutorial, which may wait for the unit.
Routine UnitBoxController::AutoOpenRoutine()
{
    for (float waited = 0; waited < AutoOpenDelay;)
    {
        co_await NextFrame();
        if (IsBoardInFront() || IsAnyTutorialActive())
            waited += Time::UnscaledDeltaTime() * AnimatorSpeed();
    }
    Open(false);
}

void UnitBoxController::Open(bool immediately)
{
    if (!std::exchange(_canBeOpened, false))
        return;
    _autoOpen.Stop();
    PlayOpening(immediately);
    OpenSignal().Dispatch(*this, immediately);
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
