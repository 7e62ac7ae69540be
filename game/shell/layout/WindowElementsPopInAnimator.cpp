#include "game/shell/layout/WindowElementsPopInAnimator.h"

#include "engine/motion/ObjectTweens.h"

namespace game
{

void WindowElementsPopInAnimator::PopInSettings::Describe(TypeBuilder<PopInSettings>& type)
{
    type.Field("element", &PopInSettings::ElementTransform, Field::Main)
        .Field("overrideDelay", &PopInSettings::OverrideDelay)
        .Field("delay", &PopInSettings::DelayOverride)
        .Field("skipIfInactive", &PopInSettings::SkipIfInactive);
}

void WindowElementsPopInAnimator::Describe(TypeBuilder<WindowElementsPopInAnimator>& type)
{
    using Self = WindowElementsPopInAnimator;
    type.Base<AViewBehaviour>()
        .Field("elements", &Self::_elementsToAnimate, Field::Main)
        .Field("initialDelay", &Self::_initialDelay)
        .Field("duration", &Self::_elementPopInDuration)
        .Field("interval", &Self::_elementPopInInterval);
}

void WindowElementsPopInAnimator::OnShow()
{
    AViewBehaviour::OnShow();
    float gap = _initialDelay;
    float delay = 0;
    for (const PopInSettings& settings : _elementsToAnimate)
    {
        SceneObject* element = settings.ElementTransform;
        if (!element || (settings.SkipIfInactive && !element->IsActive()))
            continue;
        // If the window is shown again during the animation, the current size isn't the full one yet.
        Tween::KillOf(element, true);
        delay += settings.OverrideDelay ? settings.DelayOverride : gap;
        const glm::vec3 fullScale = element->LocalScale();
        element->SetLocalScale(0);
        TweenScale(*element, fullScale, _elementPopInDuration).Delay(delay).Ease(Ease::OutBack);
        gap = _elementPopInInterval;
    }
}

} // namespace game
