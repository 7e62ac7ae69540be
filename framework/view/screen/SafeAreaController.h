#pragma once

#include "engine/base/Rect.h"
#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// Keeps a rectangle clear of notches, rounded corners and gesture bars. What must reach on to the edge stands
// outside of it.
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
    bool _keepsWidth = false; // its anchors at the sides stay as they are
};

} // namespace velk
