#include "framework/core/versions/Version.h"

#include <algorithm>
#include <charconv>

#include "engine/base/Errors.h"
#include "engine/core/Type.h"

namespace velk
{
namespace
{

constexpr int64_t MajorMult = 10'000'000'000;
constexpr int64_t MinorMult = 10'000'000;
constexpr int64_t PatchMult = 10'000;
constexpr int PartCount = 4;

std::string Padded(int part, char width)
{
    auto text = std::to_string(part);
    const bool isPadded = width >= '2' && width <= '4' && part >= 0;
    const size_t size = isPadded ? static_cast<size_t>(width - '0') : 0;
    return size > text.size() ? std::string(size - text.size(), '0') + text : text;
}

int ParsePart(std::string_view text)
{
    int part = 0;
    const char* const textEnd = text.data() + text.size();
    const auto [end, error] = std::from_chars(text.data(), textEnd, part);
    if (error != std::errc() || end != textEnd)
        throw FormatError("Input string was not in a correct format.");
    return part;
}

int PowerOfTen(int exponent)
{
    int power = 1;
    while (exponent-- > 0)
        power *= 10;
    return power;
}

} // namespace

void Version::Describe(TypeBuilder<Version>& type)
{
    type.Field("Maj", &Version::Major)
        .Field("Min", &Version::Minor)
        .Field("P", &Version::Patch)
        .Field("B", &Version::Build);
}

Version Version::FromBaseString(std::string_view text)
{
    Version version;
    for (int* part : {&version.Major, &version.Minor, &version.Patch, &version.Build})
    {
        const auto end = text.find('.');
        *part = ParsePart(text.substr(0, end));
        if (end == text.npos)
            break;
        text.remove_prefix(end + 1);
    }
    return version;
}

Version Version::FromCode(int64_t code)
{
    return {static_cast<int>(code / MajorMult), static_cast<int>(code % MajorMult / MinorMult),
            static_cast<int>(code % MinorMult / PatchMult), static_cast<int>(code % PatchMult)};
}

int Version::CompareTo(const Version& other, Category mostSpecificCategory) const
{
    const int parts[] = {Major, Minor, Patch, Build};
    const int otherParts[] = {other.Major, other.Minor, other.Patch, other.Build};
    for (int i = 0; i <= static_cast<int>(mostSpecificCategory); ++i)
    {
        if (parts[i] != otherParts[i])
            return parts[i] < otherParts[i] ? -1 : 1;
    }
    return 0;
}

std::string Version::GetString(int depth, std::string_view prefix, std::string_view zeros) const
{
    const int parts[] = {Major, Minor, Patch, Build};
    std::string text(prefix);
    for (int i = 0; i < std::min(depth, PartCount); ++i)
    {
        const auto index = static_cast<size_t>(i);
        if (i > 0)
            text += '.';
        text += Padded(parts[i], index < zeros.size() ? zeros[index] : '0');
    }
    return text;
}

std::string Version::GetString(const VersionFormat& format) const
{
    return GetString(format.Depth, format.Prefix, format.LeadingZeros);
}

int Version::GetCode(int patchDigits, int minorDigits) const
{
    constexpr int MaxDigits = 3;
    const int minorFactor = PowerOfTen(std::clamp(patchDigits, 0, MaxDigits));
    const int majorFactor = minorFactor * PowerOfTen(std::clamp(minorDigits, 0, MaxDigits));
    // Unsigned: a major beyond 2147 wraps around.
    return static_cast<int>(static_cast<unsigned>(Major) * static_cast<unsigned>(majorFactor) +
                            static_cast<unsigned>(Minor) * static_cast<unsigned>(minorFactor) +
                            static_cast<unsigned>(Patch));
}

} // namespace velk
