#pragma once

#include <string>
#include <vector>

namespace game
{

class AGameModeSkin;

// Fills in what a theme's units leave out, from their place in the list: in the family "car" the first one is
// called "car_01_name" and looks like "car_01", "car_01_top", "car_01_large" and "car_01_print". Several
// families take turns.
class UnitFamilies
{
public:
    // Logs what is missing.
    static void Complete(const AGameModeSkin& theme, const std::vector<std::string>& families);
};

} // namespace game
