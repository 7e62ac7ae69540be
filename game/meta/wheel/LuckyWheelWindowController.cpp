#include "game/meta/wheel/LuckyWheelWindowController.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Euler.h"
#include "engine/core/Time.h"
#include "engine/ui/Text.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/core/helpers/MathHelper.h"
#include "framework/core/random/RandomHelper.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/WheelEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/wheel/LuckyWheel.h"
#include "game/shell/windows/Interruptions.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr int DiamondCost = 5;
constexpr float FullTurns[] = {3 * 360, 4 * 360, 5 * 360}; // degrees

void SetAngle(SceneObject& object, float degrees)
{
    object.SetLocalRotation(FromEuler({0, 0, degrees}));
}

} // namespace

void LuckyWheelWindowController::Describe(TypeBuilder<LuckyWheelWindowController>& type)
{
    using Self = LuckyWheelWindowController;
    type.Base<FeatureWindowController>()
        .Field("rewards", &Self::_rewardPool)
        .Field("colorIds", &Self::_segmentColorIds)
        .Field("colors", &Self::_fallbackSegmentColors)
        .Field("freeSpin", &Self::_freeSpinButton)
        .Field("freeSpinText", &Self::_freeSpinText)
        .Field("buySpin", &Self::_buySpin)
        .Field("close", &Self::_closeButton)
        .Field("nextFreeSpin", &Self::_nextFreeSpinDisplay)
        .Field("nextFreeSpinText", &Self::_timeUntilNextFreeTicket)
        .Field("hint", &Self::_spinHint)
        .Field("segment", &Self::_segmentTemplate)
        .Field("segments", &Self::_segmentParent)
        .Field("stick", &Self::_stickTemplate)
        .Field("sticks", &Self::_sticksParent)
        .Field("spinners", &Self::_wheelSpinners)
        .Field("pointer", &Self::_wheelHead)
        .Field("confetti", &Self::_confettiParticles)
        .Field("duration", &Self::_wheelSpinningDuration)
        .Field("turns", &Self::_rotationsCurves)
        .Field("bump", &Self::_bumpCurve)
        .Field("pointerFall", &Self::_maxFallDownAngleDeltaPerSecond);
}

// ---- The window ---------------------------------------------------------------------------------

// Listens even while the window is closed: a watched video may be reported late, and its spin is owed.
void LuckyWheelWindowController::OnCreate()
{
    FeatureWindowController::OnCreate();
    _freeSpinButton->SignalVideoWatched.Add({this, &LuckyWheelWindowController::OnVideoWatched});
    _buySpin->SignalOnPurchaseSuccess.Add({this, &LuckyWheelWindowController::TrySpinTheWheelPaid});
    _segments = {_segmentTemplate.Get(), _segmentParent.Get()};
    _sticks = {_stickTemplate.Get(), _sticksParent.Get()};
}

void LuckyWheelWindowController::OnShow()
{
    FeatureWindowController::OnShow();
    Listen(LuckyWheel::AdsPerDay()->SignalOnValueChanged, &LuckyWheelWindowController::UpdateButtons);
    UpdateButtons();
}

void LuckyWheelWindowController::PrepareToOpenWindow(const Any& context)
{
    FeatureWindowController::PrepareToOpenWindow(context);
    _buySpin->SetDiamondCost(DiamondCost);
    InitiateWheel();
    TurnTo(_totalAngleOffset + _angleOffset);
    _pointerAngle = 0;
    SetAngle(*_wheelHead, _pointerAngle);
    _countdown = Start(UpdateTimeToFreeTicket());
}

void LuckyWheelWindowController::OnWindowClosed(bool onPreload)
{
    FeatureWindowController::OnWindowClosed(onPreload);
    _countdown.Stop();
    _turnRoutine.Stop();
    EndSpin();
}

void LuckyWheelWindowController::HandleBackKeyPress()
{
    if (!IsSpinning())
        FeatureWindowController::HandleBackKeyPress();
}

