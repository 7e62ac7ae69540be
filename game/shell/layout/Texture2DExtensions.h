#pragma once

#include "engine/ui/Texture.h"
#include "game/Framework.h"

namespace game::Texture2DExtensions
{

// A copy of a run-time picture whose pixels can be read.
Ref<Texture> ToReadable(const Texture& texture);

} // namespace game::Texture2DExtensions
