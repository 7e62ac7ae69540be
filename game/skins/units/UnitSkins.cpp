#include "engine/ui/Term.h"
#include "game/model/values/UnitRelativeSizeHelper.h"
#include "game/skins/units/AnimalSkins.h"
#include "game/skins/units/CarSkins.h"
#include "game/skins/units/PlaneSkin.h"
#include "game/skins/units/SpriteSkins.h"
#include "game/skins/units/TankSkins.h"

namespace game
{

void AUnitSkinDefinition::Describe(TypeBuilder<AUnitSkinDefinition>& type)
{
    TermField(type.Field("number", &AUnitSkinDefinition::Number), "name", &AUnitSkinDefinition::DisplayName)
        .Field("nameSprite", &AUnitSkinDefinition::_nameSprite)
        .Field("large", &AUnitSkinDefinition::_spriteLarge)
        .Field("ghost", &AUnitSkinDefinition::_spriteGhost);
}

// ---- Units of different sizes ---------------------------------------------------------------------

void ARelativeUnitSkin::Describe(TypeBuilder<ARelativeUnitSkin>& type)
{
    type.Base<AUnitSkinDefinition>()
        .Field("sprite", &ARelativeUnitSkin::_spriteFront)
        .Field("weight", &ARelativeUnitSkin::_scaleWeight)
        .Field("baseScale", &ARelativeUnitSkin::_baseScale)
        .Field("scaleMultiplier", &ARelativeUnitSkin::_scaleMultiplier);
}

float ARelativeUnitSkin::GetAdjustedScale() const
{
    const float scale = _scaleMultiplier * _baseScale;
    const float largest = UnitRelativeSizeHelper::Instance().CurrentMaxSize();
    return largest > 0 ? scale * AdjustRelativeScale(_scaleWeight / largest) : scale;
}

// ---- Cars and trucks ------------------------------------------------------------------------------

void BodyDetailLayer::Describe(TypeBuilder<BodyDetailLayer>& type)
{
    type.Field("detail", &BodyDetailLayer::BodyDetail)
        .Field("material", &BodyDetailLayer::BodyDetailMaterial);
}

void CarSkinDefinition::Describe(TypeBuilder<CarSkinDefinition>& type)
{
    type.Base<WithTwoPictures<AVehicleSkinDefinition<CarPartType>>>()
        .Field("build", &CarSkinDefinition::Build)
        .Field("bodyMaterial", &CarSkinDefinition::BodyMaterial)
        .Field("frontAttachment", &CarSkinDefinition::FrontAttachment)
        .Field("frontAttachmentMaterial", &CarSkinDefinition::FrontAttachmentMaterial)
        .Field("backAttachment", &CarSkinDefinition::BackAttachment)
        .Field("backAttachmentMaterial", &CarSkinDefinition::BackAttachmentMaterial)
        .Field("wheel", &CarSkinDefinition::Wheel)
        .Field("wheelMaterial", &CarSkinDefinition::WheelMaterial)
        .Field("wheelDetail", &CarSkinDefinition::WheelDetail)
        .Field("wheelDetailMaterial", &CarSkinDefinition::WheelDetailMaterial)
        .Field("bodyDetails", &CarSkinDefinition::BodyDetailLayers);
}

bool CarSkinDefinition::HasPart(CarPartType type) const
{
    switch (type)
    {
    case CarPartType::Any:
    case CarPartType::Undefined:
        return true;
    case CarPartType::FrontAttachment:
        return bool(FrontAttachment);
    case CarPartType::BackAttachment:
        return bool(BackAttachment);
    case CarPartType::Wheel:
        return bool(Wheel);
    case CarPartType::WheelDetail:
        return bool(WheelDetail);
    case CarPartType::BodyDetail:
        return !BodyDetailLayers.empty();
    }
    return false;
}

void NeonCarSkinDefinition::Describe(TypeBuilder<NeonCarSkinDefinition>& type)
{
    type.Base<CarSkinDefinition>().Field("neonMaterial", &NeonCarSkinDefinition::NeonMaterial);
}

void CargoDetailLayer::Describe(TypeBuilder<CargoDetailLayer>& type)
{
    type.Field("detail", &CargoDetailLayer::CargoDetail)
        .Field("material", &CargoDetailLayer::CargoDetailMaterial);
}

void TruckSkinDefinition::Describe(TypeBuilder<TruckSkinDefinition>& type)
{
    type.Base<CarSkinDefinition>().Field("cargoDetails", &TruckSkinDefinition::CargoDetailLayers);
}

// ---- Tanks ----------------------------------------------------------------------------------------

void TankTracksSkin::Describe(TypeBuilder<TankTracksSkin>& type)
{
    type.Field("tracks", &TankTracksSkin::Tracks)
        .Field("fender", &TankTracksSkin::Fender)
        .Field("useFenderMaterial", &TankTracksSkin::UseFenderMaterial)
        .Field("fenderMaterial", &TankTracksSkin::FenderMaterial)
        .Field("attachment", &TankTracksSkin::AttachmentTemplate)
        .Field("attachmentSide", &TankTracksSkin::AttachmentSide)
        .Field("attachmentColors", &TankTracksSkin::AttachmentSkin);
}

void TankSkinDefinition::Describe(TypeBuilder<TankSkinDefinition>& type)
{
    type.Base<WithOnePicture<AVehicleSkinDefinition<TankPartType>>>()
        .Field("chassis", &TankSkinDefinition::ChassisTemplate)
        .Field("chassisMaterial", &TankSkinDefinition::ChassisMaterial)
        .Field("bumper", &TankSkinDefinition::Bumper)
        .Field("useBumperMaterial", &TankSkinDefinition::UseBumperMaterial)
        .Field("bumperMaterial", &TankSkinDefinition::BumperMaterial)
        .Field("exhaust", &TankSkinDefinition::Exhaust)
        .Field("useExhaustMaterial", &TankSkinDefinition::UseExhaustMaterial)
        .Field("exhaustMaterial", &TankSkinDefinition::ExhaustMaterial)
        .Field("tower", &TankSkinDefinition::TowerTemplate)
        .Field("towerColors", &TankSkinDefinition::TowerSkin)
        .Field("detailColors", &TankSkinDefinition::DetailColors)
        .Field("tracksFront", &TankSkinDefinition::TracksFront)
        .Field("tracksMiddle", &TankSkinDefinition::TracksMiddle)
        .Field("tracksRear", &TankSkinDefinition::TracksRear);
}

bool TankSkinDefinition::CanHaveTracks(TankTracksRow row) const
{
    auto* chassis = ChassisTemplate ? ChassisTemplate->Get<ITankChassisView>() : nullptr;
    return chassis && chassis->HasTracks(row);
}

bool TankSkinDefinition::HasPart(TankPartType type) const
{
    switch (type)
    {
    case TankPartType::Any:
    case TankPartType::Undefined:
        return true;
    case TankPartType::Bumper:
        return bool(Bumper);
    case TankPartType::Exhaust:
        return bool(Exhaust);
    case TankPartType::Tower:
        return bool(TowerTemplate);
    case TankPartType::TracksFL:
    case TankPartType::TracksFR:
        return CanHaveFrontTracks() && TracksFront.Tracks;
    case TankPartType::TracksML:
    case TankPartType::TracksMR:
        return CanHaveMiddleTracks() && TracksMiddle.Tracks;
    case TankPartType::TracksRL:
    case TankPartType::TracksRR:
        return CanHaveRearTracks() && TracksRear.Tracks;
    }
    return false;
}

void Tanks2UnitSkinDefinition::Describe(TypeBuilder<Tanks2UnitSkinDefinition>& type)
{
    type.Base<ARelativeUnitSkin>()
        .Field("template", &Tanks2UnitSkinDefinition::TemplateOverride)
        .Field("trail", &Tanks2UnitSkinDefinition::TrailColor)
        .Field("muzzle", &Tanks2UnitSkinDefinition::MuzzleFlashPosition);
}

// ---- Planes ---------------------------------------------------------------------------------------

void PlaneSkinDefinition::Describe(TypeBuilder<PlaneSkinDefinition>& type)
{
    type.Base<WithTwoPictures<AVehicleSkinDefinition<PlanePartType>>>()
        .Field("body", &PlaneSkinDefinition::Body)
        .Field("bodyMaterial", &PlaneSkinDefinition::BodyMaterial)
        .Field("propeller", &PlaneSkinDefinition::Propeller)
        .Field("usePropellerMaterial", &PlaneSkinDefinition::UsePropellerMaterial)
        .Field("propellerMaterial", &PlaneSkinDefinition::PropellerMaterial)
        .Field("tail", &PlaneSkinDefinition::Tail)
        .Field("useTailMaterial", &PlaneSkinDefinition::UseTailMaterial)
        .Field("tailMaterial", &PlaneSkinDefinition::TailMaterial)
        .Field("wings", &PlaneSkinDefinition::Wings)
        .Field("wingsColors", &PlaneSkinDefinition::WingsSkin)
        .Field("detailColors", &PlaneSkinDefinition::DetailColors);
}

bool PlaneSkinDefinition::HasPart(PlanePartType type) const
{
    switch (type)
    {
    case PlanePartType::Any:
    case PlanePartType::Undefined:
        return true;
    case PlanePartType::Propeller:
        return bool(Propeller);
    case PlanePartType::Tail:
        return bool(Tail);
    case PlanePartType::WingLeft:
        return Wings && Wings->HasLeftWing();
    case PlanePartType::WingRight:
        return Wings && Wings->HasRightWing();
    case PlanePartType::TopAttachment:
        return Body && Body->HasTopAttachment();
    }
    throw ArgumentOutOfRange("type");
}

// ---- Animals --------------------------------------------------------------------------------------

void AnimalSkinDefinitionNew::Describe(TypeBuilder<AnimalSkinDefinitionNew>& type)
{
    type.Base<WithOnePicture<AUnitSkinDefinition>>()
        .Field("pillow", &AnimalSkinDefinitionNew::PillowColor)
        .Field("effects", &AnimalSkinDefinitionNew::EffectsColor)
        .Field("template", &AnimalSkinDefinitionNew::TemplateOverride)
        .Field("head", &AnimalSkinDefinitionNew::HeadSprite)
        .Field("eyesAccessory", &AnimalSkinDefinitionNew::EyesAccessorySprite)
        .Field("body", &AnimalSkinDefinitionNew::BodySprite)
        .Field("tail", &AnimalSkinDefinitionNew::TailSprite)
        .Field("eyes", &AnimalSkinDefinitionNew::EyesOpenSprite);
}

void AnimalSkinDefinitionOld::Describe(TypeBuilder<AnimalSkinDefinitionOld>& type)
{
    type.Base<WithOnePicture<AUnitSkinDefinition>>()
        .Field("pillow", &AnimalSkinDefinitionOld::PillowColor)
        .Field("template", &AnimalSkinDefinitionOld::Template)
        .Field("runTemplate", &AnimalSkinDefinitionOld::TrackRunTemplate);
}

void AnimalSkinDefinitionSmol::Describe(TypeBuilder<AnimalSkinDefinitionSmol>& type)
{
    type.Base<WithOnePicture<AUnitSkinDefinition>>()
        .Field("pillow", &AnimalSkinDefinitionSmol::PillowColor)
        .Field("effects", &AnimalSkinDefinitionSmol::EffectsColor)
        .Field("template", &AnimalSkinDefinitionSmol::TemplateOverride)
        .Field("body", &AnimalSkinDefinitionSmol::BodySprite)
        .Field("eyes", &AnimalSkinDefinitionSmol::EyesOpenSprite)
        .Field("ear", &AnimalSkinDefinitionSmol::EarSprite)
        .Field("leg", &AnimalSkinDefinitionSmol::LegSprite);
}

void SharkSkinDefinition::Describe(TypeBuilder<SharkSkinDefinition>& type)
{
    type.Base<WithOnePicture<AUnitSkinDefinition>>()
        .Field("effects", &SharkSkinDefinition::EffectsColor)
        .Field("trail", &SharkSkinDefinition::TrailGradient)
        .Field("template", &SharkSkinDefinition::TemplateOverride)
        .Field("tail", &SharkSkinDefinition::TailSprite)
        .Field("body", &SharkSkinDefinition::BodySprite)
        .Field("bodyUp", &SharkSkinDefinition::BodySpriteLayerUp)
        .Field("fin", &SharkSkinDefinition::FinSprite)
        .Field("eyelids", &SharkSkinDefinition::EyelidsSprite)
        .Field("accessory", &SharkSkinDefinition::HeadAccessorySprite);
}

void ZooUnitSkinDefinition::Describe(TypeBuilder<ZooUnitSkinDefinition>& type)
{
    type.Base<ARelativeUnitSkin>()
        .Field("effects", &ZooUnitSkinDefinition::EffectsColor)
        .Field("template", &ZooUnitSkinDefinition::TemplateOverride)
        .Field("standing", &ZooUnitSkinDefinition::StandingSprite)
        .Field("step", &ZooUnitSkinDefinition::StepSprite)
        .Field("shadow", &ZooUnitSkinDefinition::ShadowSprite)
        .Field("levelTextOffset", &ZooUnitSkinDefinition::LevelTextVerticalOffset)
        .Field("isFacingLeft", &ZooUnitSkinDefinition::IsFacingLeft);
}

// ---- Units with few pictures ----------------------------------------------------------------------

void GemSkinDefinition::Describe(TypeBuilder<GemSkinDefinition>& type)
{
    type.Base<WithOnePicture<AUnitSkinDefinition>>()
        .Field("template", &GemSkinDefinition::Template)
        .Field("color", &GemSkinDefinition::PrimaryColor);
}

void PuppetSkinDefinition::Describe(TypeBuilder<PuppetSkinDefinition>& type)
{
    type.Base<WithOnePicture<AUnitSkinDefinition>>()
        .Field("head", &PuppetSkinDefinition::HeadSprite)
        .Field("jersey", &PuppetSkinDefinition::JerseySprite)
        .Field("jerseyColor", &PuppetSkinDefinition::JerseyColor)
        .Field("jerseyDetail", &PuppetSkinDefinition::JerseyDetailSprite)
        .Field("jerseyDetailColor", &PuppetSkinDefinition::JerseyDetailColor)
        .Field("numberColor", &PuppetSkinDefinition::NumberColor)
        .Field("hand", &PuppetSkinDefinition::HandSprite)
        .Field("sleeveDetail", &PuppetSkinDefinition::SleeveDetailSprite)
        .Field("sleeveDetailColor", &PuppetSkinDefinition::SleeveDetailColor)
        .Field("glove", &PuppetSkinDefinition::GloveSprite)
        .Field("gloveColor", &PuppetSkinDefinition::GloveColor)
        .Field("boot", &PuppetSkinDefinition::BootSprite);
}

void PreRenderedUnitSkinDefinition::Describe(TypeBuilder<PreRenderedUnitSkinDefinition>& type)
{
    type.Base<AUnitSkinDefinition>()
        .Field("front", &PreRenderedUnitSkinDefinition::_spriteFront)
        .Field("top", &PreRenderedUnitSkinDefinition::_spriteTop)
        .Field("trail", &PreRenderedUnitSkinDefinition::TrailColor);
}

void PreRenderedIsometricUnitSkinDefinition::Describe(
    TypeBuilder<PreRenderedIsometricUnitSkinDefinition>& type)
{
    using Self = PreRenderedIsometricUnitSkinDefinition;
    type.Base<ARelativeUnitSkin>()
        .Field("shadow", &Self::CustomShadow)
        .Field("background", &Self::BackgroundLayer)
        .Field("foreground", &Self::ForegroundLayer)
        .Field("effects", &Self::EffectsColor)
        .Field("template", &Self::TemplateOverride);
}

void PreRenderedIsometricUnitSkinDefinition::Override(Sprite* front, Sprite* background, Sprite* foreground,
                                                      Sprite* shadow)
{
    _spriteFront = front;
    BackgroundLayer = background;
    ForegroundLayer = foreground;
    CustomShadow = shadow;
}

void PreRenderedIsometricUnitSkinDefinition::OverrideScaleWeight(float weight, bool resetOthers)
{
    _scaleWeight = weight;
    if (resetOthers)
        _baseScale = _scaleMultiplier = 1;
}

} // namespace game
