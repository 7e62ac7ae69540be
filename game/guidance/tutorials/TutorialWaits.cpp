#include "game/guidance/tutorials/TutorialWaits.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/ScrollView.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/view/behaviours/ViewIdentifier.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/slots/SlotManager.h"
#include "game/economy_ui/construction/NextSlotPlaceholder.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/ClaimCurrencyContext.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

// ---- Views and windows --------------------------------------------------------------------------

void AListeningWait::RegisterCallback(Action<> callback)
{
    _callback = std::move(callback);
    if (IsAlreadyOver())
        Finish();
    else
        StartListening(_listening);
}

void AListeningWait::Cancel()
{
    _listening.Clear();
    _callback = {};
}

void AListeningWait::Finish()
{
    const Action<> callback = std::exchange(_callback, {});
    _listening.Clear();
    callback();
}

void TutorialWaitUntilShow::Describe(TypeBuilder<TutorialWaitUntilShow>& type)
{
    type.Base<AListeningWait>().Field("view", &TutorialWaitUntilShow::_viewIdentifier);
}

void TutorialWaitUntilShow::StartListening(Listening& listening)
{
    listening.Add(_viewIdentifier->ShowSignal, this, &TutorialWaitUntilShow::Finish);
}

void WaitUntilWindow::Describe(TypeBuilder<WaitUntilWindow>& type)
{
    type.Base<AListeningWait>()
        .Field("window", &WaitUntilWindow::_windowDefinition)
        .Field("event", &WaitUntilWindow::_awaitingEvent);
}

void WaitUntilWindow::StartListening(Listening& listening)
{
    listening.Add(MergerGame::WindowMgr()->OnWindowEventSignal(), this, &WaitUntilWindow::OnWindowEvent);
}

void WaitUntilWindow::OnWindowEvent(WindowEventType type, WindowDetail* window)
{
    if (type == _awaitingEvent && window && window->WindowDefinition() == _windowDefinition)
        Finish();
}

void WaitForAllWindowsToClose::Describe(TypeBuilder<WaitForAllWindowsToClose>& type)
{
    type.Base<AListeningWait>().Field("skipIfNone", &WaitForAllWindowsToClose::_skipIfNoWindowsOpened);
}

bool WaitForAllWindowsToClose::IsAlreadyOver() const
{
    return _skipIfNoWindowsOpened && MergerGame::WindowMgr()->OpenedWindows().empty();
}

void WaitForAllWindowsToClose::StartListening(Listening& listening)
{
    listening.Add(MergerGame::WindowMgr()->OnWindowEventSignal(), this,
                  &WaitForAllWindowsToClose::OnWindowEvent);
}

// Another one may open as the last one closes.
void WaitForAllWindowsToClose::OnWindowEvent()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr(); // null while the game quits and closes them
    if (windows && windows->OpenedWindows().empty())
        MergerGame::Instance()->DoOnNextFrame({this, &WaitForAllWindowsToClose::CheckAgain});
}

void WaitForAllWindowsToClose::CheckAgain()
{
    if (MergerGame::WindowMgr()->OpenedWindows().empty())
        Finish();
}

void GiveTutorialCurrencyReward::Describe(TypeBuilder<GiveTutorialCurrencyReward>& type)
{
    type.Base<ATutorialWaitUntil>().Field("reward", &GiveTutorialCurrencyReward::_currencyReward);
}

void GiveTutorialCurrencyReward::RegisterCallback(Action<> callback)
{
    Currency::Instance()->AddCurrency(_currencyReward, true);
    _callback = std::move(callback);
    const auto finish = [this] {
        std::exchange(_callback, {})(); // a window that fails to open may also report that it closed
    };
    if (!MergerGame::WindowMgr()->OpenWindowOnRoot(
            WindowID::ClaimCurrency, ClaimCurrencyContext{_currencyReward, SpriteSize::RewardMinor},
            {this, finish}))
        finish();
}

void ScrollToEntry::Describe(TypeBuilder<ScrollToEntry>& type)
{
    type.Base<ATutorialWaitUntil>()
        .Field("scroller", &ScrollToEntry::_scroller)
        .Field("entry", &ScrollToEntry::_entry)
        .Field("duration", &ScrollToEntry::_scrollDuration)
        .Field("padding", &ScrollToEntry::_extraPadding);
}

