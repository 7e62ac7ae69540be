#include "game/shell/layout/WidthLimit.h"

#include <algorithm>

#include "engine/core/SceneObject.h"
#include "engine/ui/Screen.h"

namespace game
{
namespace
{

constexpr float PhoneWidth = 1080; // canvas units

} // namespace

void WidthLimit::Describe(TypeBuilder<WidthLimit>& type)
{
    type.Base<Component>().Field("width", &WidthLimit::_width, Field::Main);
}

void WidthLimit::OnCreate()
{
    Component::OnCreate();
    Screen::OnChanged().Add({this, &WidthLimit::Fit});
    Fit();
}

void WidthLimit::Fit()
{
    SceneObject& object = Owner();
    object.SetAnchors({0.5f, object.AnchorMin().y}, {0.5f, object.AnchorMax().y});
    const float availableWidth = object.Parent()->Size().x;
    object.SetSizeDelta(
        {availableWidth < _width ? std::min(availableWidth, PhoneWidth) : _width, object.SizeDelta().y});
}

} // namespace game
