#pragma once

#include "engine/base/Color.h"
#include "services/ads/AAdverts.h"

namespace velk
{

// Marks where developers can put their own network. In a game it destroys itself; `LocalAdNetwork` has ads
// for testing.
class MockAdverts : public AAdverts
{
public:
    void OnCreate() override { Destroy(this); }
    void OnStart() override { SetInitialized(); }
};

class MockUtils
{
public:
    // Catches every touch until it is destroyed, also across scene loads.
    static SceneObject& ShowBlockingOverlay(const Color& color);
    // The coloured part has the given place and size, and only it catches touches.
    static SceneObject& ShowBlockingOverlay(const Color& color, AnchorPresets anchor, PivotPresets pivot,
                                            glm::vec2 size);
};

} // namespace velk
