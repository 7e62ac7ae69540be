#pragma once

#include "engine/base/Rect.h"
#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// Keeps a rectangle clear of notches, rounded corners and gesture bars: its anchors count within what is
// left. What must reach on to the edge stands outside of it.
class SafeAreaController : public Component
{
public:
    static void Describe(TypeBuilder<SafeAreaController>& type);

    void OnCreate() override;

protected:
    virtual Rect GetSafeArea() const; // in pixels of the screen
    void Refresh();

private:
    Ref<SceneObject> _targetRect; // without one: its own object
    bool _left = false, _right = false, _top = true, _bottom = true;
    glm::vec2 _anchorMin{0}, _anchorMax{1}; // as they were set
};

} // namespace velk
