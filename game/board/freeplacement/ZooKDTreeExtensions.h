#pragma once

#include <optional>

#include "game/board/freeplacement/KDTree.h"

namespace game
{

// Finds free space.
namespace ZooKDTreeExtensions
{

// One of the emptiest cells; with a start, one up to two cells away from it. Densities must be up to date.
KDTreeCell& FindFreeSpace(KDTree& tree, std::optional<glm::vec2> start = {});
glm::vec2 GetRandomPositionInsideRect(const Rect& rect);

} // namespace ZooKDTreeExtensions
} // namespace game
