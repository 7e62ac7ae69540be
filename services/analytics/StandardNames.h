#pragma once

// Names that every hosted analytics service understands.
namespace velk::analytics
{

constexpr const char* EventLevelUp = "level_up";
constexpr const char* EventAdImpression = "ad_impression";

constexpr const char* ParameterLevel = "level";
constexpr const char* ParameterValue = "value";
constexpr const char* ParameterCurrency = "currency";
constexpr const char* ParameterAdPlatform = "ad_platform";
constexpr const char* ParameterAdSource = "ad_source";
constexpr const char* ParameterAdUnitName = "ad_unit_name";
constexpr const char* ParameterAdFormat = "ad_format";

} // namespace velk::analytics
