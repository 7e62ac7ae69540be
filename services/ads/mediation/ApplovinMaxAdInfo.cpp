#include "services/ads/mediation/ApplovinMaxAdInfo.h"

#include "engine/base/NumberText.h"

namespace velk
{

std::string ApplovinMaxAdInfo::PrintInfo(const std::string& divider, std::string* builder) const
{
    const AdRecord& ad = OriginalInfo;
    std::string buffer;
    std::string& text = builder ? *builder : buffer;
    text += "AdUnitIdentifier: " + ad.AdUnitIdentifier + divider;
    text += "AdFormat: " + ad.AdFormat + divider;
    text += "NetworkName: " + ad.NetworkName + divider;
    text += "NetworkPlacement: " + ad.NetworkPlacement + divider;
    text += "CreativeIdentifier: " + ad.CreativeIdentifier + divider;
    text += "Revenue: " + ToText(ad.Revenue) + divider;
    text += "RevenuePrecision: " + ad.RevenuePrecision + divider;
    text += "DspName: " + ad.DspName + divider;
    return text;
}

} // namespace velk
