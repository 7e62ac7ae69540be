#pragma once

#include "engine/motion/Tween.h"
#include "engine/sound/Audio.h"
#include "game/board/items/SlotUnitControllerAlwaysEarning.h"
#include "game/board/themes/AssembledView.h"
#include "game/skins/units/SpriteSkins.h"
#include "game/skins/units/TankSkins.h"

// What else earns on its slot.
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
    virtual AudioClip* OwnShootSound() const { return nullptr; } // null: that of the theme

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
    Ref<Image> _coloredBg; // shines in the gem's colour, as brightly as it was made
};

// A soccer player who waits for his turn.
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
