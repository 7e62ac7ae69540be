#pragma once

#include "engine/base/OrderedMap.h"
#include "engine/ui/Sprite.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/Framework.h"

namespace game
{

// What remote values tell about our other games.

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

    // On what the game is made for.
    bool HasFullVersionForCurrentPlatform() const { return HasFullAndroidVersion; }
    const std::string& GetStoreListingForCurrentPlatform() const { return AndroidUrl; }
};

// One game of the order in which they are promoted. Its own clip and tagline go before those of the game.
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
    Ref<Sprite> AppIcon, MainPromoGraphic; // none: not there yet, or it couldn't be loaded

    bool IsLoaded() const { return AppIcon && MainPromoGraphic; }
};

// One promoted game, as every place shows it. Shared: its pictures arrive later.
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

    // For trying the game.
    CurrencyAmount Reward() const { return {CurrencyID(RewardCurrencyType), double(RewardCurrencyAmount)}; }
    bool HasReward() const { return RewardCurrencyAmount > 0 && RewardCurrencyType != 0; }
    int GemsReward() const
    {
        return RewardCurrencyType == int(CurrencyID::Diamonds) ? RewardCurrencyAmount : 0;
    }
};

} // namespace game
