#include "game/skins/views/RelativeSize.h"

#include "engine/motion/ObjectTweens.h"
#include "game/model/values/UnitRelativeSizeHelper.h"

namespace game
{

void RelativeSize::RegisterSize(SceneObject& view, const ARelativeUnitSkin& skin)
{
    UnregisterSize();
    _view = &view;
    _skin = &skin;
    _registeredSize = skin.ScaleWeight();
    auto& sizes = UnitRelativeSizeHelper::Instance();
    sizes.RegisterUnitSize(*_registeredSize);
    sizes.UpdateMaxSize();
    sizes.SignalOnMaxSizeChanged.Add({this, &RelativeSize::UpdateScaleAnimated});
    _scaleTween.Kill();
    view.SetLocalScale(skin.GetAdjustedScale());
}

void RelativeSize::UnregisterSize()
{
    if (!_registeredSize)
        return;
    auto& sizes = UnitRelativeSizeHelper::Instance();
    sizes.SignalOnMaxSizeChanged.Remove({this, &RelativeSize::UpdateScaleAnimated});
    sizes.UnregisterUnitSize(*std::exchange(_registeredSize, std::nullopt));
}

void RelativeSize::UpdateScaleAnimated()
{
    _scaleTween.Kill();
    _scaleTween = TweenScale(*_view, _skin->GetAdjustedScale(), UnitRelativeSizeHelper::ScaleAnimDuration)
                      .Ease(Ease::InOutBack);
}

} // namespace game
