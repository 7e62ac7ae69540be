#include "game/skins/views/vehicles/TruckViews.h"

namespace game
{

void TruckParts::Describe(TypeBuilder<TruckParts>& type)
{
    type.Field("bodyBack", &TruckParts::NewBodyBack)
        .Field("wheelML", &TruckParts::WheelML)
        .Field("wheelMR", &TruckParts::WheelMR)
        .Field("wheelMDetail", &TruckParts::WheelMDetail)
        .Field("cargoDetail", &TruckParts::CargoDetail);
}

void TruckParts::Show(const CarSkinDefinition& skin, Sprite* wheel, Sprite* wheelDetail) const
{
    AColorableView::Apply(NewBodyBack, skin.BodyMaterial);
    AColorableView::Apply(WheelML, wheel, skin.WheelMaterial);
    AColorableView::Apply(WheelMR, wheel, skin.WheelMaterial);
    AColorableView::Apply(WheelMDetail, wheelDetail, skin.WheelDetailMaterial);
}

} // namespace game
