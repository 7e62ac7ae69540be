#pragma once

#include "engine/base/Rect.h"
#include "engine/draw/FontChain.h"

namespace engine::draw
{

// Where a glyph's distance field is stored. `Field` is the same area in ems, from the glyph's origin on the
// baseline; both include the margin beyond the ink.
struct GlyphCell
{
    uint8_t Page = 0;
    Rect Area; // 0 to 1
    Rect Field;
};

// Finds room for glyphs on the shared pages and draws their fields just before the next frame.
class GlyphPages
{
public:
    // Null for glyphs without ink.
    static const GlyphCell* CellOf(const FontChain& font, GlyphId glyph);
    // Call after pictures have made room: the newest page may not have a place yet.
    static void ReallocateNewestPage();
    static void Upload();
    static void Forget();
};

} // namespace engine::draw