void LuckyWheelWindowController::UpdateButtons()
{
    const RegeneratingCurrency& spins = *LuckyWheel::AdsPerDay();
    _freeSpinText->SetText(std::to_string(spins.CurrentValue()) + "/" +
                           std::to_string(spins.Config().RegenMax));
    _closeButton->SetActive(!IsSpinning());

    const std::string later = HintMessagesManager::TryAgainLaterTerm();
    if (IsSpinning())
        _buySpin->DisableWithMessage(later);
    else
        _buySpin->ReEnable();
    if (IsSpinning() || spins.CurrentValue() <= 0)
        _freeSpinButton->SuppressWithMessage(later);
    else
        _freeSpinButton->ResetSuppression();
}

Routine LuckyWheelWindowController::UpdateTimeToFreeTicket()
{
    constexpr double RefreshInterval = 0.2; // seconds
    for (;; co_await RealSeconds(RefreshInterval))
    {
        const std::optional<TimeSpan> left = LuckyWheel::AdsPerDay()->GetTimeToNextRecharge();
        _nextFreeSpinDisplay->SetActive(left.has_value());
        _spinHint->SetActive(!left);
        if (left)
            _timeUntilNextFreeTicket->SetText(
                DateTimeHelper::TimeToStringHighest2(std::abs(left->TotalSeconds()), ""));
    }
}

// ---- Prizes -------------------------------------------------------------------------------------

void LuckyWheelWindowController::InitiateWheel()
{
    const int count = NumberOfSegments();
    _rewards.clear();
    for (int i = 0; i < count; ++i)
    {
        _rewards.push_back(_rewardPool->Rewards[size_t(i)].Reward->GenerateInstance());
        _segments[i]->Owner().SetActive(true);
        _segments[i]->Initialize(i, count, _rewards.back(), GetSegmentColor(i));
        if (_stickTemplate && _sticksParent)
        {
            _sticks[i]->Owner().SetActive(true);
            SetAngle(_sticks[i]->Owner(), SegmentAngle() * float(i));
        }
    }
    _segments.DeactivateRest(count);
    _sticks.DeactivateRest(count);
}

Color LuckyWheelWindowController::GetSegmentColor(int index) const
{
    if (_segmentColorIds.empty())
        return _fallbackSegmentColors[size_t(index) % _fallbackSegmentColors.size()];
    const Color* color = GameMode::Current()->GameModeSkin()->GameModeColors.Find(
        _segmentColorIds[size_t(index) % _segmentColorIds.size()]);
    return color ? *color : Color();
}

int LuckyWheelWindowController::ChooseReward() const
{
    const std::vector<WeightedRewardEntry>& entries = _rewardPool->Rewards;
    const Ref<GameMode> mode = GameMode::Current();
    if (mode->IsMainGameMode() && !mode->Economy().LuckyGameIntroWon())
    {
        const auto jackpot =
            std::ranges::find_if(entries, [](const auto& entry) { return entry.Reward->IsJackpot; });
        if (jackpot != entries.end())
        {
            mode->Economy().SetLuckyGameIntroWon();
            return int(jackpot - entries.begin());
        }
    }
    std::vector<float> weights;
    for (const WeightedRewardEntry& entry : entries)
        weights.push_back(entry.Weight);
    return RandomHelper::RandomWeighted(weights);
}

// ---- A spin -------------------------------------------------------------------------------------

// Waits during a mode change, when a prize can't be given.
void LuckyWheelWindowController::OnVideoWatched()
{
    GameMode::DoWhenLoaded({this, &LuckyWheelWindowController::TrySpinTheWheelAd});
}

// A late video may reach another mode, which has its own spins. It is paid even if they are used up.
void LuckyWheelWindowController::TrySpinTheWheelAd()
{
    RegeneratingCurrency& spins = *LuckyWheel::AdsPerDay();
    spins.SetCurrentValue(std::max<int64_t>(spins.CurrentValue() - 1, 0));
    Spin(true, 0);
}

void LuckyWheelWindowController::TrySpinTheWheelPaid()
{
    GameMode::DoWhenLoaded({this, [this] { Spin(false, _buySpin->DiamondCost()); }});
}

