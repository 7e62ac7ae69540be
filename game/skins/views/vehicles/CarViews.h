#pragma once

#include "engine/ui/Text.h"
#include "game/skins/views/vehicles/ABaseCarView.h"

namespace game
{

// From the front, in slots and windows.
class CarViewInSlot : public ABaseCarView
{
public:
    static void Describe(TypeBuilder<CarViewInSlot>& type);

    Ref<Image> RoofNumber;

    using ABaseCarView::ApplySkin;
    void ApplySkin(const CarSkinDefinition& skin, Sprite* roofNumber) override;

protected:
    Sprite* GetSprite(const CarPartSprites& part) const override { return part.InSlot; }
    bool ShowsUnpaintedDetails() const override { return true; }
};

// From above.
class CarViewOnTrack : public ABaseCarView
{
public:
    static void Describe(TypeBuilder<CarViewOnTrack>& type);

    Ref<AText> RoofNumber;

    using ABaseCarView::ApplySkin;
    void ApplySkin(const CarSkinDefinition& skin, Sprite* roofNumber) override;

protected:
    Sprite* GetSprite(const CarPartSprites& part) const override { return part.OnTrack; }
};

// Adds glowing tubes to a car's view; cars of other themes have none.
template <class CarView>
class NeonView : public CarView
{
public:
    static void Describe(TypeBuilder<NeonView>& type)
    {
        type.template Base<CarView>().Field("neon", &NeonView::Neon);
    }

    Ref<Image> Neon;

    using CarView::ApplySkin;
    void ApplySkin(const CarSkinDefinition& skin, Sprite* roofNumber) override
    {
        CarView::ApplySkin(skin, roofNumber);
        if (auto* neon = dynamic_cast<const NeonCarSkinDefinition*>(&skin))
            CarView::Apply(Neon, neon->NeonMaterial);
        else if (Neon)
            Neon->SetColor(Neon->GetColor().WithAlpha(0));
    }
};

class NeonCarViewInSlot : public NeonView<CarViewInSlot>
{
};
class NeonCarViewOnTrack : public NeonView<CarViewOnTrack>
{
};

} // namespace game
