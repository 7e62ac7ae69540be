#include "game/board/freeplacement/ZooUnitView.h"

namespace game
{

void ZooUnitView::Describe(TypeBuilder<ZooUnitView>& type)
{
    type.Base<AUnitView>()
        .Field("image", &ZooUnitView::UnitSprite)
        .Field("standing", &ZooUnitView::Standing)
        .Field("step", &ZooUnitView::Step)
        .Field("shadow", &ZooUnitView::Shadow);
}

void ZooUnitView::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    auto* animal = dynamic_cast<const ZooUnitSkinDefinition*>(&skin);
    if (!animal)
        return;
    Apply(UnitSprite, animal->SpriteFront());
    // The walk shows and hides these.
    const std::pair<Image*, Sprite*> walkSprites[] = {
        {Standing, animal->StandingSprite}, {Step, animal->StepSprite}, {Shadow, animal->ShadowSprite}};
    for (const auto& [image, sprite] : walkSprites)
        if (image)
            image->SetSprite(sprite);
    _size.RegisterSize(Owner(), *animal);
}

void ZooUnitView::OnDestroy()
{
    _size.UnregisterSize();
    AUnitView::OnDestroy();
}

} // namespace game
