#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Layout.h"
#include "game/Framework.h"

namespace game
{

// An element that makes room for itself in a layout group and slides into it, and leaves again the same way.
class AnimatedLayout : public Component
{
public:
    static void Describe(TypeBuilder<AnimatedLayout>& type);

    glm::vec2 PreferredSize{0.f};
    Ref<SceneObject> AnimatedTransform; // a child: the element itself belongs to the group
    float AnimateInDuration = 0.5f;     // seconds
    float AnimateOutDuration = 0.5f;
    float SizeAnimationDelay = 0.2f; // seconds of the movement during which the size is full
    float FadeAnimationRatio = 0.7f; // of the duration
    float MoveDeltaY = 100;

    // An animation that is still running is completed first.
    void AnimateIn(Action<> onComplete = {});
    void AnimateOut(Action<> onComplete = {});

    void OnCreate() override;

private:
    void Run(const Tween& sequence, Action<> onComplete);

    Ref<CanvasGroup> _canvasGroup;
    Ref<LayoutElement> _layoutElement;
    Tween _currentSequence;
};

} // namespace game
