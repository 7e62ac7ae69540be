#pragma once

#include "engine/base/Color.h"
#include "services/ads/AAdverts.h"

namespace velk
{

// Marks where developers may put a network of their own. In a game it takes itself away; ads to play with
// come from `LocalAdNetwork`.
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
    // The coloured part has its own place and size; touches are caught there.
    static SceneObject& ShowBlockingOverlay(const Color& color, AnchorPresets anchor, PivotPresets pivot,
                                            glm::vec2 size);
};

} // namespace velk
