#pragma once

#include "game/skins/BaseGameModeSkin.h"
#include "game/skins/units/AnimalSkins.h"
#include "game/skins/units/CarSkins.h"
#include "game/skins/units/PlaneSkin.h"
#include "game/skins/units/SpriteSkins.h"
#include "game/skins/units/TankSkins.h"

// Each theme decides which templates show its units. A unit of another theme usually has none.
namespace game
{

// ---- Vehicles: their body brings the templates --------------------------------------------------

// Cars, and vehicles built like them.
template <class UnitSkin>
class CarThemeSkin : public BaseGameModeSkin<UnitSkin>
{
public:
    static void Describe(TypeBuilder<CarThemeSkin>& type)
    {
        type.template Base<BaseGameModeSkin<UnitSkin>>();
    }

    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const override
    {
        auto* car = dynamic_cast<const UnitSkin*>(unit);
        return car && car->Build ? car->Build->TemplateInSlot.Get() : nullptr;
    }

    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition* unit) const override
    {
        auto* car = dynamic_cast<const CarSkinDefinition*>(unit);
        return car && car->Build ? car->Build->TemplateOnTrack.Get() : nullptr;
    }
};

class GameModeSkin : public CarThemeSkin<CarSkinDefinition>
{
};
class NeonGameModeSkin : public CarThemeSkin<NeonCarSkinDefinition>
{
};
class TrucksGameModeSkin : public CarThemeSkin<TruckSkinDefinition>
{
};

class TanksGameModeSkin : public BaseGameModeSkin<TankSkinDefinition>
{
public:
    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const override;
    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition* unit) const override
    {
        return GetUnitTemplateInSlot(unit);
    }
};

class PlaneGameModeSkin : public BaseGameModeSkin<PlaneSkinDefinition>
{
public:
    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const override;
    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition* unit) const override;
};

// ---- Without a track: one template for all units, unless a unit brings its own ------------------

template <class UnitSkin>
class TracklessThemeSkin : public BaseGameModeSkin<UnitSkin>
{
public:
    static void Describe(TypeBuilder<TracklessThemeSkin>& type)
    {
        type.template Base<BaseGameModeSkin<UnitSkin>>()
            .Field("unitView", &TracklessThemeSkin::DefaultUnitTemplate)
            .Field("buildAnim", &TracklessThemeSkin::BuildAnimTemplate);
    }

    Ref<SceneObject> DefaultUnitTemplate;
    Ref<SceneObject> BuildAnimTemplate; // in the window for new units; if null, the same as in the slot

    SceneObject* GetUnitBuildAnimTemplate(const AUnitSkinDefinition* unit) const override
    {
        return BuildAnimTemplate ? BuildAnimTemplate.Get() : GetUnitTemplateInSlot(unit);
    }

    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const override
    {
        auto* unitSkin = dynamic_cast<const UnitSkin*>(unit);
        if (unitSkin && unitSkin->TemplateOverride)
            return unitSkin->TemplateOverride;
        return unitSkin || ShowsAnyUnit() ? DefaultUnitTemplate.Get() : nullptr;
    }
    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition*) const override { return nullptr; }

protected:
    // Whether the default template also shows units that aren't of this theme.
    virtual bool ShowsAnyUnit() const { return false; }
};

class Tanks2GameModeSkin : public TracklessThemeSkin<Tanks2UnitSkinDefinition>
{
public:
    // For tools: make each level larger than the previous one by a step, or multiply all sizes by a number.
    void AutoSetUpRelativeSizes(float step);
    void MultiplyAllSizes(float multiplier);

protected:
    bool ShowsAnyUnit() const override { return true; }
};

class AnimalsGameModeSkinNew : public TracklessThemeSkin<AnimalSkinDefinitionNew>
{
protected:
    bool ShowsAnyUnit() const override { return true; }
};

class AnimalsGameModeSkinSmol : public TracklessThemeSkin<AnimalSkinDefinitionSmol>
{
};
class SharksGameModeSkin : public TracklessThemeSkin<SharkSkinDefinition>
{
};
class ZooGameModeSkin : public TracklessThemeSkin<ZooUnitSkinDefinition>
{
};

class PrerenderedIsometricGameModeSkin : public TracklessThemeSkin<PreRenderedIsometricUnitSkinDefinition>
{
protected:
    bool ShowsAnyUnit() const override { return true; }
};

// ---- The same template in the slot and on the track ---------------------------------------------

// Each unit has its own template.
template <class UnitSkin>
class OwnTemplateThemeSkin : public BaseGameModeSkin<UnitSkin>
{
public:
    static void Describe(TypeBuilder<OwnTemplateThemeSkin>& type)
    {
        type.template Base<BaseGameModeSkin<UnitSkin>>();
    }

    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const override
    {
        auto* unitSkin = dynamic_cast<const UnitSkin*>(unit);
        return unitSkin ? unitSkin->Template.Get() : nullptr;
    }

    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition* unit) const override
    {
        return GetUnitTemplateInSlot(unit);
    }
};

class AnimalsGameModeSkinOld : public OwnTemplateThemeSkin<AnimalSkinDefinitionOld>
{
};

class GemsGameModeSkin : public OwnTemplateThemeSkin<GemSkinDefinition>
{
public:
    static void Describe(TypeBuilder<GemsGameModeSkin>& type);

    Ref<SceneObject> BuildAnimTemplate;

    SceneObject* GetUnitBuildAnimTemplate(const AUnitSkinDefinition*) const override
    {
        return BuildAnimTemplate;
    }
    // The window shines in the colour of its gem.
    void ReskinNewUnitDiscoveredWindow(const AUnitSkinDefinition& unit,
                                       const NewUnitWindowParts& window) const override;
    void UnReskinNewUnitDiscoveredWindow(const NewUnitWindowParts& window) const override;
};

class SportsGameModeSkin : public BaseGameModeSkin<PuppetSkinDefinition>
{
public:
    static void Describe(TypeBuilder<SportsGameModeSkin>& type);

    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition*) const override { return _puppetTemplate; }
    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition*) const override { return _puppetTemplate; }

private:
    Ref<SceneObject> _puppetTemplate;
};

// Units that are drawn pictures: the simplest way to make a new theme.
class PreRenderedGameModeSkin : public BaseGameModeSkin<PreRenderedUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<PreRenderedGameModeSkin>& type);

    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition*) const override
    {
        return _unitTemplateInSlot;
    }

    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition*) const override
    {
        return _unitTemplateOnTrack;
    }

private:
    Ref<SceneObject> _unitTemplateInSlot, _unitTemplateOnTrack;
};

} // namespace game
