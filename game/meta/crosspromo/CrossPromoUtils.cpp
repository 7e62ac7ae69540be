#include "game/meta/crosspromo/CrossPromoUtils.h"

#include "game/meta/crosspromo/CrossPromotionManager.h"

namespace game
{

void CrossPromoUtils::Preload(const Ref<InjectedAdCrossPromotionResourcePackage>& package, Action<> completed)
{
    if (package->IsPreloaded())
        return completed();

    const auto finishOne = [left = std::make_shared<int>(2), completed = std::move(completed)] {
        if (--*left == 0)
            completed();
    };
    const auto load = [&](const std::string& address,
                          Ref<Sprite> PredownloadedSpritesForInjectedAd::*picture) {
        AGame::Service<CrossPromotionManager>()->LoadSpriteFromURL(
            address,
            [package, picture, finishOne](const Ref<Sprite>& sprite) {
                package->PredownloadedSprites.*picture = sprite;
                finishOne();
            },
            [finishOne](const std::string&) { finishOne(); });
    };
    load(package->GameIconUrl, &PredownloadedSpritesForInjectedAd::AppIcon);
    load(package->MainGraphicUrl, &PredownloadedSpritesForInjectedAd::MainPromoGraphic);
}

} // namespace game
