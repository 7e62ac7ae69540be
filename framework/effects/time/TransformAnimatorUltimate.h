#pragma once

#include "framework/effects/time/TimeAnimatorEngine.h"
#include "framework/effects/time/TransformSettings.h"

namespace velk
{

class TransformAnimatorUltimate;

// What an animator does at a certain moment: sets a value, hides something, plays other animators.
struct TransformAction
{
    static void Describe(TypeBuilder<TransformAction>& type);

    enum class Events
    {
        Enable,
        StartDelayFirstTime,
        Start, // of a loop
        End,   // of the last loop
        OnPlay
    };
    enum class Targets
    {
        Position,
        Rotation,
        Scale
    };
    enum class ActionTypes
    {
        Position,
        Rotation,
        Scale,
        Renderer,
        RendererWithChildrens,
        ResetTimer,
        ResetAllTimersChildren,
        Play,
        Stop
    };

    Events Event = Events::Enable;
    Targets Target = Targets::Position; // the action runs only if the animator animates this
    ActionTypes ActionType = ActionTypes::ResetTimer;
    glm::vec2 Position{0};
    float Rotation = 0; // degrees
    glm::vec2 Scale{0};
    std::vector<Ref<TransformAnimatorUltimate>> AnimatorToReset, AnimatorsPlay, AnimatorsStop;
    Ref<SceneObject> AnimatorsToReset; // all on it and below
    bool Active = true;                // for the two actions that switch renderers

    void ProcessAction(TransformAnimatorUltimate& animator);

private:
    void Process(SceneObject& object) const;
    bool _isRunning = false;
};

// Moves, turns and scales an object along simple shapes, each driven by a progress value instead of a tween.
class TransformAnimatorUltimate : public UpdateInEditorCore, public IResetTimers
{
public:
    static void Describe(TypeBuilder<TransformAnimatorUltimate>& type);

    Ref<SceneObject> Target; // if null, its own object
    TimeControler GlobalTimeSettings;
    bool Position = false, Rotation = false, Scale = false; // what it animates
    velk::PositionSettings PositionSettings;
    velk::RotationSettings RotationSettings;
    velk::ScaleSettings ScaleSettings;
    std::vector<TransformAction> Actions; // actions at the same moment run from last to first

    void Play();
    void Stop(); // jumps to the end of the movement
    void SetToDefault();
    void ResetScaleTime() { ScaleSettings.TimeSettings.Reset(false, false); }
    void ResetTimers() override; // as if it were enabled again
    bool isActiveAndEnabled() const override { return IsActiveAndEnabled(); }

    void OnCreate() override;
    void OnEnable() override;
    void OnUpdate() override;

private:
    bool IsAnimating(TransformAction::Targets target) const;
    std::vector<TimeControler*> GetActiveTimers();
    void ListenTo(TimeControler& timer, std::optional<TransformAction::Targets> only);
    void ProcessActions(TransformAction::Events event, std::optional<TransformAction::Targets> only = {});
    void Move(glm::vec2 position);
    void FaceMovementDirection();

    std::optional<glm::vec3> _lastPosition; // where it last turned
};

} // namespace velk
