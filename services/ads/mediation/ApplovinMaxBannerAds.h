#pragma once

#include "engine/base/Color.h"
#include "engine/core/Component.h"
#include "engine/services/IAdNetwork.h"
#include "services/ads/AdFormats.h"

namespace velk
{

// The banner is loaded once and then shown and hidden. The network shows a banner by itself when it has
// loaded, so one that wasn't requested is hidden again. A failed load isn't retried.
class ApplovinMaxBannerAds : public Component, public IBannerAds
{
public:
    static void Describe(TypeBuilder<ApplovinMaxBannerAds>& type);

    const std::string& ADUnitId() const { return _unitId; }
    void Initialize(); // called by the bundle once the network has started
    void SetAutoRefresh(bool on);
    float GetBannerHeight() const; // density pixels, over the whole width of the screen

    // Returns true even if nothing has loaded yet: the banner then appears as soon as it has.
    bool ShowIfReady(BannerPosition position, BannerSize size) override;
    void Hide(BannerPosition position) override;
    bool IsLoaded(BannerPosition, BannerSize) const override { return _isLoaded; }
    void Preload(BannerPosition position, BannerSize size) override;
    void DestroyBanner() override;
    bool IsSetToVisible() const override { return _isSetToVisible; }

private:
    using Self = ApplovinMaxBannerAds;

    void SetToVisible(bool visible);
    void Load();
    void HideUnlessRequested();
    Routine HideAgain();

    void OnLoaded();
    void OnLoadFailed();

    bool _AdaptiveBanners = true;
    bool _AutoRefresh = true;
    BannerPosition _DefaultBannerPosition = BannerPosition::Bottom;
    Color _BackgroundColor{0, 0, 0, 1};

    std::string _unitId;
    AdBannerPosition _currentInternalPosition{};
    bool _initialized = false;
    bool _isLoaded = false;
    bool _isSetToVisible = false;
    bool _isLoading = false;
};

} // namespace velk
