#pragma once

#include "engine/motion/Tween.h"
#include "engine/sound/Audio.h"
#include "game/board/items/SlotUnitControllerAlwaysEarning.h"
#include "game/board/themes/AssembledView.h"
#include "game/skins/units/SpriteSkins.h"
#include "game/skins/units/TankSkins.h"

// Other units that earn in their slots.
namespace game
{

class Tank2View;
class TankView;
class PuppetView;

// Fires when its round pays. The coins fly when the shot has left the gun.
class AShootingSlotUnit : public SlotUnitControllerAlwaysEarning
{
public:
    static void Describe(TypeBuilder<AShootingSlotUnit>& type);

    void OnDespawned() override;

protected:
    void OnFinishReached(CurrencyAmount earnings) override;
    virtual void Shoot() = 0;
    virtual AudioClip* OwnShootSound() const { return nullptr; } // null: the theme's sound

    AssembledView _view;

private:
    Tween _shot;
};

class TankSlotUnitController : public AShootingSlotUnit
{
protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;
    void Shoot() override;
    AudioClip* OwnShootSound() const override;

private:
    Ref<TankView> _currentInstanceView;
};

// Machines of very different sizes.
class Tanks2SlotUnitController : public AShootingSlotUnit
{
public:
    static void Describe(TypeBuilder<Tanks2SlotUnitController>& type);

    float GetScale() const override { return _currentSkin ? _currentSkin->GetAdjustedScale() : 1; }
    void OnDespawned() override;

protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;
    void Shoot() override;

private:
    void OnMaxSizeChanged();

    Ref<Tank2View> _currentInstanceView;
    Ref<Tanks2UnitSkinDefinition> _currentSkin;
    Ref<SceneObject> _ghost; // the pale picture, as large as the machine
};

class GemSlotUnitController : public SlotUnitControllerAlwaysEarning
{
public:
    static void Describe(TypeBuilder<GemSlotUnitController>& type);

protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;

private:
    Ref<Image> _coloredBg; // takes the gem's colour but keeps its own alpha
};

// A soccer player waiting for a turn.
class PuppetSlotUnitController : public SlotUnitController
{
public:
    static void Describe(TypeBuilder<PuppetSlotUnitController>& type);

protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;

private:
    Ref<game::PuppetView> PuppetView;
};

} // namespace game
