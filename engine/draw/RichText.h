#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/TextLayout.h"

namespace engine::draw
{

// One visible character, with the formatting of the tags around it.
struct RichCharacter
{
    char32_t Code = 0;
    Color32 Color;
    bool IsColored = false;
    bool IsBold = false;
    bool IsItalic = false;
    float Size = 0.f;  // absolute; 0: the text's own
    float Scale = 1.f; // factor on that size
    int Sprite = -1;   // index into the layout's sprites; `Code` is then `ObjectCharacter`
};

constexpr char32_t ObjectCharacter = 0xFFFC;

// Reads b, i, color, size, sprite and br. Anything that isn't a known tag stays visible, as typed.
void ReadRichText(std::string_view text, const TextStyle& style, std::vector<RichCharacter>& characters,
                  std::vector<InlineSprite>& sprites);

} // namespace engine::draw
