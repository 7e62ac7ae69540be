#pragma once

#include "engine/motion/TweenRecord.h"

// The shapes of motions that don't lead straight from one value to another. `t` is 0 to 1.
namespace engine::detail
{

// Factor of the punch: 0 at both ends, swinging ever less far to both sides.
double PunchAt(const TweenShape& shape, double seconds, double t);
// Offset on one axis: 0 for x, 1 for y, 2 for z.
double ShakeAt(const TweenRecord& record, int axis, double t);
// Height above the straight line.
double JumpAt(const TweenShape& shape, double t);

} // namespace engine::detail
