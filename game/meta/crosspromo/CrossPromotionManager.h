#pragma once

#include <optional>

#include "framework/core/AServiceManager.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"
#include "game/shell/windows/ICrossPromotion.h"

namespace game
{

// Decides which of our other games may be shown now, and rewards players who try one. The list comes with the
// remote values. The pictures of the next game to show are fetched in advance.
//
// A reward is promised when the player leaves for the store, and paid once, when the game is found on the
// phone. The promise is saved, so this may happen much later.
class CrossPromotionManager : public AServiceManager<CrossPromotionManager>, public ICrossPromotion
{
public:
    using Package = InjectedAdCrossPromotionResourcePackage;

    static void Describe(TypeBuilder<CrossPromotionManager>& type);

    // ---- The games ------------------------------------------------------------------------------
    const std::vector<Ref<Package>>& CrossPromotionResourcePackages() const { return _packages; }
    bool HasPackageList() const { return _isPackageListFetched; }
    Ref<Package> GetCrossPromotionPackage(const std::string& appPackage) const;
    // The full game of an event, by the prefix of its mode. Null if there is none.
    const EventCrossPromotionResourcePackage*
    GetStoreListingResourcePackage(const std::string& modePrefix) const;

    // The same, but null if the player already has the game.
    const EventCrossPromotionResourcePackage* GetFullGameToOffer(const std::string& modePrefix) const;

    bool IsGameAlreadyRewarded(const std::string& appPackage) const;
    std::optional<bool> IsGameAlreadyDownloaded(const std::string& appPackage) const; // empty: unknown
    bool IsRewardAlreadyPending(const std::string& appPackage) const;
    bool IsPackageUnderCooldown(const std::string& appPackage) const;
    bool IsPackageViable(const Package& package) const;
    Ref<Package> GetFirstAvailableCrossPromotionPackage() const;

    // ---- The next one to show as an ad ----------------------------------------------------------
    bool IsPreloadedCrossPromoReady() const { return bool(_preselected); }
    const Ref<Package>& GetPreloadedCrossPromotionPackage() const { return _preselected; }
    // Takes the prepared game if it may still be shown, otherwise the first that may. Null if there is
    // nothing to show.
    Ref<Package> GetCrossPromotionResourcePackage();
    void StartScreenshotsPreload(Action<> completed = {});
    static Signal<>& SignalOnPreloadReady();
    bool ShouldInjectedAdUseCountdown() const { return _shouldInjectedAdUseCountdown; }

    void LoadSpriteFromURL(const std::string& address, Action<Ref<Sprite>> result, Action<std::string> error);

    // ---- Rewards --------------------------------------------------------------------------------
    // For buttons that lead to the store. A game is no longer shown once its reward is promised, so the offer
    // would be lost if the store can't be reached. Returns false with a connection.
    static bool RefuseIfOffline(const SceneObject& button);
    // Opens the game's page in the store, see `StoreListing::OpenPage`. If a reward is pending, it is settled
    // a second after the player returns. `pendingTerm` is the message that the game must be installed first.
    void VisitStore(const Ref<Package>& package, const std::string& medium, const std::string& source,
                    const std::string& pendingTerm);
    // Opens the window that pays the promised reward when it closes, unless another window is open.
    void GrantPromisedReward(const Ref<Package>& package);
    bool TryGrantNextPendingReward();

    // ---- Insufficient funds ----------------------------------------------------------------------
    void TryShowInsufficientFundsPopupCrossPromotion() override;
    void SetNextPopupTime();

    void OnCreate() override;
    void OnStart() override;
    void OnEnable() override;
    void OnDisable() override;
    void RegisterAsService() override;
    void UnregisterService() override;

private:
    void ApplyEventListings(const RemoteConfigValue& value);
    void ApplyOrder(const RemoteConfigValue& value);
    void ApplyFinishedList(const RemoteConfigValue& value);
    Ref<Package> BuildPackage(const CrossPromoOrderItem& item,
                              const EventCrossPromotionResourcePackage& game) const;
    void SetPackages(std::vector<Ref<Package>> packages);

    void OnApplicationPause(bool paused);
    void Settle(const Ref<Package>& package, const std::string& pendingTerm);
    Ref<Package> GetPromisedPackage(const std::string& appPackage) const;
    void PayPromisedReward(const std::string& appPackage);

    int _crossPromoAdCooldown = 86400; // seconds until a game may come back as an ad
    float _intervalSeconds = 420;      // between two pop-ups for a player short of money
    double _nextPopupTime = 0;         // unscaled
    bool _shouldInjectedAdUseCountdown = false;

    bool _isPackageListFetched = false;
    OrderedMap<std::string, EventCrossPromotionResourcePackage> _eventListings; // by the mode's prefix
    CrossPromoMaterials _materials;
    std::vector<Ref<Package>> _packages; // in the order in which they are promoted
    Ref<Package> _preselected;
};

} // namespace game
