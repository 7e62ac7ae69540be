#include "game/meta/crosspromo/CrossPromoVidView.h"

#include "engine/base/Log.h"
#include "engine/ui/Localize.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/StoreListing.h"

namespace game
{

void CrossPromoVidView::Describe(TypeBuilder<CrossPromoVidView>& type)
{
    using Self = CrossPromoVidView;
    type.Base<AViewBehaviour>()
        .Field("gameName", &Self::_gameTitle)
        .Field("tagline", &Self::_tagline)
        .Field("player", &Self::_player)
        .Field("button", &Self::_button)
        .Field("animator", &Self::_animator)
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("reward", &Self::_rewardDisplay)
        .Field("pendingTerm", &Self::_rewardPendingInfoTerm);
}

void CrossPromoVidView::OnCreate()
{
    AViewBehaviour::OnCreate();
    _player->OnError().Add({this, &CrossPromoVidView::OnPlayerError});
    _button->OnClick.Add({this, &CrossPromoVidView::OnClicked});
    Deactivate();
}

void CrossPromoVidView::OnShow()
{
    if (_resourcePackage && _player->IsPrepared())
        _player->Play();
}

void CrossPromoVidView::OnHide()
{
    if (_player)
        _player->Pause();
}

// ---- Showing ------------------------------------------------------------------------------------

void CrossPromoVidView::ShowPackage(const Ref<Package>& package, const std::string& triggerType,
                                    bool playShowUpAnim)
{
    _requestedPackage = package;
    _resourcePackage = nullptr;
    _isActivated = true;
    Owner().SetActive(true);
    SetAnimatorActive(false, false);
    MergerGame::Instance()->Start(PlayWhenPrepared(this, package, triggerType, playShowUpAnim));
}

Routine CrossPromoVidView::PlayWhenPrepared(Ref<CrossPromoVidView> view, Ref<Package> package,
                                            std::string triggerType, bool playShowUpAnim)
{
    view->_player->SetAddress(package->VideoUrl);
    view->_player->Prepare();
    while (view && view->_requestedPackage == package && !view->_player->IsPrepared())
        co_await NextFrame();
    if (view && view->_requestedPackage == package)
        view->Present(package, triggerType, playShowUpAnim);
}

void CrossPromoVidView::Present(const Ref<Package>& package, const std::string& triggerType,
                                bool playShowUpAnim)
{
    SetAnimatorActive(true, playShowUpAnim);
    _resourcePackage = package;
    _triggerType = triggerType;
    if (_gameTitle)
        _gameTitle->SetText(package->Name);
    if (_tagline)
        _tagline->SetText(Localization::Translate(package->Tagline)); // plain text stays as it is
    if (_rewardDisplay)
    {
        _rewardDisplay->Owner().SetActive(package->HasReward());
        if (package->HasReward())
            _rewardDisplay->SetCurrency(package->Reward());
    }
    _player->Play();
    Report<EventCrossPromoVidShow>(*package);
}

void CrossPromoVidView::SetAnimatorActive(bool active, bool playShowUpAnim)
{
    if (_animator)
    {
        _animator->SetBool("Active", active);
        if (active && playShowUpAnim)
            _animator->SetTrigger("ShowUp");
        else
            _animator->ResetTrigger("ShowUp");
    }
    if (_canvasGroup)
    {
        _canvasGroup->SetAlpha(active ? 1 : 0);
        _canvasGroup->SetBlocksRaycasts(active);
    }
}

void CrossPromoVidView::Deactivate()
{
    SetAnimatorActive(false, false);
    _requestedPackage = _resourcePackage = nullptr;
    _isActivated = false;
    Owner().SetActive(false);
}

void CrossPromoVidView::OnPlayerError(const std::string& error)
{
    log::Info("[CrossPromoVidView] {}", error);
    Deactivate();
    SignalOnErrorOccurred.Dispatch();
}

// ---- The way to the store -----------------------------------------------------------------------

void CrossPromoVidView::OnClicked()
{
    if (CrossPromotionManager::RefuseIfOffline(_button->Owner()))
        return;
    const Ref<Package> package = std::exchange(_resourcePackage, nullptr);
    if (!package)
        return;
    Report<EventCrossPromoVidClick>(*package);
    const Ref<CrossPromotionManager> manager = AGame::Service<CrossPromotionManager>();
    // The reward may have been paid since the clip appeared.
    if (package->HasReward() && !manager->IsGameAlreadyRewarded(package->AppPackage))
    {
        const Ref<AppDataSO> app = SaveData::AppData();
        app->FlagCrossPromoEntryAsRewardPending(package->AppPackage, "VideoCP", package->ID, package->VideoId,
                                                package->TaglineId, _triggerType, package->Reward());
        app->SetDirty(DirtyFlag::Immediate);
    }
    manager->VisitStore(package, "VideoAd",
                        "Video_CP;" + StoreListing::OwnName() + ";" + package->VideoId + ";" +
                            package->TaglineId,
                        _rewardPendingInfoTerm);
    Deactivate();
}

template <class Event>
void CrossPromoVidView::Report(const Package& package) const
{
    MergerGame::EventAggregator()->Trigger(
        Event(package.ID, package.VideoId, package.TaglineId, _triggerType, package.GemsReward()));
}

} // namespace game
