#include "game/meta/events/EventIndicator.h"

#include "engine/core/Time.h"
#include "engine/ui/Localize.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void AEventIndicator::Describe(TypeBuilder<AEventIndicator>& type)
{
    using Self = AEventIndicator;
    type.Base<AViewBehaviour>()
        .Field("button", &Self::_button)
        .Field("name", &Self::_eventNameDisplay)
        .Field("background", &Self::_buttonBg)
        .Field("blinking", &Self::_blinking)
        .Field("icon", &Self::_icon)
        .Field("toggle", &Self::_toggleState)
        .Field("bubble", &Self::_lockedHintBubble)
        .Field("newEvent", &Self::_termNewEvent)
        .Field("upcomingEvent", &Self::_termUpcomingEvent);
}

void AEventIndicator::OnShowView(BaseParentViewBehaviour* parentView)
{
    AViewBehaviour::OnShowView(parentView);
    const Ref<AEventManager> events = AEventManager::Instance();
    ListenUntilHideView(_button->OnClick, &AEventIndicator::OnButtonClicked);
    ListenUntilHideView(events->SignalCurrentEventChanged, &AEventIndicator::OnEventChanged);
    ListenUntilHideView(events->SignalNextEventChanged, &AEventIndicator::OnEventChanged);
    ListenUntilHideView(GameMode::OnGameModeChanged(), &AEventIndicator::UpdateState);
    ListenUntilHideView(Localization::OnLanguageChanged(),
                        &AEventIndicator::UpdateState); // the title is a picture
    UpdateState();
}

void AEventIndicator::OnEventChanged(EventDefinition* event)
{
    UpdateState();
    const Ref<AEventManager> events = AEventManager::Instance();
    if (event && (event != events->CurrentEvent().Get() || !events->IsAnnounced()))
        TriggerMessage();
}

void AEventIndicator::UpdateState()
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<EventDefinition> current = events->CurrentEvent();
    const Ref<EventDefinition> event = current ? current : events->NextEvent();
    const Ref<GameMode> mode = GameMode::Current();
    _button->SetEnabled(event != nullptr);
    if (event && mode && mode->IsMainGameMode())
    {
        const EventButtonSkin& skin = event->ButtonSkin();
        ApplyButtonSkin(skin, current != nullptr, skin.NameTerm);
        ApplyMessageSkin(event->TitleSprite(), skin.NameTerm.Term, current != nullptr);
    }
    else if (event)
        ApplyButtonSkin(events->MainGameMode()->GameModeSkin()->EventButtonSkin, current != nullptr,
                        events->ReturnTerm);
    else if (const Ref<EventDefinition> last = events->LastEvent(); last && mode && mode->IsMainGameMode())
        // It is over and the next one isn't chosen yet. Its own mode has left the way back on the button.
        ApplyButtonSkin(last->ButtonSkin(), false, last->ButtonSkin().NameTerm);
    if (_lockedHintBubble)
        _lockedHintBubble->SetActive(false);
}

void AEventIndicator::ApplyButtonSkin(const EventButtonSkin& skin, bool isRunning,
                                      const LocalizableString& name)
{
    if (_eventNameDisplay)
        name.ApplyTo(_eventNameDisplay->Get<AText>(), _eventNameDisplay);
    if (_buttonBg)
        _buttonBg->SetColor(isRunning ? skin.ButtonColor : Color());
    if (_blinking)
        _blinking->SetEnabled(isRunning && GameMode::Current()->IsMainGameMode());
    if (_toggleState)
        _toggleState->SetState(isRunning);
    if (_icon)
        _icon->SetSprite(skin.ButtonIcon);
}

void AEventIndicator::OnButtonClicked()
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<EventDefinition> current = events->CurrentEvent();
    if (!GameMode::Current()->IsMainGameMode())
        MainScreenController::ChangeMode(*events->MainGameMode());
    else if (current)
        MainScreenController::ChangeMode(*current->GameModeDefinition);
    else if (_lockedHintBubble)
        _lockedHintBubble->SetActive(true);
}

// ---- With a countdown ---------------------------------------------------------------------------

void EventIndicator::Describe(TypeBuilder<EventIndicator>& type)
{
    type.Base<AEventIndicator>()
        .Field("timer", &EventIndicator::_timer)
        .Field("unlock", &EventIndicator::_untilUnitDiscovered);
}

void EventIndicator::UpdateState()
{
    const Ref<AEventManager> events = AEventManager::Instance();
    _timer->SetActive(events->CurrentEvent() || events->NextEvent());
    AEventIndicator::UpdateState();
}

void EventIndicator::ApplyMessageSkin(Sprite* title, const std::string& nameTerm, bool isRunning)
{
    _untilUnitDiscovered->ApplyMessageSkin(title, nameTerm, MessageTerm(isRunning));
}

// ---- Without a countdown ------------------------------------------------------------------------

void EventIndicatorRevert::Describe(TypeBuilder<EventIndicatorRevert>& type)
{
    type.Base<AEventIndicator>().Field("banner", &EventIndicatorRevert::_eventMessagePreset);
}

void EventIndicatorRevert::ApplyMessageSkin(Sprite* title, const std::string& nameTerm, bool isRunning)
{
    _eventMessagePreset->OverrideFeatureIcon(title);
    _eventMessagePreset->FeatureName.SetTerm(MessageTerm(isRunning));
    _eventMessagePreset->SubtitleUnlockedTermOverride.SetTerm(nameTerm);
}

void EventIndicatorRevert::TriggerMessage()
{
    if (std::exchange(_messageFrame, Time::FrameCount()) != Time::FrameCount())
        _eventMessagePreset->Animate();
}

} // namespace game
