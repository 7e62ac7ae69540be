#pragma once

#include "engine/motion/Animator.h"
#include "engine/services/IVideoPlayer.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"

namespace game
{

struct AEventCrossPromoVid;

// A clip of another game. A tap leads to its page in the store.
class CrossPromoVidView : public AViewBehaviour
{
public:
    using Package = InjectedAdCrossPromotionResourcePackage;

    static void Describe(TypeBuilder<CrossPromoVidView>& type);

    // The view appears once the clip is ready to play. `triggerType` tells analytics what triggered it.
    void ShowPackage(const Ref<Package>& package, const std::string& triggerType, bool playShowUpAnim);
    void Deactivate();
    bool IsActivated() const { return _isActivated; }

    Signal<> SignalOnErrorOccurred;

    void OnCreate() override;
    void OnShow() override;
    void OnHide() override;

private:
    // Runs on the game object, because this object may be switched off meanwhile.
    static Routine PlayWhenPrepared(Ref<CrossPromoVidView> view, Ref<Package> package,
                                    std::string triggerType, bool playShowUpAnim);
    void Present(const Ref<Package>& package, const std::string& triggerType, bool playShowUpAnim);
    void SetAnimatorActive(bool active, bool playShowUpAnim);
    void OnPlayerError(const std::string& error);
    void OnClicked();
    template <class Event>
    void Report(const Package& package) const;

    Ref<AText> _tagline, _gameTitle; // null where the clip says it all
    Ref<IVideoPlayer> _player;
    Ref<Button> _button;
    Ref<Animator> _animator;             // may be null
    Ref<CanvasGroup> _canvasGroup;       // may be null
    Ref<CurrencyDisplay> _rewardDisplay; // may be null
    std::string _rewardPendingInfoTerm;

    bool _isActivated = false;
    Ref<Package> _requestedPackage; // its clip may still be loading
    Ref<Package> _resourcePackage;  // the one on the screen
    std::string _triggerType;
};

} // namespace game
