#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/motion/UiTweens.h"

namespace engine
{

// The steps of a text that is typed over another one, character by character.
struct Typing
{
    std::string Start;
    std::string End;
    bool IsRich = true;        // tags of both are there from the start and don't count
    std::u32string Characters; // random ones fill the places not yet typed; empty: the old text stays
    uint32_t Chance = 1;

    // The text after that fraction of the way, 0 to 1.
    std::string At(float fraction);
};

// The characters of a scramble mode; empty for `None`. `Custom` without any uses all of them.
std::u32string CharactersOf(ScrambleMode mode, const std::string& custom);

} // namespace engine
