#pragma once

#include <string_view>

namespace engine
{

struct Color;

// The colours that content names, from `palette.json`: { "gold": "#FFD64A", ... }
class Palette
{
public:
    static bool Find(std::string_view name, Color& color);
};

} // namespace engine
