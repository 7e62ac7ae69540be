#include "game/track/skins/units/PreRenderedUnitSkinDefinition.h"

namespace game
{

void AUnitSkinDefinition::Describe(TypeBuilder<AUnitSkinDefinition>& type)
{
    type.Field("number", &AUnitSkinDefinition::Number)
        .Field("name", &AUnitSkinDefinition::DisplayName)
        .Field("nameSprite", &AUnitSkinDefinition::_nameSprite);
}

void PreRenderedUnitSkinDefinition::Describe(TypeBuilder<PreRenderedUnitSkinDefinition>& type)
{
    type.Base<AUnitSkinDefinition>()
        .Field("front", &PreRenderedUnitSkinDefinition::_spriteFront)
        .Field("large", &PreRenderedUnitSkinDefinition::_spriteLarge)
        .Field("top", &PreRenderedUnitSkinDefinition::_spriteTop)
        .Field("ghost", &PreRenderedUnitSkinDefinition::_spriteGhost)
        .Field("trail", &PreRenderedUnitSkinDefinition::TrailColor);
}

} // namespace game
