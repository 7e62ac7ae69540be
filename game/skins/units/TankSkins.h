#pragma once

#include "game/skins/parts/TankParts.h"
#include "game/skins/units/ARelativeUnitSkin.h"
#include "game/skins/views/MultiColorablePartsSkin.h"

namespace game
{

enum class TankPartType
{
    Any = -1,
    Undefined = 0,
    Bumper = 1,
    Exhaust = 2,
    Tower = 4,
    TracksFL = 8, // front left
    TracksFR = 16,
    TracksML = 32,
    TracksMR = 64,
    TracksRL = 128,
    TracksRR = 256
};

} // namespace game

template <>
struct engine::EnumValues<game::TankPartType>
{
    using enum game::TankPartType;
    static constexpr game::TankPartType List[] = {Any,      Undefined, Bumper,   Exhaust,  Tower,   TracksFL,
                                                  TracksFR, TracksML,  TracksMR, TracksRL, TracksRR};
};

namespace game
{

enum class TankAttachmentSides
{
    BothSides = 0,
    LeftSideOnly = 1,
    RightSideOnly = 2
};

enum class TankTracksRow
{
    Front,
    Middle,
    Rear
};

// Sits on the template of a chassis.
class ITankChassisView
{
public:
    virtual ~ITankChassisView() = default;
    virtual bool HasTracks(TankTracksRow row) const = 0; // whether there is room for tracks on either side
};

struct TankTracksSkin
{
    static void Describe(TypeBuilder<TankTracksSkin>& type);

    Ref<TankTracksDefinition> Tracks;
    Ref<TankFenderDefinition> Fender;
    bool UseFenderMaterial = false;
    UnitMaterial FenderMaterial;
    Ref<SceneObject> AttachmentTemplate;
    TankAttachmentSides AttachmentSide = TankAttachmentSides::BothSides;
    MultiColorablePartsSkin AttachmentSkin;

    bool HasFender() const { return bool(Fender); }
    bool UsesFenderMaterial() const { return Fender && UseFenderMaterial; }
    bool HasAttachment() const { return bool(AttachmentTemplate); }
};

class TankSkinDefinition : public WithOnePicture<AVehicleSkinDefinition<TankPartType>>
{
public:
    static void Describe(TypeBuilder<TankSkinDefinition>& type);

    Ref<SceneObject> ChassisTemplate;
    UnitMaterial ChassisMaterial;
    Ref<TankBumperDefinition> Bumper;
    bool UseBumperMaterial = true;
    UnitMaterial BumperMaterial;
    Ref<TankExhaustDefinition> Exhaust;
    bool UseExhaustMaterial = true;
    UnitMaterial ExhaustMaterial;
    Ref<SceneObject> TowerTemplate;
    MultiColorablePartsSkin TowerSkin, DetailColors;
    TankTracksSkin TracksFront, TracksMiddle, TracksRear;

    bool CanHaveFrontTracks() const { return CanHaveTracks(TankTracksRow::Front); }
    bool CanHaveMiddleTracks() const { return CanHaveTracks(TankTracksRow::Middle); }
    bool CanHaveRearTracks() const { return CanHaveTracks(TankTracksRow::Rear); }
    bool HasPart(TankPartType type) const override;

private:
    bool CanHaveTracks(TankTracksRow row) const;
};

// Drawn machines that shoot from their slot.
class Tanks2UnitSkinDefinition : public ARelativeUnitSkin
{
public:
    static void Describe(TypeBuilder<Tanks2UnitSkinDefinition>& type);

    Ref<SceneObject> TemplateOverride;
    Color TrailColor;
    glm::vec2 MuzzleFlashPosition{0.5f}; // as fractions of the picture

    void SetSpriteFront(Sprite* sprite) override { _spriteFront = sprite; }
    Color GetTurboTrailColor() const override { return TrailColor; }

protected:
    static constexpr float MinRelativeScale = 0.66f;
    float AdjustRelativeScale(float relativeScale) const override
    {
        return std::max(MinRelativeScale, relativeScale);
    }
};

} // namespace game
