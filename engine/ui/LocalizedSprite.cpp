#include "engine/ui/LocalizedSprite.h"

#include "engine/core/Assets.h"
#include "engine/ui/Localize.h"

namespace engine
{

Sprite* LocalizeSprite(Sprite* picture)
{
    return picture ? Assets::Load<Sprite>(Localization::Translate(picture->Name())).Get() : nullptr;
}

} // namespace engine
