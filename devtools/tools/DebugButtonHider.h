#pragma once

#include "engine/core/Component.h"

namespace devtools
{

// Switches its object off whenever that is switched on, so that players never see what is below it.
class DebugButtonHider : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<DebugButtonHider>& type) { type.Base<engine::Component>(); }
    void OnEnable() override { Owner().SetActive(false); }
};

} // namespace devtools
