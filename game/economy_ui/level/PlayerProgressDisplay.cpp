#include "game/economy_ui/level/PlayerProgressDisplay.h"

#include "framework/core/sequence/Sequencer.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/economy_ui/level/ProfileLevelUpSequenceAction.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/PlayerLevelEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr float WhiteFillTweenDuration = 0.3f; // seconds
constexpr float WhiteFillHoldDuration = 0.6f;
constexpr float MainFillTweenDuration = 0.5f;
constexpr float PauseAfterLevel = 0.15f;
constexpr double DelayAfterNewUnit = 8; // two celebrations in a row would only be tapped away

} // namespace

void PlayerProgressDisplay::Describe(TypeBuilder<PlayerProgressDisplay>& type)
{
    type.Base<AGameModeBehaviour>()
        .Field("bar", &PlayerProgressDisplay::_progressBarView)
        .Field("level", &PlayerProgressDisplay::_levelText);
}

void PlayerProgressDisplay::Initialize()
{
    Listen(MergerGame::Instance()->SignalOnApplicationQuit, &PlayerProgressDisplay::OnApplicationQuit);
    Listen(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &PlayerProgressDisplay::OnNewUnitSeen);
    const Economy& economy = GameMode->Economy();
    const int level = economy.GetPlayerLevel(), xp = economy.PlayerLevelXP();
    const int rewarded = economy.LastPlayerLevelRewardedFor();
    _levelText->SetText(std::to_string(rewarded));
    _shownLvl = level;
    if (rewarded < level)
    {
        SetFills(0);
        for (int reached = rewarded + 1; reached <= level; ++reached)
            EnqueueLevelReached(reached);
        _shownXP = 0;
        AddXP(xp);
        return;
    }
    _shownXP = xp;
    SetFills(ShownFill());
}

void PlayerProgressDisplay::ResetState()
{
    for (const Tween& sequence : std::exchange(_sequenceQueue, {}))
        sequence.Kill();
    if (auto celebration = std::exchange(_celebration, nullptr))
        celebration->Release();
    _isLastEnqueuedSequenceInterruptable = _isPaused = false;
    _shownLvl = _shownXP = 0;
    SetFills(0);
}

void PlayerProgressDisplay::AddXP(int xp)
{
    _shownXP += xp;
    for (int needed = NeededXP(); needed > 0 && _shownXP >= needed; needed = NeededXP())
    {
        _shownXP -= needed;
        EnqueueLevelReached(++_shownLvl);
    }
    const float target = ShownFill();
    Tween fill = Tween::Sequence();
    fill.Append(TweenDelta(target)).Interval(WhiteFillHoldDuration).Append(TweenMain(target));
    Enqueue(fill, true);
}

// ---- Bar --------------------------------------------------------------------------------------------

int PlayerProgressDisplay::NeededXP() const
{
    return GameMode->Economy().GetPlayerLevelXPRequirement(_shownLvl);
}

// Full at a level that has no next one.
float PlayerProgressDisplay::ShownFill() const
{
    return NeededXP() > 0 ? float(_shownXP) / float(NeededXP()) : 1.f;
}

void PlayerProgressDisplay::SetFills(float fill)
{
    _progressBarView->SetMainFill(fill);
    _progressBarView->SetDeltaFill(fill);
}

Tween PlayerProgressDisplay::TweenDelta(float fill) const
{
    ABaseDeltaProgressBarView* bar = _progressBarView;
    return Tween::To([bar] { return bar->GetDeltaFill(); }, [bar](float value) { bar->SetDeltaFill(value); },
                     fill, WhiteFillTweenDuration)
        .Ease(Ease::InQuad);
}

Tween PlayerProgressDisplay::TweenMain(float fill) const
{
    ABaseDeltaProgressBarView* bar = _progressBarView;
    return Tween::To([bar] { return bar->GetMainFill(); }, [bar](float value) { bar->SetMainFill(value); },
                     fill, MainFillTweenDuration)
        .Ease(Ease::InQuad);
}

