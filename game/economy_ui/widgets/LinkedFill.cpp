#include "game/economy_ui/widgets/LinkedFill.h"

#include "framework/core/scene/RectTransformExtensions.h"

namespace game
{

void LinkedFill::Describe(TypeBuilder<LinkedFill>& type)
{
    type.Base<Component>().Field("fill", &LinkedFill::_fill).Field("source", &LinkedFill::_source);
}

void LinkedFill::OnStart()
{
    Component::OnStart();
    _fill->SetMethod(_source->Method());
    _fill->SetFillOrigin(_source->FillOrigin());
    if (_fill->Method() != FillMethod::Horizontal && _fill->Method() != FillMethod::Vertical)
        throw NotImplemented("fill method not supported");
}

float LinkedFill::EdgeOf(const SceneObject& object, bool isEnd) const
{
    const Rect rect = GetScreenRect(object);
    const int axis = _fill->Method() == FillMethod::Horizontal ? 0 : 1;
    const bool isUpper = isEnd == (_fill->FillOrigin() == 0);
    return isUpper ? rect.Max()[axis] : rect.Min[axis];
}

void LinkedFill::OnFrame()
{
    const float amount = _source->FillAmount();
    if (amount <= 0 || amount >= 1)
    {
        _fill->SetFillAmount(amount);
        return;
    }
    const SceneObject &source = _source->Owner(), &fill = _fill->Owner();
    const float edge = std::lerp(EdgeOf(source, false), EdgeOf(source, true), amount);
    const float start = EdgeOf(fill, false), end = EdgeOf(fill, true);
    _fill->SetFillAmount(start == end ? 0 : std::clamp((edge - start) / (end - start), 0.f, 1.f));
}

} // namespace game
