#pragma once

namespace engine
{

// The times of frames add up only approximately to a moment in a clip.
constexpr double MomentTolerance = 1e-6; // seconds, or fractions of a clip

} // namespace engine
