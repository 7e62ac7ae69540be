#include "game/shell/screen/SplashScreenService.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/LocalizedSprite.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

constexpr float ZoomScale = 1.1f;
constexpr float ZoomDuration = 10; // seconds

} // namespace

Tween StartSplashZoom(Image& image, GameModeDefinition& mode)
{
    image.SetSprite(mode.SplashScreen());
    image.Owner().SetActive(true);
    image.Owner().SetLocalScale(1);
    return TweenScale(image.Owner(), ZoomScale, ZoomDuration).Ease(Ease::OutExpo);
}

void SplashScreenService::Describe(TypeBuilder<SplashScreenService>& type)
{
    type.Base<Component>()
        .Field("image", &SplashScreenService::_image)
        .Field("title", &SplashScreenService::_title)
        .Field("canvasGroup", &SplashScreenService::_canvasGroup)
        .Field("fadeInDuration", &SplashScreenService::_fadeInDuration)
        .Field("fadeOutDuration", &SplashScreenService::_fadeOutDuration);
}

Routine SplashScreenService::FadeIn(Ref<GameModeDefinition> mode)
{
    _zoom = nullptr;
    if (!_image)
        co_return;
    _zoom = StartSplashZoom(*_image, *mode);
    Sprite* title = LocalizeSprite(mode->GameModeSkin()->TitleSprite());
    _title->Owner().SetActive(title != nullptr);
    _title->SetSprite(title);
    _title->SetNativeSize();
    _canvasGroup->SetBlocksRaycasts(true);
    _canvasGroup->SetAlpha(0);
    TweenFade(*_canvasGroup, 1, _fadeInDuration);
    co_await RealSeconds(_fadeInDuration);
}

void SplashScreenService::FadeOut(Action<> onComplete)
{
    const Action<> onFadedOut{this, [this, onComplete] {
                                  _zoom.Kill();
                                  _canvasGroup->SetBlocksRaycasts(false);
                                  onComplete();
                              }};
    TweenFade(*_canvasGroup, 0, _fadeOutDuration).OnComplete(onFadedOut);
}

} // namespace game
