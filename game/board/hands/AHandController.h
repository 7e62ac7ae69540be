#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

class GameModeSpriteID;
class GameModeSpriteSwitcher;
class IHandTargetingListener;

// Where a hand points: a place in the world, and the object there.
struct HandTarget
{
    HandTarget(glm::vec3 position, SceneObject* object) : Position(position), Object(object) {}
    HandTarget(SceneObject& object); // its middle, whatever its pivot
    // Points at the lower edge, so that the hand hangs below the button's text. Where the ad banner would
    // hide the hand, it comes from above.
    static HandTarget OnButton(SceneObject& button);

    glm::vec3 Position;
    Ref<SceneObject> Object; // may be null
    bool IsFromAbove = false;
};

// A hand that shows a tap or a drag: it fades in, slides onto the point, presses, moves, releases and fades
// out. It plays one sequence at a time.
class AHandController : public Component
{
public:
    static void Describe(TypeBuilder<AHandController>& type);

    // `loops` is how often the whole sequence plays; -1 repeats it until it is cancelled. Returns false while
    // another sequence plays, unless forced.
    bool ShowTapGuide(HandTarget target, int loops = -1, Action<> onFinished = {}, bool force = false,
                      float delay = 0);
    bool ShowDragGuide(HandTarget from, HandTarget to, int loops = -1, Action<> onFinished = {},
                       bool force = false);
    // The same, whatever is playing.
    virtual void ExecuteTapGuide(HandTarget target, int loops, Action<> onFinished, float delay = 0);
    virtual void ExecuteDragGuide(HandTarget from, HandTarget to, int loops, Action<> onFinished);

    virtual void CancelRunningSequence();
    virtual void FadeOutImmediately();
    bool IsRunning() const { return _runningSequence.IsActive(); }
    bool IsCurrentlyVisible() const { return _isCurrentlyVisible; }

    float SpeedMultiplier = 1;

    void OnCreate() override;

protected:
    // ---- Parts of the gestures --------------------------------------------------------------------
    virtual void SetInitialState(glm::vec3 position);
    void MirrorAtScreenEdge(const HandTarget& target); // so that all of the hand is on the screen
    Tween FadeIn();
    virtual Tween MoveToStartPos();
    virtual Tween MoveToPos(glm::vec3 position);
    virtual Tween PressTouchCircle(Ref<SceneObject> target);
    Tween TouchStartPos(Ref<SceneObject> target);
    virtual Tween ReleaseTouchCircle();
    virtual Tween SingleTap(Ref<SceneObject> target);
    virtual Tween MoveToTargetPos(glm::vec3 position);
    Tween FadeOut();

    void ShowPressed(bool pressed);
    // Screen and windows lie at different depths; the hand keeps its own.
    glm::vec3 AtOwnDepth(glm::vec3 position) const;
    float ScaleDuration(float seconds) const { return seconds / SpeedMultiplier; }

    // A new sequence that notifies its targets when it begins.
    Tween BeginSequence(std::vector<Ref<SceneObject>> targets);
    void Run(const Tween& sequence, int loops, Action<> onFinished);

    float DurationHoldTargetPos = 0.283f; // seconds, like all of these
    float DurationHoldReleasedPos = 0.733f;
    Ref<Image> TouchCircleImage;
    bool _isCurrentlyVisible = false;

private:
    void ReleaseTargets();

    Ref<SceneObject> _handOffset;
    Ref<Image> _handImage, _shadowImage;
    Ref<GameModeSpriteSwitcher> _handSpriteSwitcher;
    Ref<GameModeSpriteID> _handSpriteInitial, _handSpriteTouch;
    float _durationFadeIn = 0.383f;
    float _durationMoveToStartPos = 0.45f;
    float _durationTouchStartPos = 0.27f;
    float _durationMoveToTargetPos = 0.64f;
    float _durationReleaseTouchCircle = 0.117f;
    float _durationFadeOut = 0.367f;
    glm::vec2 _initialOffset{75, 75};

    Tween _runningSequence;
    std::vector<Ref<IHandTargetingListener>> _targets; // notified of the hand
};

} // namespace game
