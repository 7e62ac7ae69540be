#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "engine/draw/FontChain.h"
#include "engine/draw/SpriteImage.h"
#include "engine/draw/TextLayout.h"

namespace engine::draw
{
namespace
{

using ::testing::HasSubstr;

class TextLayoutTest : public ::testing::Test
{
protected:
    TextLayoutTest()
    {
        Style.Size = 40.f;
        log::TakeLines();
    }

    glm::vec2 Preferred(std::string_view text) const { return TextLayout::PreferredSize(text, Style); }
    const TextLayout& Set(std::string_view text, glm::vec2 box)
    {
        Layout.Set(text, Style, box);
        return Layout;
    }

    glm::vec2 PositionOfText(glm::vec2 box)
    {
        Set("Go", box);
        return Written().front().Position;
    }

    std::vector<Vertex> Written(const TextLook& look = {}, int maxVisible = 1000) const
    {
        std::vector<Vertex> vertices;
        Layout.Write(vertices, look, {}, {}, maxVisible);
        return vertices;
    }

    TextStyle Style;
    TextLayout Layout;
};

TEST_F(TextLayoutTest, ALongTextWrapsAtSpacesAndKeepsItsWordsWhole)
{
    const float line = Preferred("Your racers").x;

    EXPECT_EQ(Set("Your racers earned", {line, 200.f}).LineCount(), 2);
    EXPECT_FALSE(Layout.Overflows());
    EXPECT_FLOAT_EQ(Layout.Size().x, line);
    Style.Wrap = false;
    EXPECT_EQ(Set("Your racers earned", {line, 200.f}).LineCount(), 1);
    EXPECT_TRUE(Layout.Overflows());
}

TEST_F(TextLayoutTest, TextFitsIntoItsPreferredSize)
{
    for (const char* text : {"48.2K", "Welcome back!", "AV To Wa", "two\nlines"})
    {
        const glm::vec2 size = Preferred(text);
        EXPECT_FALSE(Set(text, size).Overflows()) << text;
        EXPECT_EQ(Layout.LineCount(), text == std::string_view("two\nlines") ? 2 : 1) << text;
    }
}

TEST_F(TextLayoutTest, AutoSizeShrinksWithoutBreakingAWord)
{
    Style.AutoSize = true;
    Style.MinSize = 10.f;
    Style.MaxSize = 60.f;

    EXPECT_FLOAT_EQ(Set("OK", {400.f, 100.f}).FontSize(), 60.f);
    const float shrunk = Set("Unbelievable", {150.f, 300.f}).FontSize();
    EXPECT_LT(shrunk, 40.f);
    EXPECT_GT(shrunk, 15.f);
    EXPECT_EQ(Layout.LineCount(), 1);
    EXPECT_FLOAT_EQ(Set("Unbelievable", {10.f, 10.f}).FontSize(), 10.f); // never smaller than allowed
}

TEST_F(TextLayoutTest, AlignmentPlacesTheLineInItsBox)
{
    const float width = Preferred("Go").x;
    const float expected[] = {0.f, (300.f - width) / 2.f, 300.f - width};
    Style.Horizontal = HorizontalAlign::Left;
    const float left = PositionOfText({300.f, 80.f}).x;
    for (const auto align : {HorizontalAlign::Left, HorizontalAlign::Center, HorizontalAlign::Right})
    {
        Style.Horizontal = align;
        EXPECT_NEAR(PositionOfText({300.f, 80.f}).x - left, expected[int(align)], 0.01f);
    }
    Style.Vertical = VerticalAlign::Top;
    const float top = PositionOfText({300.f, 200.f}).y;
    Style.Vertical = VerticalAlign::Bottom;
    EXPECT_NEAR(top - PositionOfText({300.f, 200.f}).y, 200.f - Layout.Size().y, 0.01f);
}

TEST_F(TextLayoutTest, TagsAreAppliedAndNeverShown)
{
    EXPECT_EQ(TextLayout::Plain("<b>x2</b> <color=#FFE169>coins</color> 1 < 2 <wink>"),
              "x2 coins 1 < 2 <wink>");
    EXPECT_GT(Preferred("<size=80>A</size>").x, 1.9f * Preferred("A").x);
    EXPECT_GT(Preferred("<size=nan>A</size>").x, Preferred("A").x); // no size: shown as typed

    Set("<color=#FF0000>A</color>B", {300.f, 80.f});
    const std::vector<Vertex> vertices = Written();
    ASSERT_EQ(vertices.size(), 8u);
    EXPECT_EQ(vertices[0].Color, (Color32{255, 0, 0, 255}));
    EXPECT_EQ(vertices[4].Color, Color32{});

    Style.RichText = false; // players' names
    EXPECT_EQ(Set("<b>A", {300.f, 80.f}).CharacterCount(), 4);
}

TEST_F(TextLayoutTest, InlinePicturesTakeTheirPlaceInTheLine)
{
    TextLayout::SetSpriteSource([](std::string_view name, InlineSprite& sprite) {
        sprite = {&SpriteImages::Require(""), {2.f, 1.f}};
        return name == "coin";
    });
    EXPECT_FLOAT_EQ(Preferred("<sprite name=\"coin\">").x, 80.f);
    Set("5<sprite name=\"coin\" color=#00FF00>", {300.f, 80.f});
    const std::vector<Vertex> vertices = Written();
    ASSERT_EQ(vertices.size(), 8u);
    EXPECT_EQ(vertices[4].Kind, Fill::Picture);
    EXPECT_EQ(vertices[4].Color, (Color32{0, 255, 0, 255}));
    TextLayout::SetSpriteSource({});
}

TEST_F(TextLayoutTest, OutlinesAreDrawnBelowAllLetters)
{
    Set("88", {300.f, 80.f});
    const std::vector<Vertex> vertices = Written(TextLook::Inked());
    ASSERT_EQ(vertices.size(), 6 * 4u); // shadow, outline and face of two digits
    EXPECT_EQ(vertices[3 * 4].Color.R, 46);
    EXPECT_EQ(vertices[4 * 4].Color.R, 255);
    EXPECT_LT(vertices[0].Position.y, vertices[2 * 4].Position.y); // the shadow is lower
    EXPECT_EQ(Written(TextLook::Inked(), 1).size(), 3 * 4u);
}

TEST_F(TextLayoutTest, RightToLeftTextIsShapedAndReordered)
{
    const auto& font = static_cast<const FontChain&>(Fonts::Default());
    std::vector<ShapedGlyph> glyphs;

    font.ShapeText(U"שלום", false, glyphs);
    ASSERT_EQ(glyphs.size(), 4u);
    EXPECT_EQ(glyphs[0].Character, 3u); // the last letter is drawn first, at the left
    font.ShapeText(U"שלום", true, glyphs);
    EXPECT_EQ(glyphs[0].Character, 0u); // in order already

    font.ShapeText(U"سس", false, glyphs); // the same letter, once at the end and once at the start
    ASSERT_EQ(glyphs.size(), 2u);
    EXPECT_NE(glyphs[0].Id, glyphs[1].Id);
    EXPECT_NE(glyphs[0].Id.Index, 0);
}

TEST_F(TextLayoutTest, ALineOfRightToLeftTextKeepsItsDirectionEvenInLatinLetters)
{
    Set("שלום Go!", {Preferred("שלום").x + 1.f, 200.f});
    ASSERT_EQ(Layout.LineCount(), 2);
    const size_t secondLine = 4 * 4;
    const float mark = Written()[secondLine].Position.x;
    const float name = Written({}, 7)[secondLine].Position.x; // without the mark
    EXPECT_LT(mark, name);
}

TEST_F(TextLayoutTest, MissingCharactersShowABoxAndAreLoggedOnce)
{
    Set("\U000F0000\U000F0000", {300.f, 80.f});
    EXPECT_EQ(Written().size(), 8u);
    const auto lines = log::TakeLines();
    ASSERT_EQ(lines.size(), 1u);
    EXPECT_THAT(lines[0].Text, HasSubstr("U+F0000"));
}

} // namespace
} // namespace engine::draw
