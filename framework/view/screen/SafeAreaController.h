#pragma once

#include "engine/base/Rect.h"
#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// Keeps a rectangle clear of notches, rounded corners and gesture bars: its anchors are relative to the area
// that is left. Anything that must reach the screen's edge belongs outside it.
class SafeAreaController : public Component
{
public:
    static void Describe(TypeBuilder<SafeAreaController>& type);

    void OnCreate() override;

protected:
    virtual Rect GetSafeArea() const; // in screen pixels
    void Refresh();

private:
    Ref<SceneObject> _targetRect; // if null, its own object
    bool _left = false, _right = false, _top = true, _bottom = true;
    glm::vec2 _anchorMin{0}, _anchorMax{1}; // as they were set
};

} // namespace velk
