#include "engine/draw/TextLayout.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "engine/draw/FontChain.h"
#include "engine/draw/GlyphPages.h"
#include "engine/draw/RichText.h"
#include "engine/draw/SpriteImage.h"

namespace engine::draw
{
namespace
{

constexpr float SizeStep = 0.25f;  // the precision of auto size
constexpr float Tolerance = 0.01f; // makes a text fit the size it prefers
constexpr float BoldReach = 0.02f; // ems
constexpr float ItalicSlant = 0.2f;

const FontChain& ChainOf(const TextStyle& style)
{
    return static_cast<const FontChain&>(style.Font ? *style.Font : Fonts::Default());
}

// Glyphs of these scripts join, stack or run from right to left.
bool NeedsShaping(char32_t code)
{
    return (code >= 0x300 && code < 0x370) || (code >= 0x590 && code < 0x10A0) ||
           (code >= 0x1780 && code < 0x1E00) || (code >= 0x200C && code < 0x2010) ||
           (code >= 0x202A && code < 0x202F) || (code >= 0xA800 && code < 0xAC00) ||
           (code >= 0xFB1D && code < 0xFF00) || code >= 0x10800;
}

bool IsRightToLeft(char32_t code)
{
    return (code >= 0x590 && code < 0x900) || (code >= 0xFB1D && code < 0xFE00) ||
           (code >= 0xFE70 && code < 0xFEFF) || (code >= 0x10800 && code < 0x11000);
}

// Written without spaces: a line may end after any character.
bool IsIdeograph(char32_t code)
{
    return (code >= 0x2E80 && code < 0xA4D0) || (code >= 0xF900 && code < 0xFB00) ||
           (code >= 0xFF00 && code < 0xFF60);
}

bool IsSpace(char32_t code)
{
    return code == ' ' || code == '\t' || code == 0x3000 || code == 0x200B;
}

} // namespace

// Lays out one text: reads its tags, measures, breaks lines, finds the size, places the glyphs. One instance
// is used for all texts, so that its lists keep their memory.
class TextSetter
{
public:
    static TextSetter& Shared()
    {
        static TextSetter setter;
        return setter;
    }

    void Read(std::string_view text, const TextStyle& style)
    {
        _style = &style;
        _font = &ChainOf(style);
        ReadRichText(text, style, _characters, _sprites);
        _isRightToLeft = std::ranges::any_of(_characters, &IsRightToLeft, &RichCharacter::Code);
        Measure();
    }

    glm::vec2 Fit(glm::vec2 box)
    {
        _size = _style->Size;
        if (!_style->AutoSize)
            return Break(box.x);
        float low = std::min(_style->MinSize, _style->MaxSize), high = _style->MaxSize;
        if (Fits(high, box))
            return _block;
        while (high - low > SizeStep)
        {
            const float middle = (low + high) / 2.f;
            (Fits(middle, box) ? low : high) = middle;
        }
        _size = low;
        return Break(box.x);
    }

    glm::vec2 Break(float maxWidth)
    {
        _lines.clear();
        _breaksWords = false;
        const int count = int(_characters.size());
        for (int first = 0; first < count;)
            first = BreakLine(first,
                              _style->Wrap ? maxWidth + Tolerance : std::numeric_limits<float>::infinity());
        return _block = MeasureBlock();
    }

    void Place(TextLayout& layout) const;

private:
    using Line = TextLayout::Line;

    bool Fits(float size, glm::vec2 box)
    {
        _size = size;
        const glm::vec2 block = Break(box.x);
        return !_breaksWords && block.x <= box.x + Tolerance && block.y <= box.y + Tolerance;
    }

    float SizeOf(const RichCharacter& character) const
    {
        return (character.Size > 0.f ? character.Size : _size) * character.Scale;
    }

    void Measure();
    void MeasureShaped(size_t first, size_t last);
    int BreakLine(int first, float maxWidth);
    glm::vec2 MeasureBlock();

    void PlaceLine(TextLayout& layout, Line& line, float x) const;
    void PlaceShaped(TextLayout& layout, const Line& line, float x) const;

