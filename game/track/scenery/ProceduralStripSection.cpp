#include "game/track/scenery/ProceduralStripSection.h"

namespace game
{

void ProceduralStripSection::Describe(TypeBuilder<ProceduralStripSection>& type)
{
    type.Base<Component>()
        .Field("image", &ProceduralStripSection::_image, Field::Main)
        .Field("speedMultiplier", &ProceduralStripSection::SpeedMultiplier);
}

void ProceduralStripSection::OnCreate()
{
    Component::OnCreate();
    Owner().SetAnchors({0, 0.5f}, {0, 0.5f});
    if (_image)
        _initialPivot = _image->Owner().Pivot();
}

void ProceduralStripSection::SetRightEdgePosition(float x)
{
    Owner().SetPivot({1, Owner().Pivot().y});
    Owner().SetAnchoredPosition({x, Owner().AnchoredPosition().y});
}

void ProceduralStripSection::MoveRightBy(float distance)
{
    const glm::vec2 position = Owner().AnchoredPosition();
    Owner().SetAnchoredPosition({position.x + SpeedMultiplier * distance, position.y});
}

void ProceduralStripSection::SetTexture(Sprite& sprite, bool useSpritePivot, std::optional<glm::vec2> size)
{
    if (!_image)
        return;
    _image->SetSprite(&sprite);
    _image->Owner().SetSizeDelta(size.value_or(sprite.Size()));
    _image->Owner().SetPivot(useSpritePivot ? sprite.Pivot() : _initialPivot);
}

} // namespace game
