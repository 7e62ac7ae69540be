#pragma once

namespace game::ScreenIDs
{

// Each screen has the same name as its scene.
constexpr const char* MAIN_SCREEN = "Main";

} // namespace game::ScreenIDs
