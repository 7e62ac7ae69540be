#pragma once

#include "game/skins/views/AUnitView.h"
#include "game/skins/views/vehicles/SprayCan.h"

namespace game
{

// A unit that is put together from parts, and painted, in the window for new units.
class AVehicleView : public AUnitView
{
public:
    static void Describe(TypeBuilder<AVehicleView>& type);

    SprayCan PaintCan;

    void SkipAllAnimations() override;
    // Called by the animation.
    void StartSprayParticles() { PaintCan.StartSprayParticles(); }
    void StopSprayParticles() { PaintCan.StopSprayParticles(); }
};

} // namespace game
