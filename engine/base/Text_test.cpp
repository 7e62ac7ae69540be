#include <cmath>
#include <limits>

#include <gtest/gtest.h>

#include "engine/base/Errors.h"
#include "engine/base/FormatText.h"
#include "engine/base/NumberText.h"
#include "engine/base/Unicode.h"
#include "engine/base/Utf8.h"

namespace engine
{
namespace
{

TEST(Utf8Test, ConvertsBothWaysAndCountsUtf16Units)
{
    const std::string text = "aß€🚚";

    EXPECT_EQ(utf8::ToUtf16(text), u"aß€🚚");
    EXPECT_EQ(utf8::FromUtf16(u"aß€🚚"), text);
    EXPECT_EQ(utf8::CountUtf16(text), 5u);

    for (const char* broken : {"\xff", "\xc0\x80", "\xed\xa0\x80", "\xf4\x90\x80\x80", "\xe2\x82", "a\x80"})
    {
        EXPECT_FALSE(utf8::IsValid(broken));
        EXPECT_TRUE(utf8::IsValid(utf8::FromUtf16(utf8::ToUtf16(broken))));
    }
    EXPECT_EQ(utf8::FromUtf16(std::u16string{0xD83D}), "\uFFFD");
}

TEST(UnicodeTest, CharacterClassesAndCaseWorkInAllScripts)
{
    EXPECT_TRUE(unicode::IsLetter(U'ñ') && unicode::IsLetter(U'Ж') && unicode::IsLetter(U'車'));
    EXPECT_FALSE(unicode::IsLetter(U'5') || unicode::IsLetter(U'_') || unicode::IsLetter(U'🚚'));
    EXPECT_TRUE(unicode::IsDigit(U'٣') && unicode::IsNumber(U'½') && !unicode::IsDigit(U'½'));
    EXPECT_EQ(unicode::ToUpper("straße élan жук ǆ ā"), "STRAßE ÉLAN ЖУК Ǆ Ā");
    EXPECT_EQ(unicode::ToLower("ÉLAN ЖУК ΣΑ Ā"), "élan жук σα ā");
    EXPECT_EQ(unicode::Trim(" \t\u00A0a b\u3000\n"), "a b");
    EXPECT_EQ(unicode::Trim("  "), "");
}

TEST(NumberTextTest, GeneralFormShowsFifteenDigits)
{
    struct
    {
        double Value;
        const char* Text;
    } const cases[] = {
        {0, "0"},
        {-0., "0"},
        {0.1 + 0.2, "0.3"},
        {-1234567.5, "-1234567.5"},
        {123456789012345, "123456789012345"},
        {1234567890123456, "1.23456789012346E+15"},
        {1e14, "100000000000000"},
        {1e16, "1E+16"},
        {0.0001, "0.0001"},
        {0.00001234, "1.234E-05"},
        {1e-300, "1E-300"},
        {std::nan(""), "NaN"},
        {-std::numeric_limits<double>::infinity(), "-Infinity"},
    };
    for (const auto& [value, text] : cases)
        EXPECT_EQ(ToText(value), text);
    EXPECT_EQ(ToText(0.1f), "0.1");
    EXPECT_EQ(ToText(1e8f), "1E+08");
}

TEST(NumberTextTest, FormatsRoundDecimalHalvesAwayFromZero)
{
    struct
    {
        double Value;
        const char* Format;
        const char* Text;
    } const cases[] = {
        {2.5, "0", "3"},
        {-2.5, "0", "-3"},
        {2.675, "0.00", "2.68"}, // although the binary value lies a little below
        {0.005, "0.00", "0.01"},
        {0.004, "0.00", "0.00"},
        {-0.004, "0.00", "0.00"},
        {9.996, "0.00", "10.00"},
        {0.96, "0.#", "1"},
        {2.5, "0.##", "2.5"},
        {0.5, "#.00", ".50"},
        {12.5, ".00", "12.50"},
        {0, "#", ""},
        {1234567.891, "#,##0.0", "1,234,567.9"},
        {999, "#,##0", "999"},
        {7, "0000", "0007"},
        {12, "0 'coins'", "12 coins"},
        {0.125, "0.0%", "12.5%"},
        {1e20, "0", "100000000000000000000"},
        {-4, "D2", "-04"},
        {1234.5, "N0", "1,235"},
        {1.25, "F1", "1.3"},
    };
    for (const auto& [value, format, text] : cases)
        EXPECT_EQ(FormatNumber(value, format), text) << value << " as " << format;
    EXPECT_EQ(FormatNumber(std::numeric_limits<int64_t>::min(), "0"), "-9223372036854775808");
    EXPECT_EQ(FormatNumber(2.675f, "0.00"), "2.68");
    EXPECT_THROW(FormatNumber(1, "Q2"), FormatError);
}

TEST(NumberTextTest, ParsingAcceptsCommonNumberFormats)
{
    struct
    {
        const char* Text;
        std::optional<double> Value;
        std::optional<int> Integer;
    } const cases[] = {
        {" 5 ", 5, 5},
        {"5.0", 5, 5},
        {"5.5", 5.5, {}},
        {"-1,234.50", -1234.5, {}},
        {"12-", -12, -12},
        {"(7)", -7, -7},
        {"\u00A4 3", 3, 3},
        {"1.5e3", 1500, 1500},
        {"25E-1", 2.5, {}},
        {".5", 0.5, {}},
        {"0.00", 0, 0},
        {"0.05", 0.05, {}},
        {"00120", 120, 120},
        {"2147483648", 2147483648., {}},
        {"1e-999", 0, {}},
        {"1e999", {}, {}},
        {"1e99999999999", {}, {}},
        {"", {}, {}},
        {".", {}, {}},
        {"-", {}, {}},
        {"--1", {}, {}},
        {"-(1)", {}, {}},
        {"(1", {}, {}},
        {"1 2", {}, {}},
        {"1.2.3", {}, {}},
        {"1e", {}, {}},
        {"0x10", {}, {}},
        {"five", {}, {}},
        {"NaN", {}, {}},
    };
    for (const auto& [text, value, integer] : cases)
    {
        EXPECT_EQ(ParseNumber<double>(text), value) << text;
        EXPECT_EQ(ParseNumber<int>(text), integer) << text;
    }
    EXPECT_EQ(ParseNumber<float>("1e39"), std::nullopt);
    EXPECT_EQ(ParseNumber<int64_t>("-9223372036854775808"), std::numeric_limits<int64_t>::min());
    EXPECT_EQ(ParseNumber<int64_t>("9223372036854775808"), std::nullopt);
}

TEST(FormatTextTest, FillsInNumberedArguments)
{
    EXPECT_EQ(FormatText("{0:D2}h{1}{0}s {2:0.0}%", 7, " ", 12.34f), "07h 7s 12.3%");
    EXPECT_EQ(FormatText("{{0}} {0}{1}", true, nullptr), "{0} True");
    EXPECT_EQ(FormatText("no field"), "no field");
    for (const char* broken : {"{", "}", "{0", "{x}", "{1}", "{}", "{-1}", "{0 :D2}"})
        EXPECT_THROW(FormatText(broken, 1), FormatError) << broken;
}

} // namespace
} // namespace engine
