#pragma once

#include <cstdint>
#include <functional>
#include <limits>
#include <string>
#include <string_view>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/base/Rect.h"
#include "engine/draw/Font.h"
#include "engine/draw/Vertex.h"

namespace engine::draw
{

enum class HorizontalAlign : uint8_t
{
    Left,
    Center,
    Right
};

enum class VerticalAlign : uint8_t
{
    Top,
    Middle,
    Bottom
};

struct SpriteImage;

// Everything that affects where glyphs are placed.
struct TextStyle
{
    const draw::Font* Font = nullptr; // null: the default
    float Size = 36.f;
    bool AutoSize = false; // the largest size between the next two at which the text fits
    float MinSize = 10.f;
    float MaxSize = 72.f;
    float LineSpacing = 1.f;   // factor
    float LetterSpacing = 0.f; // ems
    HorizontalAlign Horizontal = HorizontalAlign::Center;
    VerticalAlign Vertical = VerticalAlign::Middle;
    bool Wrap = true;
    bool RichText = true; // tags b, i, color, size, sprite; false: shown as typed
    bool Bold = false;
    bool Italic = false;
    bool AsOrdered = false; // already in drawing order: right-to-left runs aren't reversed again

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

// Everything that affects how glyphs are coloured. Widths and offsets are in ems, y up; a colour with alpha 0
// isn't drawn.
struct TextLook
{
    Color32 Face;
    Color32 Outline{46, 26, 71, 0};
    float OutlineWidth = 0.085f; // outwards; up to `MaxReach`
    Color32 Underlay{46, 26, 71, 0};
    glm::vec2 UnderlayOffset{0.f, -0.07f};
    float UnderlayWidth = 0.085f;
    float UnderlaySoftness = 0.f;
    Color32 Glow{255, 255, 255, 0};
    float GlowWidth = 0.12f;

    static constexpr float MaxReach = 0.14f; // how far a distance field extends beyond the glyph

    // White with an ink outline, and the same text in ink a little lower.
    static TextLook Inked();

    friend bool operator==(const TextLook&, const TextLook&) = default;
};

// An inline picture, its height as a factor of the text size.
struct InlineSprite
{
    const SpriteImage* Picture = nullptr;
    glm::vec2 Size{1.f}; // ems
    float Baseline = -0.15f;
};

// A text laid out in a box. Keeps its memory, so that in the long run new layouts allocate nothing.
class TextLayout
{
public:
    // The box's lower left corner is 0, 0. Does nothing if nothing has changed.
    void Set(std::string_view text, const TextStyle& style, glm::vec2 box);

    glm::vec2 Size() const { return _size; }           // of all lines together
    float FontSize() const { return _fontSize; }       // after auto size
    int CharacterCount() const { return _characters; } // visible ones, tags not counted
    int LineCount() const { return int(_lines.size()); }
    bool Overflows() const { return _overflows; }

    // The unwrapped size, or the size when wrapped at a width.
    static glm::vec2 PreferredSize(std::string_view text, const TextStyle& style,
                                   float maxWidth = std::numeric_limits<float>::infinity());

    // Appends the text's vertices, four per quad (lower left, lower right, upper right, upper left), back to
    // front. Draw them with `Graphics::Pages()`. `tint` colours the face; its alpha fades everything.
    void Write(std::vector<Vertex>& vertices, const TextLook& look, Color32 tint = {}, glm::vec2 offset = {},
               int maxVisible = std::numeric_limits<int>::max()) const;

    // The text without its tags.
    static std::string Plain(std::string_view richText);

    // Finds the pictures of <sprite name="coin">. If empty, they come from the atlas.
    using SpriteSource = std::function<bool(std::string_view name, InlineSprite& sprite)>;
    static void SetSpriteSource(SpriteSource source);

private:
    struct Glyph
    {
        GlyphId Id;
        glm::vec2 Position; // on the baseline
        float Size;
        float Advance;
        int Character; // which visible character it belongs to
        int Sprite = -1;
        Color32 Color; // from a tag
        bool Colored = false;
        bool Bold = false;
        bool Italic = false;
    };
    struct Line
    {
        int First = 0, Last = 0; // glyphs, the last one excluded
        float Width = 0.f, Ascent = 0.f, Descent = 0.f, Baseline = 0.f;
    };
    friend class TextSetter;

    std::string _text;
    TextStyle _style;
    glm::vec2 _box{-1.f};
    std::vector<Glyph> _glyphs;
    std::vector<Line> _lines;
    std::vector<InlineSprite> _sprites;
    glm::vec2 _size{0.f};
    float _fontSize = 0.f;
    int _characters = 0;
    bool _overflows = false;
};

} // namespace engine::draw
