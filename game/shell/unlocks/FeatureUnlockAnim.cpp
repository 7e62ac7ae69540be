#include "game/shell/unlocks/FeatureUnlockAnim.h"

#include <algorithm>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Canvas.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/core/sequence/Sequencer.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

RunStatic<bool> IsSilent{false};

// The time of a frame in seconds, at 60 frames per second.
constexpr float Frame(int index)
{
    return float(index) / 60;
}

int NumVisits(const FeatureUnlockPreset& preset)
{
    const Ref<AppDataSO> app = SaveData::AppData();
    return app && !preset.FeatureID.empty() ? app->GetFeatureVisitData(preset.FeatureID).NumTimesVisited : 0;
}

void SetAlpha(Graphic& graphic, float alpha)
{
    Color color = graphic.GetColor();
    color.A = alpha;
    graphic.SetColor(color);
}

void SetScale(SceneObject& object, float x, float y)
{
    object.SetLocalScale({x, y, 1});
}

// The target's position on the banner's canvas, which may have a different scale.
glm::vec2 PositionOn(const SceneObject& banner, const SceneObject& target)
{
    const float bannerScale = Canvas::Of(banner)->ScaleFactor();
    const float targetScale = Canvas::Of(target)->ScaleFactor();
    return glm::vec2(GetCanvasPosition(target)) * (targetScale / bannerScale);
}

} // namespace

void FeatureUnlockAnim::Describe(TypeBuilder<FeatureUnlockAnim>& type)
{
    using Self = FeatureUnlockAnim;
    type.Base<Component>()
        .Implements<IPointerClickHandler>()
        .Field("background", &Self::_bgCanvasGroup)
        .Field("bar", &Self::_bgBar)
        .Field("title", &Self::_title)
        .Field("subtitle", &Self::_subtitle)
        .Field("icon", &Self::_icon)
        .Field("glow", &Self::_glow)
        .Field("titleText", &Self::_titleTxtLocalize)
        .Field("subtitleText", &Self::_subtitleTxtLocalize)
        .Field("iconImage", &Self::_iconImage)
        .Field("glowImage", &Self::_glowImage)
        .Field("tapToContinue", &Self::_tapToContinueText)
        .Field("unlocked", &Self::_subtitleTermUnlocked)
        .Field("layout", &Self::_defaultLayoutPreset);
}

void FeatureUnlockAnim::OnStart()
{
    Singleton::OnStart();
    _icon->SetActive(false);
    SetInitialState(*_defaultLayoutPreset);
    FeatureUnlockPreset::UnlockSignal().Add({this, &FeatureUnlockAnim::OnFeatureUnlocked});
    GameMode::OnGameModeStartChanging().Add({this, &FeatureUnlockAnim::PostponeNextAnnouncement});
}

const FeatureUnlockAnimLayoutPreset& FeatureUnlockAnim::LayoutOf(const FeatureUnlockPreset& preset) const
{
    return preset.LayoutPresetOverride ? *preset.LayoutPresetOverride : *_defaultLayoutPreset;
}

void FeatureUnlockAnim::SetSilent(bool silent)
{
    IsSilent = silent;
}

std::string FeatureUnlockAnim::Announced() const
{
    return _bgCanvasGroup->BlocksRaycasts() ? _titleTxtLocalize->Term() : "";
}

void FeatureUnlockAnim::OnFeatureUnlocked(FeatureUnlockPreset& preset)
{
    if (*IsSilent)
        return;
    if (_shownPreset == &preset) // an event has begun under its "Coming soon!"
        return ShowContent(preset);
    const PendingAnnouncement announcement{&preset, NumVisits(preset)};
    // The text depends on the game's state, so an announcement that is still waiting covers this one too.
    const auto waiting =
        std::ranges::find(_pendingAnnouncements, announcement.Preset, &PendingAnnouncement::Preset);
    if (_nextAnnouncement && _nextAnnouncement->Preset == announcement.Preset)
        _nextAnnouncement = announcement;
    else if (waiting != _pendingAnnouncements.end())
        *waiting = announcement;
    else
        Enqueue(announcement);
}

void FeatureUnlockAnim::Enqueue(const PendingAnnouncement& announcement)
{
    _pendingAnnouncements.push_back(announcement);
    Interruptions::Enqueue({this, [this, preset = announcement.Preset] { return TryAnnounce(preset); }});
}

// False once the player has found the feature without it.
bool FeatureUnlockAnim::IsStillRelevant(const PendingAnnouncement& pending)
{
    return pending.NumVisits == NumVisits(*pending.Preset);
}

bool FeatureUnlockAnim::IsAnnouncementPending(const std::string& featureId) const
{
    return std::ranges::any_of(_pendingAnnouncements, [&](const PendingAnnouncement& pending) {
        return pending.Preset->FeatureID == featureId && IsStillRelevant(pending);
    });
}

