#include "game/board/BoardTypes.h"

#include "game/board/UnitStore.h"
#include "game/board/bonus/BoostBoxBonusManager.h"
#include "game/board/bonus/RateAppManager.h"
#include "game/board/boxes/BoostBoxController.h"
#include "game/board/boxes/ChestSpawnController.h"
#include "game/board/boxes/NextBoxDisplay.h"
#include "game/board/boxes/PromoCodeBoxController.h"
#include "game/board/boxes/RateBoxController.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/boxes/UnitBoxView.h"
#include "game/board/drag/DragCursor.h"
#include "game/board/drag/DragHint.h"
#include "game/board/drag/RoadInvitation.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/drag/SlotUnitMergeAnim.h"
#include "game/board/drag/SwitchDuringDrag.h"
#include "game/board/drag/TrashBin.h"
#include "game/board/freeplacement/DraggableSlotController.h"
#include "game/board/freeplacement/ZooAnimalWalk.h"
#include "game/board/freeplacement/ZooSlotGridCalculator.h"
#include "game/board/freeplacement/ZooSlotManager.h"
#include "game/board/freeplacement/ZooSlotUnitController.h"
#include "game/board/freeplacement/ZooSlotsLayoutGraphicRaycaster.h"
#include "game/board/hands/AutoHandController.h"
#include "game/board/hands/HelpHandController.h"
#include "game/board/items/BestUnitShine.h"
#include "game/board/items/FadingLevelText.h"
#include "game/board/items/SlotUnitControllerAlwaysEarning.h"
#include "game/board/layout/ShrinkToHeight.h"
#include "game/board/layout/SlotLayoutCalculators.h"
#include "game/board/slots/RoadSlotManager.h"
#include "game/board/slots/SlotHitAreas.h"
#include "game/board/slots/SlotsCapacityProgressBar.h"
#include "game/board/themes/AnimalSlotPillowController.h"
#include "game/board/themes/AnimalSlotUnits.h"
#include "game/board/themes/DwarfMiner.h"
#include "game/board/themes/FakeTerrainBumpsAnimator.h"
#include "game/board/themes/MachineSlotUnits.h"
#include "game/board/themes/SharkView.h"
#include "game/board/themes/Tank2View.h"

namespace game
{

void RegisterBoardTypes(engine::TypeRegistry& types)
{
    types.Module("game.board")
        .Add<SlotManager, SlotContentManager, SlotInteractionManager, UnitBoxManager, UnitStore>()
        .Add<SlotController, SlotDragEvents, SlotUnitController, UnitBoxController, SlotUnitMergeAnim>()
        .Add<ChestSpawnController, BoostBoxBonusManager, RateAppManager>()
        .Add<BoostBoxController, RateBoxController, PromoCodeBoxController>()
        .Add<MultiViewSlotController, SlotView, SlotPreciseRaycastCatcher, SlotRaycastExtender,
             RaycastExtension>()
        .Add<DisableWhenSlotEmpty, SlotsCapacityProgressBar, FadingLevelText, BestUnitShine, UnitBoxView,
             NextBoxDisplay>()
        .Add<SlotUnitControllerAlwaysEarning, TrashBinSlot>()
        .Add<AnimalSlotUnitControllerNew, AnimalSlotUnitControllerSmol, AnimalSlotUnitControllerOld,
             AnimalSlotUnitController_WithTrack, SharkSlotUnitController>()
        .Add<TankSlotUnitController, Tanks2SlotUnitController, GemSlotUnitController,
             PuppetSlotUnitController>()
        .Add<AnimalSlotPillowController, DwarfMiner, SharkView, Tank2View, FakeTerrainBumpsAnimator>()
        .Add<HelpHandController, HelpHandPlayTapAnim, AutoHandController>()
        .Add<DragCursor, DragHint, RoadInvitation, SwitchDuringDrag, TrashBin, RoadSlotManager,
             RoadSlotController>()
        .Add<ASlotLayoutCalculator, StandardSlotGridCalculator, ManualSlotGridCalculator>()
        .Add<IsometricSlotGridCalculator, ThreeRowsSlotGridCalculator, HexSlotGridCalculator,
             NewUXSlotGridCalculator, ShrinkToHeight>()
        .Add<ZooSlotManager, ZooSlotGridCalculator, DraggableSlotController, ZooAnimalWalk>()
        .Add<ZooSlotUnitController, ZooUnitView, ZooSlotsLayoutGraphicRaycaster>();
}

} // namespace game
