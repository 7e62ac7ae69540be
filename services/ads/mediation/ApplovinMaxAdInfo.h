#pragma once

#include "engine/services/IAdNetwork.h"
#include "services/ads/AdInfo.h"

namespace velk
{

class ApplovinMaxAdInfo : public IAdInfo
{
public:
    explicit ApplovinMaxAdInfo(AdRecord info) : OriginalInfo(std::move(info)) {}

    const std::string& AdUnitIdentifier() const override { return OriginalInfo.AdUnitIdentifier; }
    const std::string& AdFormat() const override { return OriginalInfo.AdFormat; }
    const std::string& NetworkName() const override { return OriginalInfo.NetworkName; }
    double Revenue() const override { return OriginalInfo.Revenue; }
    const std::string& RevenuePrecision() const override { return OriginalInfo.RevenuePrecision; }
    const std::string& CreativeIdentifier() const { return OriginalInfo.CreativeIdentifier; }
    std::string PrintInfo(const std::string& divider, std::string* builder = nullptr) const override;

    const AdRecord OriginalInfo;
};

} // namespace velk
