#include "game/economy_ui/buying/FreeUpgradeWindowController.h"

#include "engine/ui/Localize.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

constexpr int DiamondCost = 3;

} // namespace

void FreeUpgradeWindowController::Card::Describe(TypeBuilder<Card>& type)
{
    type.Field("picture", &Card::Picture)
        .Field("levelTag", &Card::LevelTag)
        .Field("name", &Card::Name)
        .Field("level", &Card::Level);
}

void FreeUpgradeWindowController::Card::Show(const AGameModeSkin& skin, int level) const
{
    const AUnitSkinDefinition& unit = *skin.GetUnitSkinByLevel(level);
    Picture->SetSprite(unit.SpriteFront());
    Name->SetText(Localization::Translate(unit.DisplayName));
    Level->SetText(std::to_string(level));
    LevelTag->SetSprite(GameModeSkinIDs::LevelTagOf(level));
}

void FreeUpgradeWindowController::Describe(TypeBuilder<FreeUpgradeWindowController>& type)
{
    using Self = FreeUpgradeWindowController;
    type.Base<WindowControllerExtended>()
        .Field("current", &Self::_current)
        .Field("next", &Self::_next)
        .Field("videoButton", &Self::_videoRewardButton)
        .Field("diamondButton", &Self::_diamondRewardButton)
        .Field("closeButton", &Self::_closeButton);
}

void FreeUpgradeWindowController::PrepareToOpenWindow(const FreeUpgradeContext& context)
{
    const Ref<AGameModeSkin> skin = context.GameMode->GameModeSkin();
    _nextLevel = context.GameMode->Economy().GetFreeUpgradeLvl(context.Level);
    _current.Show(*skin, context.Level);
    _next.Show(*skin, _nextLevel);
    _diamondRewardButton->SetDiamondCost(DiamondCost);
}

void FreeUpgradeWindowController::OnShow()
{
    WindowControllerExtendedOf<FreeUpgradeContext>::OnShow();
    Listen(_closeButton->OnClick, &FreeUpgradeWindowController::OnDeclined);
    Listen(_videoRewardButton->SignalVideoWatched, &FreeUpgradeWindowController::OnVideoWatched);
    Listen(_diamondRewardButton->SignalOnPurchaseSuccess, &FreeUpgradeWindowController::OnBoughtWithDiamonds);
}

void FreeUpgradeWindowController::OnVideoWatched()
{
    Close(true, true, 0);
}

void FreeUpgradeWindowController::OnBoughtWithDiamonds()
{
    Close(true, false, _diamondRewardButton->DiamondCost());
}

void FreeUpgradeWindowController::OnDeclined()
{
    Close(false, {}, {});
}

void FreeUpgradeWindowController::Close(bool accepted, std::optional<bool> adWatched,
                                        std::optional<int> gemsSpent)
{
    CloseWindow(FreeUpgradeResult{accepted, _nextLevel, Context.TargetSlot});
    MergerGame::EventAggregator()->Trigger(
        EventFreeUpgradeResult(adWatched, gemsSpent, _nextLevel, !accepted));
}

} // namespace game
