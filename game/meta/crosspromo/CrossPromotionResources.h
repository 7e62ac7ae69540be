#pragma once

#include "engine/base/OrderedMap.h"
#include "engine/ui/Sprite.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/Framework.h"

namespace game
{

// What the remote values say about our other games.

// The full game behind one live event, by the prefix of the event's mode.
struct EventCrossPromotionResourcePackage
{
    static void Describe(TypeBuilder<EventCrossPromotionResourcePackage>& type);

    std::string AppName, AppPackage;
    std::string AppIconUrl, MainGraphicUrl;
    std::string VideoId, TaglineId;
    bool HasFullAndroidVersion = false;
    std::string AndroidUrl;
    bool HasFullIosVersion = false;
    std::string IosUrl;

    // The current platform is always Android.
    bool HasFullVersionForCurrentPlatform() const { return HasFullAndroidVersion; }
    const std::string& GetStoreListingForCurrentPlatform() const { return AndroidUrl; }
};

// An entry in the order of promoted games. Its own clip and tagline take precedence over those of the game.
struct CrossPromoOrderItem
{
    static void Describe(TypeBuilder<CrossPromoOrderItem>& type);

    std::string ID; // the prefix of an event's mode
    int RewardCurrencyType = 0;
    int RewardCurrencyAmount = 0;
    std::string TaglineId, VideoId;
};

// Clips and taglines by their ids.
struct CrossPromoMaterials
{
    static void Describe(TypeBuilder<CrossPromoMaterials>& type);

    OrderedMap<std::string, std::string> VideoURLs, Taglines;
};

struct PredownloadedSpritesForInjectedAd
{
    Ref<Sprite> AppIcon, MainPromoGraphic; // null: not loaded yet, or failed to load

    bool IsLoaded() const { return AppIcon && MainPromoGraphic; }
};

// A promoted game, as it is shown everywhere. Shared, because its pictures arrive later.
class InjectedAdCrossPromotionResourcePackage : public Tracked
{
public:
    static void Describe(TypeBuilder<InjectedAdCrossPromotionResourcePackage>& type);

    std::string ID, Name;
    std::string TaglineId, Tagline;
    std::string AppPackage;
    std::string GameIconUrl;
    std::string VideoId, VideoUrl;
    std::string MainGraphicUrl;
    bool HasAndroidVersion = false;
    std::string AndroidStoreUrl;
    bool HasIosVersion = false;
    std::string IosStoreUrl;
    int RewardCurrencyType = 0; // a CurrencyID
    int RewardCurrencyAmount = 0;
    PredownloadedSpritesForInjectedAd PredownloadedSprites;

    bool HasFullVersionForCurrentPlatform() const { return HasAndroidVersion; }
    const std::string& GetStoreListingForCurrentPlatform() const { return AndroidStoreUrl; }
    bool IsPreloaded() const { return PredownloadedSprites.IsLoaded(); }

    // The reward for trying the game.
    CurrencyAmount Reward() const { return {CurrencyID(RewardCurrencyType), double(RewardCurrencyAmount)}; }
    bool HasReward() const { return RewardCurrencyAmount > 0 && RewardCurrencyType != 0; }
    int GemsReward() const
    {
        return RewardCurrencyType == int(CurrencyID::Diamonds) ? RewardCurrencyAmount : 0;
    }
};

} // namespace game
