#include "framework/view/screen/SafeAreaController.h"

#include "engine/ui/Screen.h"

namespace velk
{

void SafeAreaController::Describe(TypeBuilder<SafeAreaController>& type)
{
    using Self = SafeAreaController;
    type.Base<Component>()
        .Field("target", &Self::_targetRect)
        .Field("left", &Self::_left)
        .Field("right", &Self::_right)
        .Field("top", &Self::_top)
        .Field("bottom", &Self::_bottom)
        .Field("keepsWidth", &Self::_keepsWidth);
}

void SafeAreaController::OnCreate()
{
    Component::OnCreate();
    if (!_targetRect)
        _targetRect = &Owner();
    Screen::OnChanged().Add({this, &SafeAreaController::Refresh}); // a window can be resized
    Refresh();
}

Rect SafeAreaController::GetSafeArea() const
{
    return Screen::SafeArea();
}

// Every canvas here fills the screen.
void SafeAreaController::Refresh()
{
    if (!_targetRect)
        return;
    const Rect area = GetSafeArea();
    const glm::vec2 screen = Screen::Size();
    glm::vec2 min{_left ? area.Min.x / screen.x : 0, _bottom ? area.Min.y / screen.y : 0};
    glm::vec2 max{_right ? area.Max().x / screen.x : 1, _top ? area.Max().y / screen.y : 1};
    if (_keepsWidth)
    {
        min.x = _targetRect->AnchorMin().x;
        max.x = _targetRect->AnchorMax().x;
    }
    _targetRect->SetAnchors(min, max);
}

} // namespace velk
