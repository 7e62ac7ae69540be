#pragma once

#include <string>

#include "engine/base/Color.h"
#include "engine/core/Signal.h"

namespace engine
{

enum class AdFormat
{
    AppOpen,
    Interstitial,
    RewardedInterstitial,
    RewardedVideo
};

enum class AdBannerPosition
{
    TopCenter,
    BottomCenter
};

// What the network reports about one ad.
struct AdRecord
{
    std::string AdUnitIdentifier;
    std::string AdFormat;
    std::string NetworkName;
    std::string NetworkPlacement;
    std::string CreativeIdentifier;
    double Revenue = 0; // dollars
    std::string RevenuePrecision;
    std::string DspName;
};

struct AdReward
{
    std::string Label;
    int Amount = 0;
};

// The ad-mediation network: full-screen ads of four formats and one banner. Each signal may have several
// listeners; its first argument is always the ad unit.
//
// Every `Load` must be answered, or no more ads of its format come until the next start. Every `Displayed`
// must be followed by `Hidden`, or none come at all, and the game stays silent and waits. If the network
// forgets `Hidden`, for instance when the player returns by the app's icon, report it at the first touch that
// reaches the game.
class IAdNetwork
{
public:
    struct FullScreenSignals
    {
        Signal<std::string> Loaded;
        Signal<std::string, std::string> LoadFailed; // unit, error
        Signal<std::string> Displayed;
        Signal<std::string, std::string, AdRecord> DisplayFailed; // unit, error, ad
        Signal<std::string, AdRecord> Clicked;
        Signal<std::string> Hidden;
        Signal<std::string, AdRecord> RevenuePaid;
        Signal<std::string, AdReward, AdRecord> RewardReceived;
    };
    struct BannerSignals
    {
        Signal<std::string> Loaded;
        Signal<std::string, std::string> LoadFailed;
        Signal<std::string, AdRecord> Clicked;
        Signal<std::string, AdRecord> RevenuePaid;
        Signal<std::string> Expanded;
        Signal<std::string> Collapsed;
    };

    virtual ~IAdNetwork() = default;

    // An empty user id is not passed on. `OnStarted` follows in a later frame.
    virtual void Start(const std::string& key, const std::string& userId) = 0;
    virtual void SetConsent(bool given) = 0;
    virtual void SetMuted(bool muted) = 0;
    virtual bool IsMuted() const = 0;

    virtual void Load(AdFormat format, const std::string& unit) = 0;
    virtual bool IsReady(AdFormat format, const std::string& unit) = 0;
    virtual void Show(AdFormat format, const std::string& unit) = 0;

    // A loaded banner shows itself unless it is hidden.
    virtual void CreateBanner(const std::string& unit, AdBannerPosition position) = 0;
    virtual void MoveBanner(const std::string& unit, AdBannerPosition position) = 0;
    virtual void LoadBanner(const std::string& unit) = 0;
    virtual void ShowBanner(const std::string& unit) = 0;
    virtual void HideBanner(const std::string& unit) = 0;
    virtual void DestroyBanner(const std::string& unit) = 0;
    virtual void SetBannerAutoRefresh(const std::string& unit, bool on) = 0;
    virtual void SetBannerBackground(const std::string& unit, const Color& color) = 0;
    virtual void SetBannerParameter(const std::string& unit, const std::string& name,
                                    const std::string& value) = 0;
    virtual float AdaptiveBannerHeight(float width) = 0; // -1: for the whole screen's width

    // Asks the player again, even if they have answered before. The error is empty on success.
    virtual void ShowConsentFlow(Action<std::string> done) = 0;
    virtual void SetCreativeDebuggerEnabled(bool enabled) = 0;
    virtual void ShowMediationDebugger() = 0;
    virtual void ShowCreativeDebugger() = 0;

    FullScreenSignals& On(AdFormat format) { return _fullScreen[size_t(format)]; }
    BannerSignals OnBanner;
    Signal<> OnStarted;

private:
    FullScreenSignals _fullScreen[4];
};

} // namespace engine