    const TextStyle* _style = nullptr;
    const FontChain* _font = nullptr;
    std::vector<RichCharacter> _characters;
    std::vector<InlineSprite> _sprites;
    std::vector<float> _advances; // ems
    std::vector<Line> _lines;     // of characters
    glm::vec2 _block{0.f};
    float _size = 0.f;
    bool _isRightToLeft = false; // all of it, even lines that begin with a name in other letters
    bool _breaksWords = false;
    mutable std::u32string _shapedText;
    mutable std::vector<ShapedGlyph> _shaped;
};

void TextSetter::Measure()
{
    _advances.assign(_characters.size(), 0.f);
    for (size_t i = 0; i < _characters.size(); ++i)
    {
        const RichCharacter& character = _characters[i];
        if (character.Code == '\n')
            continue;
        if (character.Sprite >= 0)
        {
            _advances[i] = _sprites[size_t(character.Sprite)].Size.x + _style->LetterSpacing;
            continue;
        }
        if (NeedsShaping(character.Code))
        {
            size_t last = i + 1;
            while (last < _characters.size() && _characters[last].Code != '\n' &&
                   !IsSpace(_characters[last].Code) && _characters[last].Sprite < 0)
                ++last;
            MeasureShaped(i, last);
            i = last - 1;
            continue;
        }
        _advances[i] = _font->ShapeOf(_font->GlyphOf(character.Code)).Advance + _style->LetterSpacing;
        if (character.IsBold)
            _advances[i] += BoldReach; // wider letters need more room
        if (i + 1 < _characters.size() && _characters[i + 1].Code > ' ' && _characters[i + 1].Sprite < 0)
            _advances[i] += _font->Kerning(character.Code, _characters[i + 1].Code);
    }
}

void TextSetter::MeasureShaped(size_t first, size_t last)
{
    _shapedText.clear();
    for (size_t i = first; i < last; ++i)
        _shapedText += _characters[i].Code;
    _font->ShapeText(_shapedText, _style->AsOrdered, _shaped);
    for (const ShapedGlyph& glyph : _shaped)
        _advances[first + glyph.Character] += glyph.Advance + _style->LetterSpacing;
}

// Adds the line that starts at `first` and returns the start of the next one.
int TextSetter::BreakLine(int first, float maxWidth)
{
    const int count = int(_characters.size());
    float width = 0.f, inkWidth = 0.f; // with and without spaces at the end
    int breakAt = -1;
    float breakWidth = 0.f;
    for (int i = first; i < count; ++i)
    {
        const RichCharacter& character = _characters[size_t(i)];
        if (character.Code == '\n')
        {
            _lines.push_back({first, i, inkWidth});
            return i + 1;
        }
        if (IsSpace(character.Code))
        {
            width += _advances[size_t(i)] * SizeOf(character);
            breakAt = i + 1;
            breakWidth = inkWidth;
            continue;
        }
        if (IsIdeograph(character.Code) && i > first)
        {
            breakAt = i;
            breakWidth = inkWidth;
        }
        width += _advances[size_t(i)] * SizeOf(character);
        if (width > maxWidth && i > first)
        {
            if (breakAt <= first)
            {
                _breaksWords = true;
                breakAt = i;
                breakWidth = inkWidth;
            }
            _lines.push_back({first, breakAt, breakWidth});
            return breakAt;
        }
        inkWidth = width;
    }
    _lines.push_back({first, count, inkWidth});
    return count;
}

glm::vec2 TextSetter::MeasureBlock()
{
    glm::vec2 block(0.f);
    float previousDescent = 0.f;
    for (Line& line : _lines)
    {
        float size = line.First == line.Last ? _size : 0.f;
        for (int i = line.First; i < line.Last; ++i)
            size = std::max(size, SizeOf(_characters[size_t(i)]));
        line.Ascent = _font->Ascent() * size;
        line.Descent = _font->Descent() * size;
        const float between = &line == &_lines.front()
                                  ? line.Ascent
                                  : std::max(_font->LineHeight() * size * _style->LineSpacing, 0.f) -
                                        line.Descent + previousDescent;
        block.y += between;
        line.Baseline = -block.y;
        previousDescent = line.Descent;
        block.x = std::max(block.x, line.Width);
    }
    if (!_lines.empty())
        block.y += previousDescent;
    return block;
}

void TextSetter::Place(TextLayout& layout) const
{
    layout._glyphs.clear();
    layout._lines = _lines;
    layout._sprites = _sprites;
    layout._size = _block;
    layout._fontSize = _size;
    layout._characters = int(_characters.size());
    layout._overflows = _block.x > layout._box.x + Tolerance || _block.y > layout._box.y + Tolerance;

    const auto fraction = [](auto align) { return float(align) / 2.f; }; // start, middle, end
    const float top = layout._box.y - (layout._box.y - _block.y) * fraction(_style->Vertical);
    for (Line& line : layout._lines)
    {
        line.Baseline += top;
        PlaceLine(layout, line, (layout._box.x - line.Width) * fraction(_style->Horizontal));
    }
}

void TextSetter::PlaceLine(TextLayout& layout, Line& line, float x) const
{
    const int first = int(layout._glyphs.size());
    const auto characters =
        std::span(_characters).subspan(size_t(line.First), size_t(line.Last - line.First));
    if (_isRightToLeft || std::ranges::any_of(characters, &NeedsShaping, &RichCharacter::Code))
        PlaceShaped(layout, line, x);
    else
        for (int i = line.First; i < line.Last; ++i)
        {
            const RichCharacter& character = _characters[size_t(i)];
            const float size = SizeOf(character), advance = _advances[size_t(i)] * size;
            const GlyphId id = character.Sprite < 0 ? _font->GlyphOf(character.Code) : GlyphId{};
            layout._glyphs.push_back({id,
                                      {x, line.Baseline},
                                      size,
                                      advance,
                                      i,
                                      character.Sprite,
                                      character.Color,
                                      character.IsColored,
                                      character.IsBold,
                                      character.IsItalic});
            x += advance;
        }
    line.First = first;
    line.Last = int(layout._glyphs.size());
}

void TextSetter::PlaceShaped(TextLayout& layout, const Line& line, float x) const
{
    _shapedText.clear();
    int last = line.Last;
    while (last > line.First && IsSpace(_characters[size_t(last - 1)].Code))
        --last;
    for (int i = line.First; i < last; ++i)
        _shapedText += _characters[size_t(i)].Code;
    _font->ShapeText(_shapedText, _style->AsOrdered, _shaped, _isRightToLeft);
    for (const ShapedGlyph& glyph : _shaped)
    {
        const int index = line.First + int(glyph.Character);
        const RichCharacter& character = _characters[size_t(index)];
        const float size = SizeOf(character);
        const float ems = character.Sprite < 0 ? glyph.Advance : _sprites[size_t(character.Sprite)].Size.x;
        const float advance = (ems + _style->LetterSpacing) * size;
        layout._glyphs.push_back({glyph.Id, glm::vec2(x, line.Baseline) + glyph.Offset * size, size, advance,
                                  index, character.Sprite, character.Color, character.IsColored,
                                  character.IsBold, character.IsItalic});
        x += advance;
    }
}

// ---- The layout -----------------------------------------------------------------------------------------

void TextLayout::Set(std::string_view text, const TextStyle& style, glm::vec2 box)
{
    if (text == _text && style == _style && box == _box)
        return;
    _text = text;
    _style = style;
    _box = box;
    TextSetter& setter = TextSetter::Shared();
    setter.Read(_text, _style);
    setter.Fit(box);
    setter.Place(*this);
}

glm::vec2 TextLayout::PreferredSize(std::string_view text, const TextStyle& style, float maxWidth)
{
    TextStyle fixed = style;
    if (fixed.AutoSize)
        fixed.Size = fixed.MaxSize;
    fixed.AutoSize = false;
    TextSetter& setter = TextSetter::Shared();
    setter.Read(text, fixed);
    return setter.Fit({maxWidth, 0.f});
}

TextLook TextLook::Inked()
{
    TextLook look;
    look.Outline.A = look.Underlay.A = 255;
    return look;
}

// ---- Vertices -------------------------------------------------------------------------------------------

namespace
{

// One layer of a label: the same glyphs, wider or softer, in one colour.
struct Layer
{
    float Reach = 0.f; // ems beyond the glyph's own edge
    float Softness = 0.f;
    glm::vec2 Offset{0.f};
};

constexpr float FieldUnitsPerEm = 127.f * FieldEm / FieldSpread;

void AddQuad(std::vector<Vertex>& vertices, const Rect& rect, const Rect& area, const Vertex& common,
             float slant, float baseline)
{
    const glm::vec2 min = rect.Min, max = rect.Max(), from = area.Min, to = area.Max();
    const glm::vec2 corners[] = {min, {max.x, min.y}, max, {min.x, max.y}};
    const glm::vec2 uvs[] = {from, {to.x, from.y}, to, {from.x, to.y}};
    for (int i = 0; i < 4; ++i)
    {
        Vertex& vertex = vertices.emplace_back(common);
        vertex.Position = {corners[i].x + (corners[i].y - baseline) * slant, corners[i].y, 0.f};
        vertex.UV = uvs[i];
    }
}

void AddGlyph(std::vector<Vertex>& vertices, const GlyphCell& cell, glm::vec2 position, float size,
              const Layer& layer, Color32 color, bool isBold, bool isItalic)
{
    const float reach = std::min(layer.Reach + (isBold ? BoldReach : 0.f), TextLook::MaxReach);
    Vertex common;
    common.Color = color;
    common.Page = cell.Page;
    common.Kind = Fill::Distance;
    common.Edge = uint8_t(std::clamp(128.f - reach * FieldUnitsPerEm, 1.f, 255.f));
    common.Softness = uint8_t(std::clamp(layer.Softness * FieldUnitsPerEm, 0.f, 255.f));

    // Draws no more of the cell than this layer shows: every pixel costs time.
    constexpr float SmoothingPixels = 1.5f;
    const float shown = std::max(reach, 0.f) + layer.Softness / 2.f + SmoothingPixels / size;
    const float unused = std::max(float(FieldSpread) / FieldEm - shown, 0.f);
    const Rect field(cell.Field.Min + unused, cell.Field.Size - 2.f * unused);
    const glm::vec2 scale = cell.Area.Size / cell.Field.Size;
    const Rect area(cell.Area.Min + unused * scale, cell.Area.Size - 2.f * unused * scale);
    const glm::vec2 origin = position + layer.Offset * size;
    AddQuad(vertices, {origin + field.Min * size, field.Size * size}, area, common,
            isItalic ? ItalicSlant : 0.f, origin.y);
}

Color32 Tinted(Color32 color, Color32 tint)
{
    const auto multiply = [](uint8_t a, uint8_t b) { return uint8_t((a * b + 127) / 255); };
    return {multiply(color.R, tint.R), multiply(color.G, tint.G), multiply(color.B, tint.B),
            multiply(color.A, tint.A)};
}

} // namespace

void TextLayout::Write(std::vector<Vertex>& vertices, const TextLook& look, Color32 tint, glm::vec2 offset,
                       int maxVisible) const
{
    static std::vector<const GlyphCell*> cells;
    cells.clear();
    const FontChain& font = ChainOf(_style);
    for (const Glyph& glyph : _glyphs)
        cells.push_back(glyph.Sprite < 0 && glyph.Character < maxVisible ? GlyphPages::CellOf(font, glyph.Id)
                                                                         : nullptr);

    // Draws all of one layer before the next, so that no outline covers its neighbour's face.
    const auto addLayer = [&](Color32 color, const Layer& layer, bool isFace) {
        if (color.A == 0)
            return;
        for (size_t i = 0; i < _glyphs.size(); ++i)
            if (cells[i])
            {
                const Glyph& glyph = _glyphs[i];
                const Color32 shown =
                    isFace && glyph.Colored ? Tinted(glyph.Color, {255, 255, 255, color.A}) : color;
                AddGlyph(vertices, *cells[i], glyph.Position + offset, glyph.Size, layer, shown, glyph.Bold,
                         glyph.Italic);
            }
    };
    const Color32 fade{255, 255, 255, tint.A};
    addLayer(Tinted(look.Glow, fade), {look.GlowWidth / 2.f, look.GlowWidth, {}}, false);
    addLayer(Tinted(look.Underlay, fade), {look.UnderlayWidth, look.UnderlaySoftness, look.UnderlayOffset},
             false);
    addLayer(Tinted(look.Outline, fade), {look.OutlineWidth, 0.f, {}}, false);
    addLayer(Tinted(look.Face, tint), {}, true);

    for (const Glyph& glyph : _glyphs)
        if (glyph.Sprite >= 0 && glyph.Character < maxVisible)
        {
            const InlineSprite& sprite = _sprites[size_t(glyph.Sprite)];
            Vertex common;
            common.Color = Tinted(glyph.Colored ? glyph.Color : Color32{}, fade);
            const TextureView& view = sprite.Picture->View();
            common.Page = view.Page;
            const glm::vec2 corner = glyph.Position + offset + glm::vec2(0.f, sprite.Baseline * glyph.Size);
            AddQuad(vertices, {corner, sprite.Size * glyph.Size}, view.Area, common, 0.f, 0.f);
        }
}

} // namespace engine::draw
