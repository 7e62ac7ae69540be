#pragma once

namespace game
{

// Another window may follow at once. What comes back to the main screen waits that long, or it would flicker
// between the two.
constexpr float WindowGap = 0.3f; // seconds

} // namespace game
