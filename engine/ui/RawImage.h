#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Texture.h"

namespace engine
{

// Shows a texture as it is: captures, videos, pictures made at run time.
class RawImage : public Graphic
{
public:
    static void Describe(TypeBuilder<RawImage>& type);

    Texture* GetTexture() const { return _texture; }
    void SetTexture(Texture* texture);
    const Rect& UvRect() const { return _uvRect; } // the part shown; beyond 0..1 it repeats or clamps
    void SetUvRect(const Rect& rect);
    void SetNativeSize();

    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

private:
    Ref<Texture> _texture;
    Rect _uvRect{0.f, 0.f, 1.f, 1.f};
};

} // namespace engine
