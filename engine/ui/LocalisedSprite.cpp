#include "engine/ui/LocalisedSprite.h"

#include "engine/core/Assets.h"
#include "engine/ui/Localise.h"

namespace engine
{

Sprite* InPlayersLanguage(Sprite* picture)
{
    return picture ? Assets::Load<Sprite>(Localisation::Translate(picture->Name())).Get() : nullptr;
}

} // namespace engine
