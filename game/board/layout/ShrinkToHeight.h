#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Fills the height of its parent. If that is less than the content needs, everything in it is scaled down, so
// that it still has the room it needs.
class ShrinkToHeight : public Component
{
public:
    static void Describe(TypeBuilder<ShrinkToHeight>& type);

    float NeededHeight = 970;

    void OnCreate() override;
    void OnLateFrame() override;

private:
    void Fit();

    float _width = 0;
    float _fittedHeight = 0; // of the parent
};

} // namespace game
