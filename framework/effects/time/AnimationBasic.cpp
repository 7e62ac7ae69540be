#include "framework/effects/time/AnimationBasic.h"

#include <utility>

#include "framework/core/random/EngineRandom.h"

namespace velk
{

void AnimationBasic::Describe(TypeBuilder<AnimationBasic>& type)
{
    type.Base<Component>()
        .Field("clips", &AnimationBasic::Animations, Field::Main)
        .Field("endsAtStart", &AnimationBasic::OnComepleteAnimationDefault)
        .Field("wrap", &AnimationBasic::_WrapMode)
        .Field("autoPlay", &AnimationBasic::_AutoPlayIntex)
        .Field("index", &AnimationBasic::StartIndex)
        .Field("startTime", &AnimationBasic::_StartTimeMode)
        .Operation("PlayOnIndex", static_cast<void (AnimationBasic::*)()>(&AnimationBasic::PlayOnIndex))
        .Operation("PlayOnIndexForce", &AnimationBasic::PlayOnIndexForce)
        .Operation("StopCurrentAnimation", &AnimationBasic::StopCurrentAnimation)
        .Operation("StartAnimation", &AnimationBasic::StartAnimation)
        .Operation("EndAnimation", &AnimationBasic::EndAnimation);
}

AnimationPlayer::ClipState* AnimationBasic::Current() const
{
    return m_Animation && _playing ? m_Animation->Find(_playing->Name()) : nullptr;
}

// ---- Choosing a clip and its start -----------------------------------------------------------------------

void AnimationBasic::PlayOnIndex(int index, bool forcePlay)
{
    if (index >= 0 && size_t(index) < Animations.size() && Animations[size_t(index)])
        PlayAnimation(*Animations[size_t(index)], forcePlay);
}

void AnimationBasic::PlayAnimation(AnimationClip& clip, bool forcePlay)
{
    m_DestoryLast = false;
    if (Current() && _playing->Name() == clip.Name() && !forcePlay)
        return SetStartTime();
    Finish();
    m_setDelayAnimationClip = &clip;
}

void AnimationBasic::OnFrame()
{
    if (!m_setDelayAnimationClip)
        return;
    _playing = Clone(*m_setDelayAnimationClip);
    m_setDelayAnimationClip = nullptr;
    _playing->SetEvents({{0, "StartAnimation", {}}, {_playing->Length(), "EndAnimation", {}}});
    _playing->SetWrap(_WrapMode);
    m_Animation = &Owner().GetOrAdd<AnimationPlayer>();
    m_Animation->SetPlaysAutomatically(false);
    m_Animation->SetClip(_playing);
    m_Animation->AddClip(*_playing, _playing->Name());
    Current()->Speed = 1; // it may have been paused before
    SetStartTime();
    m_Animation->Play();
}

void AnimationBasic::SetStartTime()
{
    AnimationPlayer::ClipState* clip = Current();
    if (!clip)
        return;
    switch (_StartTimeMode)
    {
    case StartTime::RandomOnce:
        if (std::exchange(m_OnceRandomOnce, true))
            return;
        [[fallthrough]];
    case StartTime::Random:
        return clip->SetNormalizedTime(EngineRandom().Next());
    case StartTime::FromStartOnce:
        if (std::exchange(m_OnceFromStart, true))
            return;
        [[fallthrough]];
    case StartTime::FromStart:
        return clip->SetTime(0);
    }
}

void AnimationBasic::PlayOnIndexByType()
{
    switch (_AutoPlayIntex)
    {
    case AutoPlayIndex::RandomOnce:
        if (std::exchange(m_OnceRandomIndex, true))
            return;
        [[fallthrough]];
    case AutoPlayIndex::Random:
        return PlayOnIndex(random::Range(0, int(Animations.size())), false);
    case AutoPlayIndex::IndexOnce:
        if (std::exchange(m_OnceIndex, true))
            return;
        [[fallthrough]];
    case AutoPlayIndex::Index:
        return PlayOnIndex(StartIndex, false);
    case AutoPlayIndex::None:
        return;
    }
}

void AnimationBasic::ResetOnceSetttings()
{
    m_OnceIndex = m_OnceRandomIndex = m_OnceFromStart = m_OnceRandomOnce = false;
}

// ---- Pauses ----------------------------------------------------------------------------------------------

void AnimationBasic::OnEnable()
{
    ContinueCurrentAnimation();
    PlayOnIndexByType();
    SetStartTime();
}

void AnimationBasic::OnDisable()
{
    PauseCurrentAnimation();
}

void AnimationBasic::PauseCurrentAnimation()
{
    if (AnimationPlayer::ClipState* clip = Current())
    {
        clip->Speed = 0;
        m_lastNormalizeTime = clip->NormalizedTime();
    }
}

void AnimationBasic::ContinueCurrentAnimation()
{
    if (AnimationPlayer::ClipState* clip = Current())
    {
        clip->Speed = 1;
        clip->SetNormalizedTime(m_lastNormalizeTime);
        m_Animation->Play();
    }
}

// ---- The end ---------------------------------------------------------------------------------------------

void AnimationBasic::StopCurrentAnimation()
{
    AnimationPlayer::ClipState* clip = Current();
    if (!clip)
        return;
    _playing->SetWrap(WrapMode::Once); // the end of a loop would show its start
    clip->SetTime(OnComepleteAnimationDefault ? 0 : clip->Length());
    m_lastNormalizeTime = 0;
    m_DestoryLast = false;
    m_Stop = true;
}

void AnimationBasic::StartAnimation()
{
    if (m_Stop || (m_DestoryLast && _WrapMode == WrapMode::Default))
        Finish();
}

void AnimationBasic::EndAnimation()
{
    if (!Current() || (_WrapMode != WrapMode::Default && !m_Stop))
        return; // another clip on the object may call it too
    if (OnComepleteAnimationDefault && !m_Stop)
    {
        Current()->SetTime(0);
        m_Animation->Play();
        m_DestoryLast = true;
    }
    else
        Finish();
    SIGNAL_ANIMATION_COMPLETED.Dispatch(*this);
}

// The object stays as the clip left it.
void AnimationBasic::Finish()
{
    if (Current())
        m_Animation->Stop();
    _playing = nullptr;
    m_DestoryLast = m_Stop = false;
}

void AnimationBasic::OnDestroy()
{
    if (m_Animation)
        Destroy(m_Animation.Get());
}

} // namespace velk
