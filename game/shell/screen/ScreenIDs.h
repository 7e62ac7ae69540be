#pragma once

namespace game::ScreenIDs
{

// A screen is named like its scene.
constexpr const char* MAIN_SCREEN = "Main";

} // namespace game::ScreenIDs
