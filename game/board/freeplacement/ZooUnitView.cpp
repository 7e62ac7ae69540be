#include "game/board/freeplacement/ZooUnitView.h"

#include "engine/motion/ObjectTweens.h"
#include "game/model/values/UnitRelativeSizeHelper.h"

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
    CurrentSkin = animal;
    Apply(UnitSprite, animal->SpriteFront());
    for (const auto& [image, sprite] : {std::pair{Standing, animal->StandingSprite},
                                        {Step, animal->StepSprite},
                                        {Shadow, animal->ShadowSprite}})
        if (image)
            image->SetSprite(sprite); // the walk shows and hides them
    RegisterSize();
}

void ZooUnitView::RegisterSize()
{
    UnregisterSize();
    _registeredSize = CurrentSkin->ScaleWeight();
    auto& sizes = UnitRelativeSizeHelper::Instance();
    sizes.RegisterUnitSize(*_registeredSize);
    sizes.SignalOnMaxSizeChanged.Add({this, &ZooUnitView::UpdateScaleAnimated});
    UpdateScaleImmediately();
}

void ZooUnitView::UnregisterSize()
{
    if (!_registeredSize)
        return;
    auto& sizes = UnitRelativeSizeHelper::Instance();
    sizes.SignalOnMaxSizeChanged.Remove({this, &ZooUnitView::UpdateScaleAnimated});
    sizes.UnregisterUnitSize(*std::exchange(_registeredSize, std::nullopt));
}

void ZooUnitView::UpdateScaleImmediately()
{
    Tween::KillOf(&Owner());
    Owner().SetLocalScale(GetAdjustedScale());
}

void ZooUnitView::UpdateScaleAnimated()
{
    Tween::KillOf(&Owner());
    TweenScale(Owner(), GetAdjustedScale(), UnitRelativeSizeHelper::ScaleAnimDuration).Ease(Ease::InOutBack);
}

} // namespace game
