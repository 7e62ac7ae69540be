#pragma once

namespace engine
{

// Frames add up to a moment of a clip only nearly.
constexpr double MomentTolerance = 1e-6; // seconds, or parts of a clip

} // namespace engine
