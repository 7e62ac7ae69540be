#include "framework/effects/time/TransformAnimatorUltimate.h"

#include <cmath>

#include <glm/geometric.hpp>

#include "engine/base/EnumNames.h"
#include "engine/base/Log.h"
#include "engine/ui/Graphic.h"
#include "framework/effects/core/PathMath.h"

namespace velk
{

// ---- Actions ----------------------------------------------------------------------------------------------

void TransformAction::Describe(TypeBuilder<TransformAction>& type)
{
    type.Field("at", &TransformAction::Event)
        .Field("of", &TransformAction::Target)
        .Field("do", &TransformAction::ActionType)
        .Field("position", &TransformAction::Position)
        .Field("rotation", &TransformAction::Rotation)
        .Field("scale", &TransformAction::Scale)
        .Field("reset", &TransformAction::AnimatorToReset)
        .Field("play", &TransformAction::AnimatorsPlay)
        .Field("stop", &TransformAction::AnimatorsStop)
        .Field("resetBelow", &TransformAction::AnimatorsToReset)
        .Field("active", &TransformAction::Active);
}

void TransformAction::ProcessAction(TransformAnimatorUltimate& animator)
{
    if (_isRunning) // two animators may restart each other
        return;
    _isRunning = true;
    Process(animator.Owner());
    _isRunning = false;
    log::Info("ProcessAction: {}", EnumName(ActionType));
}

void TransformAction::Process(SceneObject& object) const
{
    const auto forEach = [](const auto& animators, auto&& act) {
        for (const Ref<TransformAnimatorUltimate>& animator : std::vector(animators))
            if (animator)
                act(*animator);
    };
    switch (ActionType)
    {
    case ActionTypes::Position:
        return object.SetLocalPosition({Position, 0});
    case ActionTypes::Rotation:
        return object.SetRotation(glm::angleAxis(glm::radians(Rotation), glm::vec3(0, 0, 1)));
    case ActionTypes::Scale:
        return object.SetLocalScale({Scale, 0});
    case ActionTypes::Renderer:
        for (Graphic* graphic : object.GetAll<Graphic>())
            graphic->SetEnabled(Active);
        return;
    case ActionTypes::RendererWithChildrens:
        for (Graphic* graphic : object.GetAllInChildren<Graphic>())
            graphic->SetEnabled(Active);
        return;
    case ActionTypes::ResetTimer:
        return forEach(AnimatorToReset, [](auto& animator) { animator.ResetTimers(); });
    case ActionTypes::ResetAllTimersChildren:
        if (AnimatorsToReset)
            for (auto* animator : AnimatorsToReset->GetAllInChildren<TransformAnimatorUltimate>())
                animator->ResetTimers();
        return;
    case ActionTypes::Play:
        return forEach(AnimatorsPlay, [](auto& animator) { animator.Play(); });
    case ActionTypes::Stop:
        return forEach(AnimatorsStop, [](auto& animator) { animator.Stop(); });
    }
}

// ---- The animator -----------------------------------------------------------------------------------------

void TransformAnimatorUltimate::Describe(TypeBuilder<TransformAnimatorUltimate>& type)
{
    type.Base<UpdateInEditorCore>()
        .Implements<IResetTimers>()
        .Field("target", &TransformAnimatorUltimate::Target)
        .Field("time", &TransformAnimatorUltimate::GlobalTimeSettings)
        .Field("moves", &TransformAnimatorUltimate::Position)
        .Field("turns", &TransformAnimatorUltimate::Rotation)
        .Field("scales", &TransformAnimatorUltimate::Scale)
        .Field("position", &TransformAnimatorUltimate::PositionSettings)
        .Field("rotation", &TransformAnimatorUltimate::RotationSettings)
        .Field("scale", &TransformAnimatorUltimate::ScaleSettings)
        .Field("actions", &TransformAnimatorUltimate::Actions)
        .Operation("Play", &TransformAnimatorUltimate::Play)
        .Operation("Stop", &TransformAnimatorUltimate::Stop);
}

void TransformAnimatorUltimate::OnCreate()
{
    UpdateInEditorCore::OnCreate();
    if (!Target)
        Target = &Owner();
    using Targets = TransformAction::Targets;
    ListenTo(GlobalTimeSettings, {});
    ListenTo(PositionSettings.TimeSettings, Targets::Position);
    ListenTo(RotationSettings.TimeSettings, Targets::Rotation);
    ListenTo(ScaleSettings.TimeSettings, Targets::Scale);
}

void TransformAnimatorUltimate::ListenTo(TimeControler& timer, std::optional<TransformAction::Targets> only)
{
    timer.Action().Add([this, only](BasicT::ActionTypes moment) {
        if (moment == BasicT::ActionTypes::FirstTimeDelayStart)
            ProcessActions(TransformAction::Events::StartDelayFirstTime, only);
        else if (moment == BasicT::ActionTypes::ProgressStart)
            ProcessActions(TransformAction::Events::Start, only);
        else if (moment == BasicT::ActionTypes::ProgressCompleted)
            ProcessActions(TransformAction::Events::End, only);
    });
}

void TransformAnimatorUltimate::ProcessActions(TransformAction::Events event,
                                               std::optional<TransformAction::Targets> only)
{
    for (size_t i = Actions.size(); i-- > 0;)
        if (Actions[i].Event == event && IsAnimating(Actions[i].Target) &&
            (!only || Actions[i].Target == *only))
            Actions[i].ProcessAction(*this);
}

bool TransformAnimatorUltimate::IsAnimating(TransformAction::Targets target) const
{
    using Targets = TransformAction::Targets;
    return target == Targets::Position ? Position : target == Targets::Rotation ? Rotation : Scale;
}

void TransformAnimatorUltimate::OnEnable()
{
    UpdateInEditorCore::OnEnable();
    for (TimeControler* timer : {&GlobalTimeSettings, &PositionSettings.TimeSettings,
                                 &ScaleSettings.TimeSettings, &RotationSettings.TimeSettings})
        timer->OnEnable();
    ProcessActions(TransformAction::Events::Enable);
    if (GlobalTimeSettings._PlayMode == TimeControler::PlayMode::OnPlay)
        Stop();
    else
        OnUpdate();
}

void TransformAnimatorUltimate::ResetTimers()
{
    if (IsActiveAndEnabled())
        OnEnable();
}

// The timers of everything it animates. The animator's own may be among them several times.
std::vector<TimeControler*> TransformAnimatorUltimate::GetActiveTimers()
{
    std::vector<TimeControler*> timers;
    const auto add = [&](bool isOn, TransformSettings& settings) {
        if (isOn)
            timers.push_back(settings.AdvancedTiming ? &settings.TimeSettings : &GlobalTimeSettings);
    };
    add(Rotation, RotationSettings);
    add(Position, PositionSettings);
    add(Scale, ScaleSettings);
    return timers;
}

void TransformAnimatorUltimate::Play()
{
    const std::vector<TimeControler*> timers = GetActiveTimers();
    for (TimeControler* timer : timers)
        timer->Play();
    if (!timers.empty())
        ProcessActions(TransformAction::Events::OnPlay);
}

void TransformAnimatorUltimate::Stop()
{
    for (TimeControler* timer : GetActiveTimers())
        timer->Stop();
}

void TransformAnimatorUltimate::SetToDefault()
{
    if (Target)
    {
        Target->SetLocalPosition(glm::vec3(0));
        Target->SetLocalRotation(glm::quat(1, 0, 0, 0));
        Target->SetLocalScale(1);
    }
    PositionSettings.StartPosition = glm::vec2(0);
    ResetTimers();
}

void TransformAnimatorUltimate::OnUpdate()
{
    const float delta = GetDeltaTime();
    const float progress = GlobalTimeSettings.Update(delta);
    if (!Target)
        return;
    if (Rotation)
        if (const auto current = RotationSettings.Progress(progress, delta))
        {
            const glm::quat turn =
                glm::angleAxis(glm::radians(RotationSettings.AngleAt(*current)), glm::vec3(0, 0, 1));
            RotationSettings.UseLocalSpace ? Target->SetLocalRotation(turn) : Target->SetRotation(turn);
        }
    if (Scale)
        if (const auto current = ScaleSettings.Progress(progress, delta))
            Target->SetLocalScale(ScaleSettings.ScaleAt(*current, Target->LocalScale()));
    if (Position)
    {
        if (!_lastPosition)
            _lastPosition = Target->LocalPosition();
        if (const auto current = PositionSettings.Progress(progress, delta))
        {
            Move(PositionSettings.PositionAt(*current));
            if (PositionSettings._RotationByDirection)
                FaceMovementDirection();
        }
    }
}

void TransformAnimatorUltimate::Move(glm::vec2 position)
{
    using Modes = PositionSettings::MoveModes;
    const Modes mode = PositionSettings.MoveMode;
    if (mode == Modes::Off)
        return;
    const glm::vec3 current = Target->LocalPosition();
    Target->SetLocalPosition(
        {mode == Modes::Y ? current.x : position.x, mode == Modes::X ? current.y : position.y, 0});
}

void TransformAnimatorUltimate::FaceMovementDirection()
{
    const glm::vec3 position = Target->LocalPosition();
    if (glm::distance(glm::vec2(position), glm::vec2(*_lastPosition)) < PositionSettings.MinimalDistance)
        return;
    Target->SetRotation(PathMath::RotationFromVectors(*_lastPosition, position, 0));
    if (PositionSettings.FlipScaleY)
    {
        glm::vec3 scale = Target->LocalScale();
        const bool isUnflipped = (Target->Rotation().z > 0) == PositionSettings.InverseFlip;
        scale.y = isUnflipped ? std::abs(scale.y) : -std::abs(scale.y);
        Target->SetLocalScale(scale);
    }
    _lastPosition = position;
}

} // namespace velk
