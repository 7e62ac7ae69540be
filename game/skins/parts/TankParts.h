#pragma once

#include "game/skins/parts/CarParts.h"

namespace game
{

class TankPartDefinition : public APartDefinition
{
public:
    static void Describe(TypeBuilder<TankPartDefinition>& type);

    Ref<Sprite> MainSprite;
    Ref<Sprite> OtherSideSprite; // for the right side; if null, the main one

    Sprite* GetSprite(bool isRightSide) const
    {
        return isRightSide && OtherSideSprite ? OtherSideSprite : MainSprite;
    }
};

class TankBumperDefinition : public TankPartDefinition
{
};
class TankExhaustDefinition : public TankPartDefinition
{
};
class TankFenderDefinition : public TankPartDefinition
{
};

class TankTracksDefinition : public TankPartDefinition
{
public:
    static void Describe(TypeBuilder<TankTracksDefinition>& type);

    Ref<Sprite> AnimRollingSprite, AnimRollingSpriteOtherSide; // the second picture while they roll
};

} // namespace game
