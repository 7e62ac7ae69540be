#pragma once

#include "game/skins/views/vehicles/CarViews.h"

namespace game
{

// What a truck has in addition to a car: a bed, wheels in the middle and details on its cargo.
class TruckParts
{
public:
    static void Describe(TypeBuilder<TruckParts>& type);

    Ref<Image> NewBodyBack, WheelML, WheelMR, WheelMDetail, CargoDetail; // may be null

    // `spriteOf` returns a part's picture as the view sees it.
    template <class SpriteOf>
    void ApplySkin(const CarSkinDefinition& skin, SpriteOf spriteOf)
    {
        Show(skin, spriteOf(skin.Wheel), spriteOf(skin.WheelDetail));
        if (!CargoDetail)
            return;
        _cargoDetailLayers.Begin(*CargoDetail);
        if (auto* truck = dynamic_cast<const TruckSkinDefinition*>(&skin))
            for (const auto& [detail, material] : truck->CargoDetailLayers)
                if (detail)
                    AColorableView::Apply(&_cargoDetailLayers.ShowNext(false), spriteOf(detail), material);
        _cargoDetailLayers.HideUnused();
    }

private:
    void Show(const CarSkinDefinition& skin, Sprite* wheel, Sprite* wheelDetail) const;

    DetailLayers _cargoDetailLayers;
};

template <class CarView>
class TruckView : public CarView
{
public:
    static void Describe(TypeBuilder<TruckView>& type)
    {
        type.template Base<CarView>().Field("truck", &TruckView::Truck);
    }

    TruckParts Truck;

    using CarView::ApplySkin;
    void ApplySkin(const CarSkinDefinition& skin, Sprite* roofNumber) override
    {
        CarView::ApplySkin(skin, roofNumber);
        Truck.ApplySkin(skin, [this](const CarPartDefinition* part) { return CarView::SpriteOf(part); });
    }
};

class TruckCarViewInSlot : public TruckView<CarViewInSlot>
{
};
class TruckCarViewOnTrack : public TruckView<CarViewOnTrack>
{
};

} // namespace game
