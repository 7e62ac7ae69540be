#pragma once

#include "game/skins/parts/CarParts.h"

namespace game
{

enum class UnitViewType
{
    FrontInSlot = 0,
    TopOnTrack = 1
};

class PlanePartDefinition : public APartDefinition
{
public:
    static void Describe(TypeBuilder<PlanePartDefinition>& type);

    Ref<Sprite> MainSprite, TopViewSprite;
    Sprite* GetSprite(UnitViewType viewType) const;
};

class PlanePropellerDefinition : public PlanePartDefinition
{
};
class PlaneTailDefinition : public PlanePartDefinition
{
};

// Sits on the template of a plane's body.
class IPlaneBodyView
{
public:
    virtual ~IPlaneBodyView() = default;
    virtual bool HasTopAttachment() const = 0; // whether there is something on its roof
};

class PlaneBodyDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<PlaneBodyDefinition>& type);

    Ref<SceneObject> BodyTemplate, TopBodyTemplate;
    bool HasTopAttachment() const;
};

class PlaneWingsDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<PlaneWingsDefinition>& type);

    Ref<SceneObject> LeftWingTemplate, RightWingTemplate, LeftWingTopTemplate, RightWingTopTemplate;

    SceneObject* GetLeftWingTemplate(UnitViewType viewType) const;
    SceneObject* GetRightWingTemplate(UnitViewType viewType) const;
    bool HasLeftWing() const { return bool(LeftWingTemplate); }
    bool HasRightWing() const { return bool(RightWingTemplate); }
};

} // namespace game
