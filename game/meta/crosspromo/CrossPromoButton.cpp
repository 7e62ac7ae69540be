#include "game/meta/crosspromo/CrossPromoButton.h"

#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/InjectedCrossPromoContext.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

void CrossPromoButton::Describe(TypeBuilder<CrossPromoButton>& type)
{
    type.Base<SingleButtonViewBehaviour>()
        .Field("frame", &CrossPromoButton::_bgFrame)
        .Field("icon", &CrossPromoButton::_icon)
        .Field("reward", &CrossPromoButton::_rewardDisplay);
}

void CrossPromoButton::OnCreate()
{
    SingleButtonViewBehaviour::OnCreate();
    SetPackage(nullptr);
}

void CrossPromoButton::SetPackage(const Ref<InjectedAdCrossPromotionResourcePackage>& package)
{
    _currentPackage = package;
    if (package)
    {
        for (const Ref<Image>& image : {_bgFrame, _icon})
            if (image)
                image->SetSprite(package->PredownloadedSprites.AppIcon);
        if (_rewardDisplay)
            _rewardDisplay->SetCurrency(package->Reward());
    }
    Owner().SetActive(bool(package));
}

void CrossPromoButton::OnButtonClicked()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    if (_currentPackage && !windows->GetOpenedWindow(WindowID::InjectedCrossPromo))
        windows->OpenWindowOnRoot(WindowID::InjectedCrossPromo,
                                  InjectedCrossPromoContext{_currentPackage, "_button"});
}

} // namespace game
