#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Sprite.h"

namespace engine
{

enum class ImageKind
{
    Simple,
    Sliced, // corners keep their size; what Auto chooses for sprites with a border
    Tiled,
    Filled, // shows a part of the picture, see `FillAmount`
    Auto,   // sliced when the sprite has a border, else simple
};

enum class FillMethod
{
    Horizontal, // origin 0 left, 1 right
    Vertical,   // 0 bottom, 1 top
    Radial90,   // 0 lower left, 1 upper left, 2 upper right, 3 lower right
    Radial180,  // 0 bottom, 1 left, 2 top, 3 right
    Radial360,  // 0 bottom, 1 right, 2 top, 3 left
};

// A sprite in the object's rectangle, or a plain colour without one.
class Image : public Graphic, public ILayoutElement
{
public:
    static void Describe(TypeBuilder<Image>& type);

    Sprite* GetSprite() const { return _sprite; }
    void SetSprite(Sprite* sprite);
    ImageKind Kind() const { return _kind; }
    void SetKind(ImageKind kind);
    bool PreservesAspect() const { return _preserveAspect; }
    void SetPreservesAspect(bool preserve);
    bool FillsCenter() const { return _fillCenter; } // for sliced and tiled images
    void SetFillsCenter(bool fill);
    // Scales the border of a sliced image and the tiles of a tiled one.
    float PixelScale() const { return _pixelScale; }
    void SetPixelScale(float scale);

    // How far the picture extends beyond the rectangle on every side, for the rings and shadows of buttons.
    float Bleed() const { return _bleed; }
    void SetBleed(float bleed);

    FillMethod Method() const { return _fillMethod; }
    void SetMethod(FillMethod method);
    int FillOrigin() const { return _fillOrigin; }
    void SetFillOrigin(int origin);
    bool FillsClockwise() const { return _fillClockwise; }
    void SetFillsClockwise(bool clockwise);
    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount); // clamped to 0..1

    void SetNativeSize();
    // The rectangle that the picture covers, with its aspect preserved if set.
    Rect DrawingRect() const;

    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

    // Prefers the size of its picture.
    float MinSize(Axis) const override { return 0.f; }
    float PreferredSize(Axis axis) const override;
    float FlexibleSize(Axis) const override { return -1.f; }

    void OnEnable() override;
    void OnDisable() override;

private:
    template <class T>
    bool Change(T& field, const T& value);
    void SizeHintsChanged(); // tells the layout
    ImageKind ShownKind() const;
    Rect OuterRect() const;
    void FillSimple(MeshBuffer& mesh, const Rect& rect) const;
    void FillSliced(MeshBuffer& mesh, const Rect& rect) const;
    void FillTiled(MeshBuffer& mesh, const Rect& rect) const;
    void FillPart(MeshBuffer& mesh, const Rect& rect) const;
    void FillPie(MeshBuffer& mesh, const Rect& rect) const;

    Ref<Sprite> _sprite;
    ImageKind _kind = ImageKind::Auto;
    bool _preserveAspect = false;
    bool _fillCenter = true;
    float _pixelScale = 1.f;
    float _bleed = 0.f;
    FillMethod _fillMethod = FillMethod::Radial360;
    int _fillOrigin = 0;
    bool _fillClockwise = true;
    float _fillAmount = 1.f;
};

} // namespace engine
