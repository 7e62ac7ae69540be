#include "game/guidance/GuidanceTypes.h"

#include "game/guidance/hands/AutoHandManager.h"
#include "game/guidance/hands/AutoMergeButtonController.h"
#include "game/guidance/hands/HelpHandManager.h"
#include "game/guidance/help/OpenTextTutorialButton.h"
#include "game/guidance/help/TutorialArrowController.h"
#include "game/guidance/reports/SoldierReportsManager.h"
#include "game/guidance/tutorials/MergerSceneObjectReferences.h"
#include "game/guidance/tutorials/MergerTutorialController.h"
#include "game/guidance/tutorials/MergerTutorialStepList.h"
#include "game/guidance/tutorials/MergerTutorialsManager.h"
#include "game/guidance/tutorials/TutorialActions.h"
#include "game/guidance/tutorials/TutorialBubbleController.h"
#include "game/guidance/tutorials/TutorialConditions.h"
#include "game/guidance/tutorials/TutorialDragHelper.h"
#include "game/guidance/tutorials/TutorialSpotlightController.h"
#include "game/guidance/tutorials/TutorialStartTriggers.h"
#include "game/guidance/tutorials/TutorialWaits.h"

namespace game
{

void RegisterGuidanceTypes(engine::TypeRegistry& types)
{
    types.Module("game.guidance")
        .Add<SoldierReportPreset, SoldierReportController, SoldierReportsManager>()
        .Add<HelpHandManager, AutoHandManager, AutoMergeButtonController>()
        .Add<TextTutorialWindowContent, TextTutorialWindowController, OpenTextTutorialButton,
             TutorialArrowController>()
        .Add<TriggerTutorialOnShow, TriggerTutorialOnBoardChange, SlotConstructionTutorialTrigger,
             TriggerTutorialInEvent, TriggerTutorialOnQuestCompleted, TriggerTutorialOnUnlock>()
        .Add<MergerTutorialsManager, IntroTutorial, ATutorialStepList, MergerTutorialStepList>()
        .Add<MergerTutorialDragHelper, TutorialSpotlightController, TutorialBubbleController,
             TutorAnimSignals>()
        .Add<ATutorialSceneObjectReference, TutorialSceneObjectReference, TutorialAwakeReferencesAssigner>()
        .Add<SlotReference, MergeableSlot, HighestLevelSlot, HighestLevelCompatibleSlot, TwinsReference,
             EarningAreaReference, UnitBoxFromShopReference, NextSlotButtonReference,
             AffordableShopUpgradeEntryReference, QuestEntryReference, QuestEntryClaimButtonReference,
             UnitPurchaseButtonReference>()
        .Add<IsTutorialFlagCompleted, HasEarningArea, IsAnyShopUpgradeAffordable, IsBetterUnitForSaleInShop,
             HasUsedAutoMerge, IsHighestLevelUnitEarning, IsMergingUnitsOnTrackAllowed,
             IsNewMaxMergeAnimationEnabled, IsUseAltTutorPositionForFirstMerge>()
        .Add<AIntReference, RemoteConfigTutorialCondition, TutorialCondition, CanPointAt, IsQuestActive>()
        .Add<LastUnitLevelDiscovered, NumMysteryBoxesOpened, NumSlotOccupiedWithUnits, NumTimesFeatureVisited,
             NumUnitsBoughtAtLevel, NumUnitsOnRoad>()
        .Add<MarkTutorialFlagCompleted, DispatchIntroTutorialCompleted, SetToggleState, SpawnUnitBox,
             TriggerEventNewUnitDiscovered, SendAnalyticsEvent>()
        .Add<TutorialWaitUntilShow, WaitUntilWindow, WaitForAllWindowsToClose, GiveTutorialCurrencyReward,
             ScrollToEntry, WaitForSlotAnimationsToFinish, WaitUntilSequencerIsClear, WaitUntilSlotIsBuilt,
             WaitUntilTimerExpires, WaitUntilProfileLevel, WaitUntilUnitLevel>();
}

} // namespace game
