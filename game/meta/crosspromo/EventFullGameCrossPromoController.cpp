#include "game/meta/crosspromo/EventFullGameCrossPromoController.h"

#include "framework/core/scene/CanvasGroupExtensions.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

bool HasFullGameToOffer(const std::string& modePrefix)
{
    const Ref<CrossPromotionManager> manager = AGame::Service<CrossPromotionManager>();
    return manager && manager->GetFullGameToOffer(modePrefix);
}

void OpenInvitation()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    if (!windows->GetOpenedWindow(WindowID::DownloadEventFullGameVersion))
        windows->OpenWindowOnRoot(WindowID::DownloadEventFullGameVersion, {}, &Interruptions::StartCooldown);
}

} // namespace

void EventFullGameCrossPromoController::Describe(TypeBuilder<EventFullGameCrossPromoController>& type)
{
    using Self = EventFullGameCrossPromoController;
    type.Base<Component>()
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("button", &Self::_fullGameButton)
        .Field("icon", &Self::_eventIcon)
        .Field("fromLevel", &Self::_promptToDownloadAfterDiscoveringUnitLvl);
}

void EventFullGameCrossPromoController::OnEnable()
{
    using Self = EventFullGameCrossPromoController;
    Component::OnEnable();
    Listen(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &Self::OnNewUnitWindowClosed);
    Listen(MergerGame::Events<EventOnFullGameDownloadPromptRejection>(), &Self::OnPromptRejected);
    if (_fullGameButton)
        Listen(_fullGameButton->OnClick, &Self::OnClick);
    Listen(GameMode::OnGameModeChanged(), &Self::OnGameModeChanged);
    Listen(MergerGame::Instance()->SignalOnApplicationPause, &Self::OnApplicationPause);
    OnGameModeChanged();
}

bool EventFullGameCrossPromoController::IsGameOffered() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsInitializationComplete() && !mode->IsMainGameMode() &&
           mode->Economy().CurrentLastUnitLevelDiscovered() >= _promptToDownloadAfterDiscoveringUnitLvl &&
           HasFullGameToOffer(mode->GameModeSkin()->EventGameModePrefix);
}

// The player may have installed the game meanwhile.
void EventFullGameCrossPromoController::OnApplicationPause(bool paused)
{
    if (!paused)
        Show(IsGameOffered());
}

void EventFullGameCrossPromoController::OnNewUnitWindowClosed(const EventNewUnitLevelWindowClosed& event)
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const std::string running = events ? events->CurrentEventID() : std::string();
    if (event.UnitLevel == _promptToDownloadAfterDiscoveringUnitLvl && !running.empty() &&
        running == event.GameMode->GameModeSkin()->EventGameModePrefix && HasFullGameToOffer(running))
    {
        _hasOpenedInvitation = false;
        Interruptions::Enqueue({this, &EventFullGameCrossPromoController::TryInvite});
    }
}

bool EventFullGameCrossPromoController::TryInvite()
{
    const bool shouldInvite = !_hasOpenedInvitation && IsGameOffered();
    if (shouldInvite)
        OpenInvitation();
    return shouldInvite;
}

void EventFullGameCrossPromoController::OnClick()
{
    _hasOpenedInvitation = true;
    if (IsGameOffered())
        OpenInvitation();
    else
        Show(false);
}

void EventFullGameCrossPromoController::Show(bool show)
{
    const Ref<AEventManager> events = AEventManager::Instance();
    if (const Ref<EventDefinition> running = events ? events->CurrentEvent() : nullptr;
        show && running && _eventIcon->GetSprite())
        _eventIcon->SetSprite(running->GameModeSkin->IconSprite);
    SetVisible(*_canvasGroup, show);
}

} // namespace game
