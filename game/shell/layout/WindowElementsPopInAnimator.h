#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Makes the parts of a window appear one after another.
class WindowElementsPopInAnimator : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<WindowElementsPopInAnimator>& type);
    void OnShow() override;

private:
    struct PopInSettings
    {
        static void Describe(TypeBuilder<PopInSettings>& type);
        Ref<SceneObject> ElementTransform;
        bool OverrideDelay = false;
        float DelayOverride = 0; // seconds after the one before
        bool SkipIfInactive = false;
    };

    std::vector<PopInSettings> _elementsToAnimate;
    float _initialDelay = 0.2f;
    float _elementPopInDuration = 0.5f;
    float _elementPopInInterval = 0.3f;
};

} // namespace game
