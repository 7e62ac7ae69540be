#include "game/shell/mode/WorldMapTrigger.h"

#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/MultiTemplates.h"

namespace game
{
namespace
{

constexpr double QuietWithNewWorld = 30; // seconds without interstitials

} // namespace

void WorldMapTrigger::OnEnable()
{
    Component::OnEnable();
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &WorldMapTrigger::OnNewUnitLevel);
    Listen(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &WorldMapTrigger::OnNewUnitWindowClosed);
    Listen(GameMode::OnGameModeChanged(), &WorldMapTrigger::OnGameModeChanged);
}

void WorldMapTrigger::OnDisable()
{
    _journey.reset();
    OnGameModeChanged();
    Component::OnDisable();
}

void WorldMapTrigger::OnNewUnitLevel()
{
    MultiTemplatesDefinition* definition = MultiTemplatesDefinition::Current();
    if (!definition)
        return;
    const int level = GameMode::Current()->Economy().LifetimeLastUnitLevelDiscovered();
    const int from = definition->GetPresetIndexByUnitLevel(level - 1);
    const int to = definition->GetPresetIndexByUnitLevel(level);
    if (from == to)
        return;
    if (auto interstitials = AGame::Service<InterstitialDisplayManager>())
        interstitials->Cooldown.SetUnlessAlreadyLonger(QuietWithNewWorld);
    if (Ref<WindowDefinition> map; GameMode::Current()->GameModeSkin()->TryGetWorldMapWindow(map))
    {
        _journey = WorldMapWindowContext{from, to};
        _isJourneyAhead = true;
    }
    else
        MergerGame::EventAggregator()->Trigger(EventSwitchBackground(to));
}

void WorldMapTrigger::OnNewUnitWindowClosed()
{
    if (!_journey)
        return;
    Interruptions::InTurn({this, [this, journey = *std::exchange(_journey, {}), arrivals = _numArrivals]
                           {
                               const bool isStillToCome = arrivals == _numArrivals;
                               if (isStillToCome)
                                   Travel(journey);
                               return isStillToCome;
                           }});
}

void WorldMapTrigger::OnGameModeChanged()
{
    ++_numArrivals;
    _isJourneyAhead = false;
}

void WorldMapTrigger::Travel(const WorldMapWindowContext& journey)
{
    _isJourneyAhead = false;
    const auto switchScenery = [journey]
    {
        MergerGame::EventAggregator()->Trigger(EventSwitchBackground(journey.TargetBackgroundIndex));
    };
    if (!MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::WorldMap, journey, &Interruptions::Note,
                                                   switchScenery))
        switchScenery();
}

} // namespace game
