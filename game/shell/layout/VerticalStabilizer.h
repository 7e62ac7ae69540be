#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Keeps an object at its height while its parent jumps; it eases back to its place.
class VerticalStabilizer : public Component
{
public:
    static void Describe(TypeBuilder<VerticalStabilizer>& type);

    float Weight = 0.3f; // share of the way back in each fixed step
    float YLimit = 10;   // from its place

    void OnStart() override;
    void OnFixedStep() override;

private:
    float _lastYPos = 0; // in the world
};

} // namespace game
