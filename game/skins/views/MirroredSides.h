#pragma once

#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// Beside a picture that is as wide as a phone: its own mirror image, again and again, as far as the screen
// reaches. Lies where the picture does and covers what moves out of it. On a phone it draws nothing.
class MirroredSides : public Graphic
{
public:
    static void Describe(TypeBuilder<MirroredSides>& type);

    Ref<Image> Picture; // none: that of the parent

    void OnEnable() override;
    void OnFrame() override;
    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

private:
    Ref<Sprite> _shownSprite; // when the mesh was filled
    Color _shownColor;
    int _copies = 0; // on each side
};

} // namespace game
