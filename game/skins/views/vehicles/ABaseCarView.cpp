#include "game/skins/views/vehicles/ABaseCarView.h"

namespace game
{

void ABaseCarView::Describe(TypeBuilder<ABaseCarView>& type)
{
    type.Base<AVehicleView>()
        .Field("bumper", &ABaseCarView::Bumper)
        .Field("exhaust", &ABaseCarView::Exhaust)
        .Field("oldBody", &ABaseCarView::OldBody)
        .Field("newBody", &ABaseCarView::NewBody)
        .Field("bodyDetail", &ABaseCarView::BodyDetail)
        .Field("wheelFL", &ABaseCarView::WheelFL)
        .Field("wheelFR", &ABaseCarView::WheelFR)
        .Field("wheelRL", &ABaseCarView::WheelRL)
        .Field("wheelRR", &ABaseCarView::WheelRR)
        .Field("wheelFDetail", &ABaseCarView::WheelFDetail)
        .Field("wheelRDetail", &ABaseCarView::WheelRDetail);
}

void ABaseCarView::ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber)
{
    if (auto* car = dynamic_cast<const CarSkinDefinition*>(&skin))
        ApplySkin(*car, roofNumber);
}

void ABaseCarView::ApplySkin(const CarSkinDefinition& skin, Sprite*)
{
    ApplyPart(Bumper, skin.FrontAttachment, skin.FrontAttachmentMaterial);
    ApplyPart(Exhaust, skin.BackAttachment, skin.BackAttachmentMaterial);
    if (OldBody)
        OldBody->SetSprite(skin.Build ? GetSprite(skin.Build->BodySpritesOld) : nullptr);
    Apply(NewBody, skin.Build ? GetSprite(skin.Build->BodySpritesNew) : nullptr, skin.BodyMaterial);
    ApplyBodyDetails(skin.BodyDetailLayers);
    for (Image* wheel : {WheelFL.Get(), WheelFR.Get(), WheelRL.Get(), WheelRR.Get()})
        ApplyPart(wheel, skin.Wheel, skin.WheelMaterial);
    for (Image* detail : {WheelFDetail.Get(), WheelRDetail.Get()})
        ApplyPart(detail, skin.WheelDetail, skin.WheelDetailMaterial);
}

void ABaseCarView::ApplyBodyDetails(const std::vector<BodyDetailLayer>& details)
{
    if (!BodyDetail)
        return;
    _bodyDetailLayers.Begin(*BodyDetail);
    for (const auto& [detail, material] : details)
    {
        if (!detail)
            continue;
        const bool isPainted = detail->IsAffectedByPaintMask;
        if (isPainted && detail->UnpaintedState && ShowsUnpaintedDetails())
            Apply(&_bodyDetailLayers.ShowNext(false), detail->UnpaintedState, UnitMaterial());
        ApplyPart(&_bodyDetailLayers.ShowNext(isPainted), detail, material);
    }
    _bodyDetailLayers.HideUnused();
}

} // namespace game