void LuckyWheelWindowController::Spin(bool adWatched, double gemsSpent)
{
    const int segment = ChooseReward();
    // A late video may bring its spin while the wheel is already turning or the window is closed. Then only
    // the pop-up shows the prize.
    const bool isSeen = !IsSpinning() && (State() == WindowState::Opening || State() == WindowState::Opened);
    Ref<RewardInstance> reward =
        isSeen ? _rewards[size_t(segment)] : _rewardPool->Rewards[size_t(segment)].Reward->GenerateInstance();
    if (isSeen)
    {
        _hold.emplace(*this);
        _turnRoutine = Start(TurnWheel(segment));
        UpdateButtons();
    }
    reward->TryClaim(true);
    MergerGame::EventAggregator()->Trigger(EventLuckyWheelSpin(adWatched, gemsSpent, reward.Get()));
    if (!isSeen)
        MergerGame::EventAggregator()->Trigger(EventLuckyWheelSpinFinished());
}

// How far from the middle of its prize the wheel comes to rest.
int LuckyWheelWindowController::GetRandomBonusOffset() const
{
    constexpr float Spread = 0.35f; // of half a segment
    const int maxOffset = int(SegmentAngle() / 2 * Spread);
    return RandomHelper::GlobalRng().NextInt(-maxOffset, maxOffset);
}

// Sets the angles so that the segment comes to rest under the pointer.
void LuckyWheelWindowController::AimAt(int segment)
{
    const auto offCentre = float(GetRandomBonusOffset());
    _totalAngleOffset = std::fmod(_totalAngleOffset + _angleOffset, 360.f);
    _angleOffset = 180 - std::fmod(SegmentAngle() * float(segment) + offCentre + _totalAngleOffset, 360.f);
}

Routine LuckyWheelWindowController::TurnWheel(int segment)
{
    co_await While(&Interruptions::IsAdOnScreen); // the player may close it long after the reward
    AimAt(segment);
    SoundModel::Play(&SoundModel::WheelSpin);
    const float turn = _angleOffset + FullTurns[RandomHelper::GlobalRng().NextInt(0, std::size(FullTurns))];
    const Curve progress = RandomHelper::RandomItem(_rotationsCurves);
    float angle = _totalAngleOffset;
    for (float time = 0; time < _wheelSpinningDuration;)
    {
        co_await NextFrame();
        time += Time::DeltaTime();
        const float previousAngle =
            std::exchange(angle, _totalAngleOffset + turn * progress.Evaluate(time / _wheelSpinningDuration));
        TurnTo(angle);
        PushPointer(previousAngle, angle);
    }
    _confettiParticles->Owner().SetActive(true);
    _confettiParticles->Clear();
    _confettiParticles->Play();
    SoundModel::Play(&SoundModel::SuccessCelebration);
    InitiateWheel();
    _segments[segment]->PlayWinGlowAnim();
    EndSpin();
    UpdateButtons();
}

void LuckyWheelWindowController::TurnTo(float angle)
{
    for (const Ref<SceneObject>& spinner : _wheelSpinners)
        SetAngle(*spinner, angle + SegmentAngle() / 2);
    for (int i = 0; i < NumberOfSegments(); ++i)
        _segments[i]->KeepPrizeUpright();
}

// The pegs click past the pointer and push it aside; then it falls back.
void LuckyWheelWindowController::PushPointer(float previousAngle, float angle)
{
    // Counted in segments: at a whole number the middle of a prize is under the pointer, at a half a peg.
    const auto segments = [this](float degrees) { return (degrees + 180) / SegmentAngle(); };
    constexpr float Touch = 0.35f; // where a peg touches the pointer
    if (std::floor(segments(angle) - Touch) > std::floor(segments(previousAngle) - Touch))
        SoundModel::Play(&SoundModel::LuckyWheelBump);

    const float pushedAngle = _bumpCurve.Evaluate(MathHelper::PositiveModulo(segments(angle), 1.f));
    const float fallenAngle =
        std::min(0.f, _pointerAngle + _maxFallDownAngleDeltaPerSecond * Time::DeltaTime());
    _pointerAngle = std::min(pushedAngle, fallenAngle);
    SetAngle(*_wheelHead, _pointerAngle);
}

void LuckyWheelWindowController::EndSpin()
{
    if (!IsSpinning())
        return;
    _hold.reset();
    if (const Ref<EventAggregator> events = MergerGame::EventAggregator()) // null while the game quits
        events->Trigger(EventLuckyWheelSpinFinished());
}

} // namespace game
