#include "game/shell/layout/Texture2DExtensions.h"

#include "engine/ui/Material.h"

namespace game
{

Ref<Texture> Texture2DExtensions::ToReadable(const Texture& texture)
{
    Ref<Texture> copy = Texture::Temporary(texture.Size(), 0);
    Blit(&texture, copy);
    return copy;
}

} // namespace game
