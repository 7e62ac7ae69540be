#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Sprite.h"

namespace engine
{

// A sprite at its own size, around its pivot: 100 pixels are one unit of the world.
class SpriteRenderer : public Graphic
{
public:
    static void Describe(TypeBuilder<SpriteRenderer>& type);

    Sprite* GetSprite() const { return _sprite; }
    void SetSprite(Sprite* sprite);

    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

private:
    Ref<Sprite> _sprite;
    bool _flipX = false, _flipY = false;
};

} // namespace engine
