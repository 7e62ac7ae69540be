#include "framework/data/currency/LargeCurrencyFormatter.h"

#include <cmath>
#include <iterator>

#include "framework/core/helpers/FormatHelper.h"
#include "framework/core/helpers/MathHelper.h"

namespace velk::LargeCurrencyFormatter
{
namespace
{

constexpr double ToolsBase = 1000;
constexpr const char* ShortNotation[] = {"", "K", "M", "B", "T"};

std::string GetGenericNotation(int index)
{
    constexpr int Letters = 26;
    return {static_cast<char>('A' + index / Letters), static_cast<char>('A' + index % Letters)};
}

std::string SuffixOf(int divisions)
{
    constexpr int ShortSuffixCount = std::size(ShortNotation);
    return divisions < ShortSuffixCount ? ShortNotation[divisions]
                                        : GetGenericNotation(divisions - ShortSuffixCount);
}

// The value of one step in the last digit shown.
double StepOf(double num)
{
    double step = 1;
    while (std::isfinite(num) && num / step >= AbbreviationThreshold)
        step *= 1000;
    return step;
}

// A price of 600 x 1000^8 may be computed as slightly more, which must not become 601.
double Round(double num, double (*toWhole)(double))
{
    constexpr double RoundingTolerance = 1e-12; // relative to the number
    const double step = StepOf(num);
    const double steps = num / step, nearest = std::nearbyint(steps);
    return (std::abs(steps - nearest) <= steps * RoundingTolerance ? nearest : toWhole(steps)) * step;
}

} // namespace

double RoundDown(double num)
{
    return Round(num, std::floor);
}

double RoundUp(double num)
{
    return Round(num, std::ceil);
}

std::string Convert(double num, double threshold)
{
    // Dividing would never bring infinity below the threshold, nor any number below a threshold of 0.
    const bool isDivided = num >= threshold && threshold > 0 && std::isfinite(num);
    int divisions = 0;
    if (isDivided)
    {
        do
        {
            num /= 1000;
            ++divisions;
        } while (std::nearbyint(num) >= threshold);
    }

    const double rounded = std::nearbyint(num);
    const bool hasDecimal = divisions > 0 && MathHelper::CountDigits(rounded) < 2;
    const double value = hasDecimal ? std::nearbyint(num * 10) / 10 : rounded;
    return FormatHelper::FormatLargeNumber(value, hasDecimal ? 1 : 0) + SuffixOf(divisions);
}

std::string ConvertTools(double num)
{
    return Convert(num, ToolsBase);
}

} // namespace velk::LargeCurrencyFormatter
