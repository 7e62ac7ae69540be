#pragma once

#include <vector>

#include "framework/view/paint/UnitMaterial.h"
#include "game/Framework.h"

namespace game
{

class AMultiColorableView;

struct ColorablePartColor
{
    static void Describe(TypeBuilder<ColorablePartColor>& type)
    {
        type.Field("part", &ColorablePartColor::PartName)
            .Field("useMaterial", &ColorablePartColor::UseMaterial)
            .Field("material", &ColorablePartColor::Material);
    }

    std::string PartName;
    bool UseMaterial = false; // otherwise the unit's own paint
    UnitMaterial Material;
};

// The paints of a view with several parts, in the order of its parts.
struct MultiColorablePartsSkin
{
    static void Describe(TypeBuilder<MultiColorablePartsSkin>& type)
    {
        type.Field("colors", &MultiColorablePartsSkin::ColorList, Field::Main);
    }

    std::vector<ColorablePartColor> ColorList;

    // Gives every part of the view an entry with its name; used by tools.
    void UpdateList(const AMultiColorableView& view);
};

} // namespace game
