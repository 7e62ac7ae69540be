#pragma once

#include "engine/core/Object.h"
#include "engine/ui/Sprite.h"
#include "game/Framework.h"

namespace game
{

class SpriteList : public Asset
{
public:
    static void Describe(TypeBuilder<SpriteList>& type)
    {
        type.Base<Asset>().Field("sprites", &SpriteList::Sprites, Field::Main);
    }
    std::vector<Ref<Sprite>> Sprites;
};

} // namespace game
