#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "framework/core/AServiceManager.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

// Covers the change to another game mode with that mode's picture, which slowly grows.
class SplashScreenService : public AService<SplashScreenService>
{
public:
    static void Describe(TypeBuilder<SplashScreenService>& type);

    Routine FadeIn(Ref<GameModeDefinition> mode);
    void FadeOut(Action<> onComplete);

private:
    Ref<Image> _image;
    Ref<Image> _title; // on top of the image
    Ref<CanvasGroup> _canvasGroup;
    float _fadeInDuration = 0.25f; // seconds
    float _fadeOutDuration = 0.5f;
    Tween _zoom;
};

// Starts the slow zoom of a splash picture, also used if there is no service.
Tween StartSplashZoom(Image& image, GameModeDefinition& mode);

} // namespace game