bool FeatureUnlockAnim::TryAnnounce(const Ref<FeatureUnlockPreset>& preset)
{
    const auto waiting = std::ranges::find(_pendingAnnouncements, preset, &PendingAnnouncement::Preset);
    const PendingAnnouncement announcement = *waiting;
    _pendingAnnouncements.erase(waiting);
    if (!IsStillRelevant(announcement))
        return false;
    const auto isBoardCovered = [quiet = QuietFrames(QuietFrames::BeforeAnnouncement)]() mutable {
        return !quiet.HavePassed(Interruptions::CanAnnounce());
    };
    _nextAnnouncement = announcement;
    _nextActions = Sequence::GetSequence();
    _nextActions->Append(Make<WaitWhileSequenceAction>(isBoardCovered));
    _nextActions->Append(Make<FeatureUnlockSequenceAction>(AnimateIn(preset)));
    _nextActions->Append(Make<WaitForTapSequenceAction>());
    _nextActions->Append(Make<FeatureUnlockSequenceAction>(AnimateOut(preset)));
    AGame::Service<ISequencer>()->Append(_nextActions, WindowExtensions::PopUpTrack);
    return true;
}

// The player leaves before the board was free. In the next mode, the feature may not even have a button.
void FeatureUnlockAnim::PostponeNextAnnouncement()
{
    if (!_nextAnnouncement)
        return;
    _nextActions->Kill();
    const PendingAnnouncement announcement = *std::exchange(_nextAnnouncement, {});
    if (announcement.Preset->FlyInTarget)
        announcement.Preset->FlyInTarget->SetLocalScale(1);
    Enqueue(announcement);
}

void FeatureUnlockAnim::OnPointerClick(PointerRecord&)
{
    _touchFrame = Time::FrameCount();
}

bool FeatureUnlockAnim::WasTouched() const
{
    return _touchFrame == Time::FrameCount();
}

void FeatureUnlockAnim::ApplyLayoutPreset(const FeatureUnlockAnimLayoutPreset& layout)
{
    layout.BgBar.ApplyTo(*_bgBar);
    layout.Icon.ApplyTo(*_icon);
    layout.Title.ApplyTo(*_title);
    layout.Subtitle.ApplyTo(*_subtitle);
    _subtitle->SetActive(layout.SubtitleActive);
}

void FeatureUnlockAnim::SetInitialState(const FeatureUnlockAnimLayoutPreset& layout)
{
    ApplyLayoutPreset(layout);
    _bgCanvasGroup->SetAlpha(0);
    _bgCanvasGroup->SetBlocksRaycasts(false);
    SetScale(*_bgBar, layout.BgBar.Scale.x, 0);
    SetScale(*_title, 0, layout.Title.Scale.y);
    SetScale(*_subtitle, 0, layout.Subtitle.Scale.y);
    SetScale(*_icon, 0, 0);
    SetScale(*_glow, 1, 1);
    SetAlpha(*_glowImage, 0);
    SetAlpha(*_tapToContinueText, 0);
}

// ---- Unfolding --------------------------------------------------------------------------------------

void FeatureUnlockAnim::ShowContent(const FeatureUnlockPreset& preset)
{
    _iconImage->SetSprite(preset.FeatureIcon());
    _iconImage->Owner().SetLocalScale(preset.FeatureIconScale);
    _titleTxtLocalize->SetTerm(preset.FeatureName.Term());
    if (preset.OverrideSubtitleUnlockedTerm)
        _subtitleTxtLocalize->SetTerm(preset.SubtitleUnlockedTermOverride.Term());
    else
        _subtitleTermUnlocked.ApplyTo(_subtitleTxtLocalize->Get<AText>(), _subtitleTxtLocalize);
    FeatureUnlockPreset::ShownSignal().Dispatch(preset);
}

Tween FeatureUnlockAnim::AnimateIn(const Ref<FeatureUnlockPreset>& preset)
{
    const FeatureUnlockAnimLayoutPreset& layout = LayoutOf(*preset);
    if (preset->HideTargetUntilAnimFinished && preset->FlyInTarget)
        preset->FlyInTarget->SetLocalScale(0);

    const auto begin = [this, preset] {
        _nextAnnouncement.reset();
        Interruptions::StartCooldown(); // only now: others may have come first
        SetInitialState(LayoutOf(*preset));
        SoundModel::Play(&SoundModel::FeatureUnlocked);
        _icon->SetActive(true);
        _bgCanvasGroup->SetBlocksRaycasts(true);
        _shownPreset = preset;
        ShowContent(*preset);
    };
    Tween sequence = Tween::Sequence();
    sequence.InsertCallback(0, {this, begin})
        .Insert(0, TweenFade(*_bgCanvasGroup, 1, 0.5f))
        .Insert(0, TweenScale(*_bgBar, Along::Y, layout.BgBar.Scale.y, Frame(20)).Ease(Ease::OutBack))
        .Insert(Frame(20), TweenScale(*_icon, layout.Icon.Scale, Frame(19)).Ease(Ease::OutBack))
        .Insert(0.5f, TweenScale(*_title, Along::X, layout.Title.Scale.x, Frame(20)))
        .Insert(0.5f + Frame(5), TweenScale(*_subtitle, Along::X, layout.Subtitle.Scale.x, Frame(20)))
        .Append(TweenFade(*_tapToContinueText, 1, 0.33f))
        .Target(this);
    return sequence;
}

