#pragma once

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace engine
{
template <class T>
class TypeBuilder;
}

namespace velk
{

// How a version is shown: "1.2.003".
struct VersionFormat
{
    int Depth = 3; // how many parts
    std::string Prefix;
    std::string LeadingZeros = "003"; // one digit per part: its width; only 2, 3 and 4 pad
};

struct BundleCodeFormat
{
    int PatchDigits = 3;
    int MinorDigits = 3;
};

// Major, minor, patch and build, compared in this order.
struct Version
{
    enum class Category
    {
        Major,
        Minor,
        Patch,
        Build
    };

    int Major = 0;
    int Minor = 0;
    int Patch = 0;
    int Build = 0;

    static void Describe(engine::TypeBuilder<Version>& type);

    // "1.2.3.4"; missing parts are 0, extra ones are ignored. Throws FormatError if a part isn't a number.
    static Version FromBaseString(std::string_view text);
    static Version FromCode(int64_t code); // 10020030004 is 1.2.3.4

    auto operator<=>(const Version&) const = default;
    // -1, 0 or 1. Parts after `mostSpecificCategory` don't count.
    int CompareTo(const Version& other, Category mostSpecificCategory = Category::Build) const;

    std::string GetString(int depth, std::string_view prefix, std::string_view zeros) const;
    std::string GetString(const VersionFormat& format) const;
    std::string ToBaseString() const { return GetString(4, {}, {}); }

    // 1002003 for 1.2.3 with three digits each, as stores want it. The build number isn't included.
    int GetCode(int patchDigits, int minorDigits) const;
    int GetCode(const BundleCodeFormat& format) const
    {
        return GetCode(format.PatchDigits, format.MinorDigits);
    }
};

} // namespace velk
