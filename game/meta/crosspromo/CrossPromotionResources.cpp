#include "game/meta/crosspromo/CrossPromotionResources.h"

namespace game
{

void EventCrossPromotionResourcePackage::Describe(TypeBuilder<EventCrossPromotionResourcePackage>& type)
{
    using Self = EventCrossPromotionResourcePackage;
    type.Field("AppName", &Self::AppName)
        .Field("AppPackage", &Self::AppPackage)
        .Field("AppIconUrl", &Self::AppIconUrl)
        .Field("MainGraphicUrl", &Self::MainGraphicUrl)
        .Field("VideoId", &Self::VideoId)
        .Field("TaglineId", &Self::TaglineId)
        .Field("HasFullAndroidVersion", &Self::HasFullAndroidVersion)
        .Field("AndroidUrl", &Self::AndroidUrl)
        .Field("HasFullIosVersion", &Self::HasFullIosVersion)
        .Field("IosUrl", &Self::IosUrl);
}

void CrossPromoOrderItem::Describe(TypeBuilder<CrossPromoOrderItem>& type)
{
    using Self = CrossPromoOrderItem;
    type.Field("ID", &Self::ID)
        .Field("RewardCurrencyType", &Self::RewardCurrencyType)
        .Field("RewardCurrencyAmount", &Self::RewardCurrencyAmount)
        .Field("TaglineId", &Self::TaglineId)
        .Field("VideoId", &Self::VideoId);
}

void CrossPromoMaterials::Describe(TypeBuilder<CrossPromoMaterials>& type)
{
    type.Field("video_urls", &CrossPromoMaterials::VideoURLs)
        .Field("taglines", &CrossPromoMaterials::Taglines);
}

void InjectedAdCrossPromotionResourcePackage::Describe(
    TypeBuilder<InjectedAdCrossPromotionResourcePackage>& type)
{
    using Self = InjectedAdCrossPromotionResourcePackage;
    type.Field("ID", &Self::ID)
        .Field("Name", &Self::Name)
        .Field("TaglineId", &Self::TaglineId)
        .Field("Tagline", &Self::Tagline)
        .Field("AppPackage", &Self::AppPackage)
        .Field("GameIconUrl", &Self::GameIconUrl)
        .Field("VideoId", &Self::VideoId)
        .Field("VideoUrl", &Self::VideoUrl)
        .Field("MainGraphicUrl", &Self::MainGraphicUrl)
        .Field("HasAndroidVersion", &Self::HasAndroidVersion)
        .Field("AndroidStoreUrl", &Self::AndroidStoreUrl)
        .Field("HasIosVersion", &Self::HasIosVersion)
        .Field("IosStoreUrl", &Self::IosStoreUrl)
        .Field("RewardCurrencyType", &Self::RewardCurrencyType)
        .Field("RewardCurrencyAmount", &Self::RewardCurrencyAmount);
}

} // namespace game
