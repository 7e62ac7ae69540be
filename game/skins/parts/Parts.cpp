#include "game/skins/parts/CarParts.h"
#include "game/skins/parts/PlaneParts.h"
#include "game/skins/parts/TankParts.h"

namespace game
{

// ---- Cars -----------------------------------------------------------------------------------------

void CarPartSprites::Describe(TypeBuilder<CarPartSprites>& type)
{
    type.Field("inSlot", &CarPartSprites::InSlot).Field("onTrack", &CarPartSprites::OnTrack);
}

void CarBuildDefinition::Describe(TypeBuilder<CarBuildDefinition>& type)
{
    type.Base<Asset>()
        .Field("inSlot", &CarBuildDefinition::TemplateInSlot)
        .Field("onTrack", &CarBuildDefinition::TemplateOnTrack)
        .Field("oldBody", &CarBuildDefinition::BodySpritesOld)
        .Field("newBody", &CarBuildDefinition::BodySpritesNew);
}

void CarPartDefinition::Describe(TypeBuilder<CarPartDefinition>& type)
{
    type.Base<APartDefinition>()
        .Field("compatibleBuilds", &CarPartDefinition::CompatibleBuilds)
        .Field("sprites", &CarPartDefinition::Sprites);
}

void CarBodyDetailDefinition::Describe(TypeBuilder<CarBodyDetailDefinition>& type)
{
    type.Base<CarPartDefinition>()
        .Field("appearsWithPaint", &CarBodyDetailDefinition::IsAffectedByPaintMask)
        .Field("unpainted", &CarBodyDetailDefinition::UnpaintedState);
}

// ---- Tanks ----------------------------------------------------------------------------------------

void TankPartDefinition::Describe(TypeBuilder<TankPartDefinition>& type)
{
    type.Base<APartDefinition>()
        .Field("sprite", &TankPartDefinition::MainSprite)
        .Field("otherSide", &TankPartDefinition::OtherSideSprite);
}

void TankTracksDefinition::Describe(TypeBuilder<TankTracksDefinition>& type)
{
    type.Base<TankPartDefinition>()
        .Field("rolling", &TankTracksDefinition::AnimRollingSprite)
        .Field("rollingOtherSide", &TankTracksDefinition::AnimRollingSpriteOtherSide);
}

// ---- Planes ---------------------------------------------------------------------------------------

namespace
{

template <class T>
T* ForView(UnitViewType viewType, const Ref<T>& front, const Ref<T>& top)
{
    switch (viewType)
    {
    case UnitViewType::FrontInSlot:
        return front;
    case UnitViewType::TopOnTrack:
        return top;
    }
    throw ArgumentOutOfRange("viewType");
}

} // namespace

void PlanePartDefinition::Describe(TypeBuilder<PlanePartDefinition>& type)
{
    type.Base<APartDefinition>()
        .Field("front", &PlanePartDefinition::MainSprite)
        .Field("top", &PlanePartDefinition::TopViewSprite);
}

Sprite* PlanePartDefinition::GetSprite(UnitViewType viewType) const
{
    return ForView(viewType, MainSprite, TopViewSprite);
}

void PlaneBodyDefinition::Describe(TypeBuilder<PlaneBodyDefinition>& type)
{
    type.Base<Asset>()
        .Field("front", &PlaneBodyDefinition::BodyTemplate)
        .Field("top", &PlaneBodyDefinition::TopBodyTemplate);
}

bool PlaneBodyDefinition::HasTopAttachment() const
{
    auto* view = BodyTemplate ? BodyTemplate->Get<IPlaneBodyView>() : nullptr;
    return view && view->HasTopAttachment();
}

void PlaneWingsDefinition::Describe(TypeBuilder<PlaneWingsDefinition>& type)
{
    type.Base<Asset>()
        .Field("left", &PlaneWingsDefinition::LeftWingTemplate)
        .Field("right", &PlaneWingsDefinition::RightWingTemplate)
        .Field("leftTop", &PlaneWingsDefinition::LeftWingTopTemplate)
        .Field("rightTop", &PlaneWingsDefinition::RightWingTopTemplate);
}

SceneObject* PlaneWingsDefinition::GetLeftWingTemplate(UnitViewType viewType) const
{
    return ForView(viewType, LeftWingTemplate, LeftWingTopTemplate);
}

SceneObject* PlaneWingsDefinition::GetRightWingTemplate(UnitViewType viewType) const
{
    return ForView(viewType, RightWingTemplate, RightWingTopTemplate);
}

} // namespace game