// ---- Folding up -------------------------------------------------------------------------------------

Tween FeatureUnlockAnim::AnimateOut(const Ref<FeatureUnlockPreset>& preset)
{
    // By then the button may be in another place, such as below a notch or in a menu.
    const auto aim = [this, preset] {
        _shownPreset = nullptr;
        Interruptions::StartCooldown();
        const glm::vec2 target =
            preset->FlyInTarget ? PositionOn(Owner(), *preset->FlyInTarget) : glm::vec2(0);
        _glow->SetAnchoredPosition(target);
        TweenAnchoredPosition(*_icon, target, Frame(20)).Ease(Ease::InCubic);
    };
    const auto revealTarget = [preset] {
        if (!preset->FlyInTarget)
            return;
        preset->FlyInTarget->SetLocalScale(0);
        TweenScale(*preset->FlyInTarget, 1, 0.3f).Ease(Ease::OutBack);
    };
    constexpr float FoldDuration = 0.15f;
    constexpr float GlowStart = 0.5f;
    Tween sequence = Tween::Sequence();
    sequence.InsertCallback(0, {this, aim})
        .Insert(0, TweenFade(*_tapToContinueText, 0, 0.1f))
        .Insert(0, TweenScale(*_title, Along::Y, 0, FoldDuration))
        .Insert(0, TweenScale(*_subtitle, Along::Y, 0, FoldDuration))
        .Insert(0, TweenScale(*_icon, 0.3f, Frame(17)))
        .Insert(Frame(5), TweenScale(*_bgBar, Along::Y, 0, FoldDuration))
        .Insert(Frame(5), TweenFade(*_bgCanvasGroup, 0, 0.35f))
        .InsertCallback(Frame(5) + 0.35f, {this, [this] { _bgCanvasGroup->SetBlocksRaycasts(false); }})
        .InsertCallback(Frame(20), {this, revealTarget})
        .InsertCallback(Frame(20) + 0.05f, {this, [this] { _icon->SetLocalScale(0); }})
        .Insert(GlowStart, TweenScale(*_glow, 1.2f, Frame(4)))
        .Insert(GlowStart, TweenFade(*_glowImage, 1, Frame(4)))
        .Insert(GlowStart + Frame(4), TweenScale(*_glow, 2, 0.3f))
        .Insert(GlowStart + Frame(4), TweenFade(*_glowImage, 0, 0.3f))
        .Callback({this, [this] { _icon->SetActive(false); }})
        .Target(this);
    return sequence;
}

// ---- Sequence actions -------------------------------------------------------------------------------

void FeatureUnlockSequenceAction::Play()
{
    TweenSequenceAction::Play();
    if (std::exchange(_isWindowEventListenerRegistered, true))
        return;
    MergerGame::WindowMgr()->OnWindowEventSignal().Add({this, &FeatureUnlockSequenceAction::OnWindowEvent});
    UpdatePausedState();
}

void FeatureUnlockSequenceAction::HandleTweenCompleted()
{
    StopListening();
    TweenSequenceAction::HandleTweenCompleted();
}

void FeatureUnlockSequenceAction::Dispose()
{
    StopListening();
    TweenSequenceAction::Dispose();
}

void FeatureUnlockSequenceAction::StopListening()
{
    if (!std::exchange(_isWindowEventListenerRegistered, false))
        return;
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        windows->OnWindowEventSignal().Remove({this, &FeatureUnlockSequenceAction::OnWindowEvent});
}

void FeatureUnlockSequenceAction::OnWindowEvent(WindowEventType type, WindowDetail*)
{
    if (type != WindowEventType::Open && type != WindowEventType::Closing)
        UpdatePausedState();
}

void FeatureUnlockSequenceAction::UpdatePausedState()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    if (!windows)
        return; // the game is quitting
    const bool isCovered = !windows->OpenedWindows().empty();
    if (isCovered && !IsPaused())
        Pause();
    else if (!isCovered && IsPaused())
        Play();
}

Routine WaitForTapSequenceAction::RoutineMethod()
{
    const Ref<FeatureUnlockAnim> banner = FeatureUnlockAnim::Instance();
    while (banner && !banner->WasTouched())
        co_await NextFrame();
}

} // namespace game
