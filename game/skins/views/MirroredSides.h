#pragma once

#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// Extends a picture as wide as a phone with its own mirror image, repeated on both sides as far as the screen
// reaches. Sits where the picture does and covers whatever moves out of it. Draws nothing on a phone.
class MirroredSides : public Graphic
{
public:
    static void Describe(TypeBuilder<MirroredSides>& type);

    Ref<Image> Picture; // if null, the parent's

    void OnEnable() override;
    void OnFrame() override;
    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

private:
    Ref<Sprite> _shownSprite; // when the mesh was filled
    Color _shownColor;
    int _copiesPerSide = 0;
};

} // namespace game
