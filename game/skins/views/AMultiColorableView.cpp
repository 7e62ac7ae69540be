#include "game/skins/views/AMultiColorableView.h"

namespace game
{

void ColorablePart::Describe(TypeBuilder<ColorablePart>& type)
{
    type.Field("name", &ColorablePart::Name)
        .Field("animatePaint", &ColorablePart::AnimatePaint)
        .Field("images", &ColorablePart::Targets);
}

void AMultiColorableView::Describe(TypeBuilder<AMultiColorableView>& type)
{
    type.Base<AColorableView>().Field("parts", &AMultiColorableView::ColorableParts);
}

void AMultiColorableView::ApplySkin(const MultiColorablePartsSkin& skin, const UnitMaterial& fallback,
                                    PaintAnim* parentPaint)
{
    const size_t count = std::min(ColorableParts.size(), skin.ColorList.size());
    for (size_t i = 0; i < count; ++i)
    {
        const ColorablePartColor& color = skin.ColorList[i];
        for (Image* target : ColorableParts[i].Targets)
        {
            Apply(target, color.UseMaterial ? color.Material : fallback);
            if (target && ColorableParts[i].AnimatePaint)
                target->Owner().GetOrAdd<LinkedPaintAnim>().Link(parentPaint);
        }
    }
}

void MultiColorablePartsSkin::UpdateList(const AMultiColorableView& view)
{
    ColorList.resize(view.ColorableParts.size());
    for (size_t i = 0; i < ColorList.size(); ++i)
        ColorList[i].PartName = view.ColorableParts[i].Name;
}

} // namespace game
