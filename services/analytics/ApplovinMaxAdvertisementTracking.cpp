#include "services/analytics/ApplovinMaxAdvertisementTracking.h"

#include "engine/services/Device.h"
#include "framework/core/AGame.h"
#include "services/analytics/IAnalytics.h"
#include "services/analytics/StandardNames.h"

namespace velk
{
namespace
{

constexpr const char* EventAdClick = "ad_click";

constexpr AdFormat TrackedFormats[] = {AdFormat::Interstitial, AdFormat::RewardedInterstitial,
                                       AdFormat::RewardedVideo};

void Report(const char* event, const std::string& unit, const AdRecord& ad)
{
    if (Ref<IAnalytics> analytics = AGame::Service<IAnalytics>())
        analytics->LogEvent(event, {AnalyticsParameter{analytics::ParameterAdPlatform, "applovinMax"},
                                    AnalyticsParameter{analytics::ParameterAdSource, ad.NetworkName},
                                    AnalyticsParameter{analytics::ParameterAdUnitName, unit},
                                    AnalyticsParameter{analytics::ParameterAdFormat, ad.AdFormat},
                                    AnalyticsParameter{analytics::ParameterCurrency, "USD"},
                                    AnalyticsParameter{analytics::ParameterValue, ad.Revenue}});
}

} // namespace

void ApplovinMaxAdvertisementTracking::OnCreate()
{
    Component::OnCreate();
    IAdNetwork& network = Device<IAdNetwork>();
    for (AdFormat format : TrackedFormats)
    {
        network.On(format).RevenuePaid.Add({this, &ApplovinMaxAdvertisementTracking::OnRevenuePaid});
        network.On(format).Clicked.Add({this, &ApplovinMaxAdvertisementTracking::OnClicked});
    }
    network.OnBanner.RevenuePaid.Add({this, &ApplovinMaxAdvertisementTracking::OnRevenuePaid});
    network.OnBanner.Clicked.Add({this, &ApplovinMaxAdvertisementTracking::OnClicked});
}

void ApplovinMaxAdvertisementTracking::OnRevenuePaid(const std::string& unit, const AdRecord& ad)
{
    Report(analytics::EventAdImpression, unit, ad);
}

void ApplovinMaxAdvertisementTracking::OnClicked(const std::string& unit, const AdRecord& ad)
{
    Report(EventAdClick, unit, ad);
}

} // namespace velk
