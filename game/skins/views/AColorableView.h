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

    // Without a sprite the picture is switched off.
    static void Apply(Image* image, Sprite* sprite);
    static void Apply(const std::vector<Ref<Image>>& images, Sprite* sprite);
    // A piece that is as large as its parent: it turns round the point that its picture names.
    static void ApplyJointed(Image* image, Sprite* sprite);
    static void Apply(Image* image, const UnitMaterial& material);
    static void Apply(Image* image, Sprite* sprite, const UnitMaterial& material);
};

} // namespace game
