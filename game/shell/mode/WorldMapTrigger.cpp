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

constexpr double InterstitialDelayAfterNewWorld = 30; // seconds without interstitials

} // namespace

void WorldMapTrigger::OnEnable()
{
    Component::OnEnable();
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &WorldMapTrigger::OnNewUnitLevel);
    Listen(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &WorldMapTrigger::OnNewUnitWindowClosed);
}

void WorldMapTrigger::OnDisable()
{
    _journey.reset();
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
        interstitials->Cooldown.SetUnlessAlreadyLonger(InterstitialDelayAfterNewWorld);
    if (Ref<WindowDefinition> map; GameMode::Current()->GameModeSkin()->TryGetWorldMapWindow(map))
        _journey = WorldMapWindowContext{from, to};
    else
        MergerGame::EventAggregator()->Trigger(EventSwitchBackground(to));
}

void WorldMapTrigger::OnNewUnitWindowClosed()
{
    if (_journey)
        Start(Travel(*std::exchange(_journey, {})));
}

// Anything else that the unit has unlocked is announced after the map.
Routine WorldMapTrigger::Travel(WorldMapWindowContext journey)
{
    co_await While(&Interruptions::IsAdOnScreen); // closing the window may bring one
    Interruptions::StartCooldown();
    const auto showWorld = [journey] {
        MergerGame::EventAggregator()->Trigger(EventSwitchBackground(journey.TargetBackgroundIndex));
    };
    const auto onArrived = [] {
        Interruptions::StartCooldown();
        Interruptions::StartQuietPeriod();
    };
    if (!MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::WorldMap, journey, onArrived, showWorld))
        showWorld();
}

} // namespace game
