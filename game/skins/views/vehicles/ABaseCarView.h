#pragma once

#include "game/skins/units/CarSkins.h"
#include "game/skins/views/vehicles/AVehicleView.h"
#include "game/skins/views/vehicles/DetailLayers.h"

namespace game
{

// A car assembled from parts, seen from the front or from above. Pictures that the template lacks are
// skipped; parts that the unit lacks are hidden.
class ABaseCarView : public AVehicleView
{
public:
    static void Describe(TypeBuilder<ABaseCarView>& type);

    Ref<Image> Bumper, Exhaust, OldBody, NewBody, BodyDetail;
    Ref<Image> WheelFL, WheelFR, WheelRL, WheelRR, WheelFDetail, WheelRDetail;

    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
    virtual void ApplySkin(const CarSkinDefinition& skin, Sprite* roofNumber);

protected:
    virtual Sprite* GetSprite(const CarPartSprites& part) const = 0;
    // Whether details are also shown unpainted, because the body can be seen before it is painted.
    virtual bool ShowsUnpaintedDetails() const { return false; }

    Sprite* SpriteOf(const CarPartDefinition* part) const
    {
        return part ? GetSprite(part->Sprites) : nullptr;
    }

    void ApplyPart(Image* image, const CarPartDefinition* part, const UnitMaterial& material) const
    {
        Apply(image, SpriteOf(part), material);
    }

private:
    void ApplyBodyDetails(const std::vector<BodyDetailLayer>& details);

    DetailLayers _bodyDetailLayers;
};

} // namespace game
