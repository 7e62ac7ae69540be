#include "game/skins/views/vehicles/PlaneViews.h"

namespace game
{

void PartView::Describe(TypeBuilder<PartView>& type)
{
    type.Field("base", &PartView::BaseLayer, Field::Main).Field("paint", &PartView::PaintLayer);
}

void PartView::Apply(Sprite* sprite, const UnitMaterial& material) const
{
    AColorableView::Apply(BaseLayer, sprite);
    AColorableView::Apply(PaintLayer, sprite, material);
}

void APlaneView::Describe(TypeBuilder<APlaneView>& type)
{
    type.Base<AVehicleView>()
        .Implements<IPlaneBodyView>()
        .Field("body", &APlaneView::Body)
        .Field("bodyPaint", &APlaneView::BodyPaint)
        .Field("paint", &APlaneView::BodyPaintAnim)
        .Field("wingLeft", &APlaneView::WingParentLeft)
        .Field("wingRight", &APlaneView::WingParentRight)
        .Field("propeller", &APlaneView::Propeller)
        .Field("tail", &APlaneView::Tail)
        .Field("details", &APlaneView::Details)
        .Field("hasTop", &APlaneView::_hasTopAttachment);
}

void APlaneView::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    if (auto* plane = dynamic_cast<const PlaneSkinDefinition*>(&skin))
        ApplySkin(*plane);
}

void APlaneView::ApplySkin(const PlaneSkinDefinition& skin)
{
    const UnitViewType view = GetViewType();
    Apply(BodyPaint, skin.BodyMaterial);
    Propeller.Apply(skin.Propeller ? skin.Propeller->GetSprite(view) : nullptr,
                    skin.UsePropellerMaterial ? skin.PropellerMaterial : skin.BodyMaterial);
    Tail.Apply(skin.Tail ? skin.Tail->GetSprite(view) : nullptr,
               skin.UseTailMaterial ? skin.TailMaterial : skin.BodyMaterial);
    if (Details)
        Details->ApplySkin(skin.DetailColors, skin.BodyMaterial, BodyPaintAnim);

    const PlaneWingsDefinition* wings = skin.Wings;
    ApplyWing(_wingLeftView, wings ? wings->GetLeftWingTemplate(view) : nullptr, WingParentLeft, skin);
    ApplyWing(_wingRightView, wings ? wings->GetRightWingTemplate(view) : nullptr, WingParentRight, skin);
}

void APlaneView::ApplyWing(Ref<PlaneWingView>& wing, const SceneObject* original, SceneObject* parent,
                           const PlaneSkinDefinition& skin)
{
    if (!parent)
        return;
    SetTemplateInstance(wing, original, *parent);
    if (wing)
        wing->ApplySkin(skin.WingsSkin, skin.BodyMaterial, BodyPaintAnim);
}

void PlaneViewInSlot::ApplySkin(const PlaneSkinDefinition& skin)
{
    APlaneView::ApplySkin(skin);
    PaintCan.SetColor(skin.PaintOver(skin.BodyMaterial));
}

} // namespace game
