#include <gmock/gmock.h>

#include "framework/core/helpers/BooleanHelper.h"
#include "framework/core/helpers/ColorHelper.h"
#include "framework/core/helpers/StringHelper.h"
#include "framework/core/text/JsonUtils.h"
#include "framework/core/text/RichText.h"
#include "framework/core/text/RomanNumberConverter.h"
#include "framework/core/text/TaggedLog.h"
#include "framework/core/versions/Version.h"

namespace velk
{
namespace
{

TEST(RichTextTest, TagsWrapTextAndPiecesAreAppended)
{
    const std::string x = "x";
    const std::pair<RichText, const char*> cases[] = {
        {"abc" / RichText(RichText::BOLD), "<b>abc</b>"},
        {"abc" / RichText(RichText::RED) / RichText::BOLD, "<b><color=#ff0000ff>abc</color></b>"},
        {HT::Size("abc"), "<size=12>abc</size>"},
        {HT::BctSquare("abc"), "[abc]"},
        {HT::Space("abc"), "abc "},
        {Log::I("Store", "Load()"), "[Store] Load() "},
        {Log::I("Store") + HT::Red(x), "[Store] <color=#ff0000ff>x</color>"},
        {Log::I("Store") + x, "x[Store] "},
        {HT::Bold(RichText("abc")), "<b></b>abc"},
        {"abc" / (RichText(RichText::BOLD) + RichText::RED), "abc<color=#ff0000ff><b></b></color>"},
        {RichText().Add(RichText("abc")), ""},
        {LogCP::Red.Color(), "<color=#FF5947></color>"},
        {RichText::Size(), "<size=25></size>"},
    };
    for (const auto& [text, rendered] : cases)
        EXPECT_EQ(text.ToString(), rendered);
}

TEST(RomanNumberConverterTest, NumbersConvertBothWays)
{
    EXPECT_EQ(RomanNumberConverter::ToRoman(1994), "MCMXCIV");
    EXPECT_EQ(RomanNumberConverter::ToRoman(4000), "MMMM");
    EXPECT_EQ(RomanNumberConverter::ToRoman(-1), "");
    EXPECT_EQ(RomanNumberConverter::FromRoman("MCMXCIV"), 1994);
    EXPECT_EQ(RomanNumberConverter::FromRoman("IC"), 99);
    EXPECT_THROW(RomanNumberConverter::FromRoman("mc"), ArgumentError);
}

TEST(JsonUtilsTest, OnlyJsonIsIndented)
{
    EXPECT_EQ(JsonUtils::PrettifyJsonString("{\"a\":1}"), "{\n  \"a\": 1\n}");
    EXPECT_EQ(JsonUtils::PrettifyJsonString("{\"a\":"), "{\"a\":");
}

TEST(BooleanHelperTest, ReadsCommonWordsForTrueAndFalse)
{
    for (const char* yes : {"1", "TRUE", "t", "Yes", "y", "on"})
        EXPECT_TRUE(BooleanHelper::ToBoolean(yes)) << yes;
    for (const char* no : {"0", "false", "F", "no", "N", "off", ""})
        EXPECT_FALSE(BooleanHelper::ToBoolean(no)) << no;
    bool value = true;
    EXPECT_FALSE(BooleanHelper::TryParseBoolean("2", value));
    EXPECT_FALSE(value);
    EXPECT_THROW(BooleanHelper::ToBoolean(" true"), FormatError);
}

TEST(ColorHelperTest, HexadecimalColoursAreRead)
{
    EXPECT_EQ(ColorHelper::ConvertStringToColor("#FF00FF"), Color(1, 0, 1));
    EXPECT_FLOAT_EQ(ColorHelper::ConvertStringToColor("#330000").R, 0.2f);
    EXPECT_EQ(ColorHelper::ConvertStringToColor("ff003300").A, 0);
    EXPECT_EQ(ColorHelper::ConvertStringToColor("ff00330").A, 1);
    EXPECT_THROW(ColorHelper::ConvertStringToColor("ff00"), FormatError);
    EXPECT_THROW(ColorHelper::ConvertStringToColor("ff00-3"), FormatError);
}

TEST(StringHelperTest, IdsHaveTheRequestedLength)
{
    EXPECT_THAT(StringHelper::GetGloballyUniqueID(22), testing::MatchesRegex("[A-Za-z0-9]{22}"));
    EXPECT_EQ(StringHelper::GetGloballyUniqueID(0), "");
    EXPECT_THROW(StringHelper::GetGloballyUniqueID(23), ArgumentOutOfRange);
    EXPECT_EQ(StringHelper::AddLeadingChars("ä7", '0', 4), "00ä7");
    EXPECT_EQ(StringHelper::AddLeadingChars("12345", '0', 4), "12345");
}

TEST(VersionTest, PartsArePaddedToTheirWidths)
{
    struct
    {
        const char* Version;
        int Depth;
        const char* Prefix;
        const char* Zeros;
        const char* Text;
    } const cases[] = {
        {"1.2.3.5", 4, "v.", "0002", "v.1.2.3.05"},
        {"1.2.3", 3, "v.", "022", "v.1.02.03"},
        {"1.2.3", 0, "v.", "", "v."},
        {"1.2", 2, "", "", "1.2"},
        {"1.10.7", 3, "", "x24", "1.10.0007"},
        {"1.2.3.4.5", 9, "", "", "1.2.3.4"},
    };
    for (const auto& [version, depth, prefix, zeros, text] : cases)
        EXPECT_EQ(Version::FromBaseString(version).GetString(depth, prefix, zeros), text);
    EXPECT_EQ(Version::FromBaseString("1.2.3").GetString(VersionFormat()), "1.2.003");
    EXPECT_THROW(Version::FromBaseString("v.1.2"), FormatError);
    EXPECT_THROW(Version::FromBaseString(""), FormatError);
}

TEST(VersionTest, ComparesOnlyUpToTheRequestedPart)
{
    const Version older{1, 2, 3, 4}, newer{1, 2, 9, 0};
    EXPECT_EQ(older.CompareTo(newer, Version::Category::Minor), 0);
    EXPECT_EQ(older.CompareTo(newer, Version::Category::Patch), -1);
    EXPECT_EQ(newer.CompareTo(older), 1);
    EXPECT_LT(older, newer);
}

TEST(VersionTest, PacksItsPartsIntoACode)
{
    const Version version{1, 2, 3, 4};
    EXPECT_EQ(version.GetCode(BundleCodeFormat()), 1002003);
    EXPECT_EQ(version.GetCode(2, 2), 10203);
    EXPECT_EQ(version.GetCode(5, -1), 3003);
    EXPECT_EQ(Version::FromCode(10020030004), version);
}

} // namespace
} // namespace velk