void PlayerProgressDisplay::EnqueueLevelReached(int level)
{
    Tween sequence = Tween::Sequence();
    sequence.Append(TweenDelta(1))
        .Append(TweenMain(1))
        .Callback({this, [this, level] { ShowNewLevel(level); }})
        .Interval(PauseAfterLevel);
    Enqueue(sequence, false);
}

// If several fill targets are waiting, only the newest counts.
void PlayerProgressDisplay::Enqueue(const Tween& sequence, bool isInterruptable)
{
    if (!_sequenceQueue.empty() && _isLastEnqueuedSequenceInterruptable)
    {
        _sequenceQueue.back().Kill();
        _sequenceQueue.pop_back();
    }
    sequence.Target(this).OnComplete({this, &PlayerProgressDisplay::OnSequenceComplete}).Pause();
    _isLastEnqueuedSequenceInterruptable = isInterruptable;
    _sequenceQueue.push_back(sequence);
    if (_sequenceQueue.size() == 1 && !_isPaused)
        sequence.Play();
}

void PlayerProgressDisplay::OnSequenceComplete()
{
    _sequenceQueue.erase(_sequenceQueue.begin());
    if (!_sequenceQueue.empty() && !_isPaused)
        _sequenceQueue.front().Play();
}

void PlayerProgressDisplay::SetPaused(bool paused)
{
    _isPaused = paused;
    if (_sequenceQueue.empty())
        return;
    if (paused)
        _sequenceQueue.front().Pause();
    else
        _sequenceQueue.front().Play();
}

// ---- New levels -------------------------------------------------------------------------------------

void PlayerProgressDisplay::ShowNewLevel(int level)
{
    SetPaused(true);
    Action<> onClosed{this, [this, level] { OnLevelUpClosed(level); }};
    _celebration = Make<ProfileLevelUpSequenceAction>(
        LevelUpContext{level, GameMode}, std::move(onClosed), [weak = Weak<PlayerProgressDisplay>(this)] {
            const Ref<PlayerProgressDisplay> self = weak.Get();
            // Dropping a held car may bring a new one, after which the player must have played again.
            return self && self->HasPlayedSinceNewUnit() && !Interruptions::IsPlayerDragging();
        });
    AGame::Service<ISequencer>()->Append(_celebration, WindowExtensions::PopUpTrack);
}

void PlayerProgressDisplay::OnNewUnitSeen(const EventNewUnitLevelWindowClosed&)
{
    _newUnitSeenAt = Time::Now();
}

bool PlayerProgressDisplay::HasPlayedSinceNewUnit() const
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    const Ref<WindowDefinition> newUnit = windows->GetWindowDefinitionFromID(WindowID::NewUnitDiscovered);
    return !(newUnit && windows->IsWindowOpened(*newUnit)) &&
           Time::Now() >= _newUnitSeenAt + DelayAfterNewUnit;
}

void PlayerProgressDisplay::OnLevelUpClosed(int level)
{
    if (_isQuitting) // the next start shows it again
        return;
    _celebration = nullptr;
    Reward(level);
    _levelText->SetText(std::to_string(level));
    SetFills(0);
    SetPaused(false);
}

void PlayerProgressDisplay::Reward(int level)
{
    Economy& economy = GameMode->Economy();
    OrderedMap<std::string, double> rewards;
    auto give = [&](LevelUpRewardType type, CurrencyID currency, const char* name) {
        const double amount = economy.GetRewardByLevel(level, type);
        if (amount <= 0)
            return;
        Currency::Instance()->AddCurrency(currency, amount, true);
        rewards[name] = amount;
    };
    give(LevelUpRewardType::Coins, GameMode->PrimaryCurrency(), "Coins");
    give(LevelUpRewardType::Diamonds, GameMode->RareCurrency(), "Diamonds");
    economy.SetLastPlayerLevelRewardedFor(level);
    economy.SignalOnPlayerLevelChanged.Dispatch(level, rewards);
    MergerGame::EventAggregator()->Trigger(EventProfileLvlIncreased(level));
}

} // namespace game
