#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/ui/Image.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/paint/UnitMaterial.h"
#include "game/Framework.h"

namespace game
{

// A view whose pictures get sprites and paints from a skin. Pictures that the view lacks are skipped.
class AColorableView : public ParentViewBehaviour, public ISpawnable
{
public:
    static void Describe(TypeBuilder<AColorableView>& type)
    {
        type.Base<ParentViewBehaviour>().Implements<ISpawnable>();
    }

    // Disables the picture if the sprite is null.
    static void Apply(Image* image, Sprite* sprite);
    static void Apply(const std::vector<Ref<Image>>& images, Sprite* sprite);
    // For a piece as large as its parent: makes it rotate around the sprite's own pivot.
    static void ApplyJointed(Image* image, Sprite* sprite);
    static void Apply(Image* image, const UnitMaterial& material);
    static void Apply(Image* image, Sprite* sprite, const UnitMaterial& material);
};

} // namespace game
