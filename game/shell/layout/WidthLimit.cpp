#include "game/shell/layout/WidthLimit.h"

#include <algorithm>

#include "engine/core/SceneObject.h"
#include "engine/ui/Screen.h"

namespace game
{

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
    object.SetSizeDelta({std::min(object.Parent()->Size().x, _width), object.SizeDelta().y});
}

} // namespace game
