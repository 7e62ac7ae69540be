#include "game/skins/views/vehicles/CarViews.h"

#include <fmt/format.h>

namespace game
{

void CarViewInSlot::Describe(TypeBuilder<CarViewInSlot>& type)
{
    type.Base<ABaseCarView>().Field("roofNumber", &CarViewInSlot::RoofNumber);
}

void CarViewInSlot::ApplySkin(const CarSkinDefinition& skin, Sprite* roofNumber)
{
    ABaseCarView::ApplySkin(skin, roofNumber);
    Apply(RoofNumber, roofNumber);
    PaintCan.SetColor(skin.PaintOver(skin.BodyMaterial));
}

void CarViewOnTrack::Describe(TypeBuilder<CarViewOnTrack>& type)
{
    type.Base<ABaseCarView>().Field("roofNumber", &CarViewOnTrack::RoofNumber);
}

void CarViewOnTrack::ApplySkin(const CarSkinDefinition& skin, Sprite* roofNumber)
{
    ABaseCarView::ApplySkin(skin, roofNumber);
    if (RoofNumber)
        RoofNumber->SetText(fmt::to_string(skin.Number));
}

} // namespace game
