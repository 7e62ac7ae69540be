#pragma once

#include "framework/view/paint/PaintAnim.h"
#include "game/skins/views/AColorableView.h"
#include "game/skins/views/MultiColorablePartsSkin.h"

namespace game
{

// Pictures that always share a paint.
struct ColorablePart
{
    static void Describe(TypeBuilder<ColorablePart>& type);

    ColorablePart() = default;
    explicit ColorablePart(std::string name) : Name(std::move(name)) {}

    std::string Name;
    bool AnimatePaint = true; // appears with the paint of the body
    std::vector<Ref<Image>> Targets;
};

// A piece of a vehicle whose parts have their own paints.
class AMultiColorableView : public AColorableView
{
public:
    static void Describe(TypeBuilder<AMultiColorableView>& type);

    std::vector<ColorablePart> ColorableParts;

    // Parts without a paint of their own take `fallback`; those beyond the list keep theirs.
    void ApplySkin(const MultiColorablePartsSkin& skin, const UnitMaterial& fallback, PaintAnim* parentPaint);
};

} // namespace game
