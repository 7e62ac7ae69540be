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

// An amount as the designers write it: Reward x 1000^RewardOffset.
struct RewardDefinition
{
    static void Describe(TypeBuilder<RewardDefinition>& type)
    {
        type.Field("reward", &RewardDefinition::Reward).Field("offset", &RewardDefinition::RewardOffset);
    }
    double Reward = 0;
    int RewardOffset = 0;
};

} // namespace game
