#include <gtest/gtest.h>

#include "engine/motion/Typing.h"

using namespace engine;

namespace
{

TEST(TypingTest, OverwritesTheOldTextAndKeepsTagsIntact)
{
    struct Case
    {
        const char *Start, *End;
        float Fraction;
        const char* Shown;
    };
    for (const Case& expected : {Case{"", "héllo", 0.4f, "hé"}, Case{"abcdef", "XY", 0.5f, "XYdef"},
                                 Case{"", "<b>ab</b>cd", 0.25f, "<b>a</b>"}, Case{"old", "new", 1.f, "new"}})
    {
        Typing typing{expected.Start, expected.End, true, {}};
        EXPECT_EQ(typing.At(expected.Fraction), expected.Shown);
    }

    Typing scrambled{"", "AB CD", true, CharactersOf(ScrambleMode::Numerals, "")};
    std::string half = scrambled.At(0.4f);
    EXPECT_EQ(half.substr(0, 3), "AB ");
    EXPECT_TRUE(isdigit(half[3]) && isdigit(half[4])) << half;
}

} // namespace
