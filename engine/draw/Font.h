#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include <glm/vec2.hpp>

#include "engine/base/Rect.h"

namespace engine::draw
{

// One glyph of one face of the chain.
struct GlyphId
{
    uint16_t Face = 0;
    uint16_t Index = 0; // 0: no face has the character; shows a box
    friend bool operator==(GlyphId, GlyphId) = default;
};

// A typeface with all its fallbacks: its other subsets, then Noto for every other script. Measuring needs no
// renderer. All lengths are in ems; multiply them by the text size to get units.
class Font
{
public:
    virtual ~Font() = default;

    virtual const std::string& Name() const = 0;
    virtual float Ascent() const = 0;  // above the baseline
    virtual float Descent() const = 0; // below it, positive
    virtual float LineHeight() const = 0;
};

class Fonts
{
public:
    // The folder of the game's own fonts. Noto is searched for in the system's folders.
    static void SetFolder(std::string folder);

    // "Fredoka-700", "Fredoka-600". An unknown name is logged once and gives the first fallback. Fonts are
    // opened on first use and kept.
    static const Font& Find(std::string_view name);
    static const Font& Default(); // Fredoka-700
};

} // namespace engine::draw
