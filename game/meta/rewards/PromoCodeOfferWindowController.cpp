#include "game/meta/rewards/PromoCodeOfferWindowController.h"

#include <cctype>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/core/AGame.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/economy_ui/buying/FreeUnitOfferManager.h"
#include "game/meta/rewards/CurrencyDisplayRewardExtensions.h"
#include "game/model/events/BoxEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

Ref<CodeChestManager> Manager()
{
    return AGame::Service<CodeChestManager>();
}

} // namespace

void PromoCodeOfferWindowController::Describe(TypeBuilder<PromoCodeOfferWindowController>& type)
{
    using Self = PromoCodeOfferWindowController;
    type.Base<WindowControllerExtended>()
        .Field("close", &Self::_closeButton)
        .Field("getCode", &Self::_getTheCodeButton)
        .Field("getCodeVideo", &Self::_getTheCodeVideoButton)
        .Field("submit", &Self::_submitCodeButton)
        .Field("claim", &Self::_claimButton)
        .Field("destroy", &Self::_destroyButton)
        .Field("codeInvalid", &Self::_codeInvalidText)
        .Field("codeTaken", &Self::_codeTakenText)
        .Field("chest", &Self::_chest)
        .Field("loading", &Self::_loadingOverlay)
        .Field("reward", &Self::_reward)
        .Field("rewardDisplay", &Self::_rewardDisplay)
        .Field("rewardedDisplays", &Self::_rewardedCurrencyDisplays);
}

PromoCodeOfferWindowController::GetCodeButtonType PromoCodeOfferWindowController::ActiveGetCode()
{
    std::string text = RemoteConfigFetcher::GetValueImmediately("promo_code_button_type").StringValue();
    for (char& letter : text)
        letter = char(std::tolower(static_cast<unsigned char>(letter)));
    if (text == "video" || text == "1")
        return GetCodeButtonType::Video;
    if (text == "both" || text == "2")
        return GetCodeButtonType::Both;
    return GetCodeButtonType::Instagram;
}

bool PromoCodeOfferWindowController::CanGetCode()
{
    return ActiveGetCode() != GetCodeButtonType::Video || FreeUnitOfferManager::HasVideo();
}

void PromoCodeOfferWindowController::OnShow()
{
    using Self = PromoCodeOfferWindowController;
    WindowControllerExtended::OnShow();
    Listen(_closeButton->OnClick, &Self::OnClickedClose);
    Listen(_getTheCodeButton->OnClick, &Self::OnGetCodeClicked);
    Listen(_submitCodeButton->OnClick, &Self::OnClickedSubmit);
    Listen(_claimButton->OnClick, &Self::OnClickedClaim);
    Listen(_destroyButton->OnClick, &Self::OnDestryClicked);
    Listen(_getTheCodeVideoButton->SignalVideoWatched, &Self::OnVideoWatched);
}

void PromoCodeOfferWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    const GetCodeButtonType type = ActiveGetCode();
    _getTheCodeButton->Owner().SetActive(type != GetCodeButtonType::Video);
    _getTheCodeVideoButton->Owner().SetActive(type != GetCodeButtonType::Instagram);
    _closeButton->Owner().SetActive(true);
    _submitCodeButton->Owner().SetActive(false);
    _submitCodeButton->SetInteractable(false);
    for (const Ref<SceneObject>& object : {_codeInvalidText, _codeTakenText, _reward, _loadingOverlay})
        object->SetActive(false);
    _chest->SetActive(true);
    _rewardInstance = Manager()->InstantiateReward();
    ShowReward(*_rewardDisplay);
}

void PromoCodeOfferWindowController::HandleBackKeyPress()
{
    if (_closeButton->Owner().IsActiveSelf())
        OnClickedClose();
}

void PromoCodeOfferWindowController::ShowReward(CurrencyDisplay& display) const
{
    if (_rewardInstance->RewardType() != RewardType::Unit)
    {
        DisplayReward(display, _rewardInstance->RewardType(), _rewardInstance->Amount());
        return;
    }
    GameMode& mode = *GameMode::Current();
    const int level = RewardFactory::UnitLevelOf(mode, int(_rewardInstance->Amount()));
    display.TextField()->SetText("x1");
    display.CurrencyImage()->SetSprite(mode.GameModeSkin()->GetUnitSkinByLevel(level)->SpriteFront());
}

// ---- Buttons ------------------------------------------------------------------------------------

// The button itself opens the page with the code. A player who comes back has the code.
void PromoCodeOfferWindowController::OnGetCodeClicked()
{
    _getTheCodeVideoButton->Owner().SetActive(false);
    _submitCodeButton->Owner().SetActive(true);
    _submitCodeButton->SetInteractable(true);
}

// Paid immediately, because the phone may end the game before the player claims the reward. The visible
// effects wait until they do.
void PromoCodeOfferWindowController::OnVideoWatched()
{
    _getTheCodeVideoButton->Owner().SetActive(false);
    _getTheCodeButton->Owner().SetActive(false);
    _closeButton->Owner().SetActive(false);
    LogResult(true, false);
    Manager()->ClaimCode(_rewardInstance);
    OnClickedSubmit();
}

void PromoCodeOfferWindowController::OnClickedSubmit()
{
    _chest->SetActive(false);
    _loadingOverlay->SetActive(true);
    Manager()->CheckCode({}, _rewardInstance, {this, &PromoCodeOfferWindowController::OnSuccess},
                         {this, &PromoCodeOfferWindowController::OnFail});
}

void PromoCodeOfferWindowController::OnSuccess(Ref<IMergerReward>)
{
    _loadingOverlay->SetActive(false);
    _reward->SetActive(true);
    _closeButton->Owner().SetActive(false); // the reward has to be claimed
    for (const Ref<CurrencyDisplay>& display : _rewardedCurrencyDisplays)
        ShowReward(*display);
}

void PromoCodeOfferWindowController::OnFail(PromoCodeSubmitFailType failType)
{
    _loadingOverlay->SetActive(false);
    _chest->SetActive(true);
    _closeButton->Owner().SetActive(true);
    switch (failType)
    {
    case PromoCodeSubmitFailType::CodeAlreadyUsed:
        _codeTakenText->SetActive(true);
        break;
    case PromoCodeSubmitFailType::WrongCode:
        _codeInvalidText->SetActive(true);
        break;
    default:
        throw ArgumentError("unknown failType");
    }
}

void PromoCodeOfferWindowController::OnClickedClaim()
{
    Manager()->ClaimCode(_rewardInstance);
    CloseWindow();
}

void PromoCodeOfferWindowController::OnClickedClose()
{
    LogResult({}, true);
    CloseWindow();
}

void PromoCodeOfferWindowController::OnDestryClicked()
{
    LogResult(false, true);
    Manager()->TryDespawnCodeChest();
    CloseWindow();
}

void PromoCodeOfferWindowController::LogResult(std::optional<bool> adWatched,
                                               std::optional<bool> isCancel) const
{
    MergerGame::EventAggregator()->Trigger(
        EventCodeBoxResult(Manager() ? Manager()->OfferedDiamonds() : 0, adWatched, isCancel));
}

} // namespace game
