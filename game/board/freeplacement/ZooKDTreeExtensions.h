#pragma once

#include <optional>

#include "game/board/freeplacement/KDTree.h"

namespace game
{

// Where there is still room.
namespace ZooKDTreeExtensions
{

// One of the emptiest cells; with a start, of those up to two cells away from it. Counts on fresh densities.
KDTreeCell& FindFreeSpace(KDTree& tree, std::optional<glm::vec2> start = {});
glm::vec2 GetRandomPositionInsideRect(const Rect& rect);

} // namespace ZooKDTreeExtensions
} // namespace game
