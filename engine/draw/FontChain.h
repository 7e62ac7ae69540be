#pragma once

#include <array>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/draw/DistanceField.h"
#include "engine/draw/Font.h"

namespace engine::draw
{

// A glyph's measurements in ems, from its origin on the baseline.
struct GlyphShape
{
    float Advance = 0.f;
    Rect Ink; // empty for spaces
};

// How much of a page a glyph's distance field takes up, and how far it extends.
constexpr int FieldEm = 64;     // reference pixels per em
constexpr int FieldSpread = 11; // reference pixels beyond the ink

struct ShapedGlyph
{
    GlyphId Id;
    float Advance = 0.f;
    glm::vec2 Offset{0.f};
    uint32_t Character = 0; // index into the shaped text
};

class FontFace;

// The implementation of `Font`: faces, in the order in which they are searched for a character.
class FontChain final : public Font
{
public:
    FontChain(std::string name, const std::vector<std::string>& files);
    ~FontChain() override;

    const std::string& Name() const override { return _name; }
    float Ascent() const override { return _ascent; }
    float Descent() const override { return _descent; }
    float LineHeight() const override { return _lineHeight; }

    GlyphId GlyphOf(char32_t character) const;
    const GlyphShape& ShapeOf(GlyphId glyph) const;
    float Kerning(char32_t left, char32_t right) const;

    // For scripts whose glyphs depend on each other, and for text that runs from right to left. Returns the
    // glyphs in drawing order. `asOrdered`: the text is already in that order. `isRightToLeft`: it runs that
    // way even if its first letter doesn't.
    void ShapeText(std::u32string_view text, bool asOrdered, std::vector<ShapedGlyph>& glyphs,
                   bool isRightToLeft = false) const;

    // It is `FieldSpread` wider than the ink on every side, so the ink's lower left corner is at that
    // distance.
    DistanceField FieldOf(GlyphId glyph) const;

private:
    GlyphId Search(char32_t character) const;

    std::string _name;
    float _ascent = 0.95f, _descent = 0.25f, _lineHeight = 1.2f;
    // Mutable, because looking up a glyph opens fallback faces and fills caches, which callers don't notice.
    mutable std::vector<std::unique_ptr<FontFace>> _faces;
    mutable std::array<std::optional<GlyphId>, 128> _ascii;
    mutable std::unordered_map<char32_t, GlyphId> _glyphs;
    mutable std::unordered_map<uint64_t, float> _kerning;
};

} // namespace engine::draw
