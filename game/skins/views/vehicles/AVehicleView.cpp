#include "game/skins/views/vehicles/AVehicleView.h"

#include "game/skins/views/vehicles/BuildAnimators.h"

namespace game
{

void AVehicleView::Describe(TypeBuilder<AVehicleView>& type)
{
    type.Base<AUnitView>()
        .Field("spray", &AVehicleView::PaintCan)
        .Operation("StartSprayParticles", &AVehicleView::StartSprayParticles)
        .Operation("StopSprayParticles", &AVehicleView::StopSprayParticles);
}

void AVehicleView::SkipAllAnimations()
{
    BuildAnimators(Owner()).Finish();
    PaintCan.Hide();
}

} // namespace game
