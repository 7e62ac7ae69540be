#include "game/skins/views/AColorableView.h"

#include "framework/view/paint/UIColorizedEffect.h"

namespace game
{

void AColorableView::Apply(Image* image, Sprite* sprite)
{
    if (!image)
        return;
    image->SetSprite(sprite);
    image->Owner().SetActive(sprite != nullptr);
}

void AColorableView::Apply(const std::vector<Ref<Image>>& images, Sprite* sprite)
{
    for (Image* image : images)
        Apply(image, sprite);
}

void AColorableView::ApplyJointed(Image* image, Sprite* sprite)
{
    Apply(image, sprite);
    if (image && sprite)
        image->Owner().SetPivot(sprite->Pivot());
}

void AColorableView::Apply(Image* image, const UnitMaterial& material)
{
    if (!image)
        return;
    image->SetColor(material.Color);
    auto* effect = image->Get<UIColorizedEffect>();
    if (effect && effect->HasMaterial(material))
        return;
    image->Owner().GetOrAdd<UIColorizedEffect>().ApplyMaterial(material);
    image->MarkVerticesDirty(); // the paint is stored in the vertices
}

void AColorableView::Apply(Image* image, Sprite* sprite, const UnitMaterial& material)
{
    Apply(image, sprite);
    Apply(image, material);
}

} // namespace game
