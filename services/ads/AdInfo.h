#pragma once

#include <any>
#include <memory>
#include <string>

#include "framework/core/Engine.h"

namespace velk
{

// What every network can report about an ad.
class IAdInfo
{
public:
    virtual ~IAdInfo() = default;
    virtual const std::string& AdUnitIdentifier() const = 0;
    virtual const std::string& AdFormat() const = 0;
    virtual const std::string& NetworkName() const = 0;
    virtual double Revenue() const = 0; // dollars
    virtual const std::string& RevenuePrecision() const = 0;
    // All of it as text, each line followed by `divider`. Appended to `builder` if there is one.
    virtual std::string PrintInfo(const std::string& divider, std::string* builder = nullptr) const = 0;
};

// Passed from the network's thread to the main one. May be null.
using AdInfoRef = std::shared_ptr<const IAdInfo>;

// The same as a plain record.
struct AdInfo
{
    std::any OriginalInfo; // the network's own
    std::string AdUnitIdentifier;
    std::string AdFormat;
    std::string NetworkName;
    std::string CreativeIdentifier;
    double Revenue = 0;
    std::string RevenuePrecision;
};

} // namespace velk