void ScrollToEntry::RegisterCallback(Action<> callback)
{
    const SceneObject* scroller = _scroller ? _scroller->GetValue() : nullptr;
    const SceneObject* entry = _entry ? _entry->GetValue() : nullptr;
    const auto* view = scroller ? scroller->Get<ScrollView>() : nullptr;
    if (!entry || !view || !view->Content())
        return callback();

    const Rect visibleRect = GetScreenRect(view->Viewport());
    const Rect entryRect = GetScreenRect(*entry);
    float scrollOffset = 0;
    if (visibleRect.Max().y < entryRect.Max().y + _extraPadding)
        scrollOffset = visibleRect.Max().y - entryRect.Max().y - _extraPadding;
    else if (visibleRect.Min.y > entryRect.Min.y - _extraPadding)
        scrollOffset = visibleRect.Min.y - entryRect.Min.y + _extraPadding;
    else
        return callback();
    SceneObject& content = *view->Content();
    _scroll =
        TweenAnchoredPosition(content, Along::Y, content.AnchoredPosition().y + scrollOffset, _scrollDuration)
            .Ease(Ease::InOutCubic)
            .OnComplete(std::move(callback));
}

// ---- Polling ------------------------------------------------------------------------------------

void APollingWait::RegisterCallback(Action<> callback)
{
    _pollRoutine = AGame::Instance()->Start(Poll(std::move(callback)));
}

Routine WaitForSlotAnimationsToFinish::Poll(Action<> callback)
{
    while (GameMode::Current() && GameMode::Current()->SlotManager() &&
           GameMode::Current()->SlotManager()->IsTransitionInProgress())
        co_await NextFrame();
    callback();
}

void WaitUntilSequencerIsClear::Describe(TypeBuilder<WaitUntilSequencerIsClear>& type)
{
    type.Base<APollingWait>().Field("timeout", &WaitUntilSequencerIsClear::_timeout);
}

Routine WaitUntilSequencerIsClear::Poll(Action<> callback)
{
    const Ref<ISequencer> sequencer = AGame::Service<ISequencer>();
    for (float waited = 0; waited < _timeout && !sequencer->IsPlaying(); waited += Time::DeltaTime())
        co_await NextFrame();
    while (sequencer->IsPlaying())
        co_await NextFrame();
    callback();
}

Routine WaitUntilSlotIsBuilt::Poll(Action<> callback)
{
    const auto isBeingBuilt = [] {
        const Ref<GameMode> mode = GameMode::Current();
        const Ref<NextSlotPlaceholder> next = mode ? mode->NextSlotPlaceholder() : nullptr;
        return next && next->CurrentInstance() &&
               next->CurrentInstance()->CurrentState() == SlotConstructionState::SlotConstructionInProgress;
    };
    while (isBeingBuilt())
        co_await NextFrame();
    callback();
}

void WaitUntilTimerExpires::Describe(TypeBuilder<WaitUntilTimerExpires>& type)
{
    type.Base<APollingWait>()
        .Field("timer", &WaitUntilTimerExpires::_timerID)
        .Field("frequency", &WaitUntilTimerExpires::_updateFrequency);
}

Routine WaitUntilTimerExpires::Poll(Action<> callback)
{
    while (!_timerID.empty() && TimerManager::Service()->IsTimerRunning(_timerID))
        co_await RealSeconds(_updateFrequency);
    callback();
}

// ---- Levels -------------------------------------------------------------------------------------

namespace
{

int LevelOf(const EventPlayerProfileLevelUpClosing& event)
{
    return event.Level;
}

int LevelOf(const EventNewUnitLevelDiscovered& event)
{
    return event.UnitLevel;
}

int CurrentLevel(const Economy& economy, const EventPlayerProfileLevelUpClosing*)
{
    return economy.LastPlayerLevelRewardedFor();
}

int CurrentLevel(const Economy& economy, const EventNewUnitLevelDiscovered*)
{
    return economy.CurrentLastUnitLevelDiscovered();
}

} // namespace

template <class Event>
void AWaitUntilLevel<Event>::Describe(TypeBuilder<AWaitUntilLevel>& type)
{
    type.template Base<AListeningWait>().Field("level", &AWaitUntilLevel::_requiredLevel);
}

template <class Event>
bool AWaitUntilLevel<Event>::IsAlreadyOver() const
{
    return CurrentLevel(GameMode::Current()->Economy(), static_cast<const Event*>(nullptr)) >= _requiredLevel;
}

template <class Event>
void AWaitUntilLevel<Event>::StartListening(Listening& listening)
{
    _parentGameMode = GameMode::Current()->Definition();
    listening.Add(MergerGame::Events<Event>(), this, &AWaitUntilLevel::OnLevel);
}

template <class Event>
void AWaitUntilLevel<Event>::OnLevel(Event& event)
{
    if (GameMode::Current()->Definition() == _parentGameMode && LevelOf(event) >= _requiredLevel)
        Finish();
}

template class AWaitUntilLevel<EventPlayerProfileLevelUpClosing>;
template class AWaitUntilLevel<EventNewUnitLevelDiscovered>;

} // namespace game
