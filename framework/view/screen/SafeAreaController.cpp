#include "framework/view/screen/SafeAreaController.h"

#include <glm/common.hpp>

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
        .Field("bottom", &Self::_bottom);
}

void SafeAreaController::OnCreate()
{
    Component::OnCreate();
    if (!_targetRect)
        _targetRect = &Owner();
    _anchorMin = _targetRect->AnchorMin();
    _anchorMax = _targetRect->AnchorMax();
    Screen::OnChanged().Add({this, &SafeAreaController::Refresh}); // a window can be resized
    Refresh();
}

Rect SafeAreaController::GetSafeArea() const
{
    return Screen::SafeArea();
}

// Assumes that every canvas fills the screen.
void SafeAreaController::Refresh()
{
    if (!_targetRect)
        return;
    const Rect area = GetSafeArea();
    const glm::vec2 screen = Screen::Size();
    const glm::vec2 min{_left ? area.Min.x / screen.x : 0, _bottom ? area.Min.y / screen.y : 0};
    const glm::vec2 max{_right ? area.Max().x / screen.x : 1, _top ? area.Max().y / screen.y : 1};
    _targetRect->SetAnchors(glm::mix(min, max, _anchorMin), glm::mix(min, max, _anchorMax));
}

} // namespace velk
