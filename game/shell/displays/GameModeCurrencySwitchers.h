#pragma once

#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "engine/ui/Material.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/elements/AGameModeElementSwitcher.h"

namespace game
{

// Takes the look of one of the mode's currencies. The mode sets its currencies' skins when it begins.
class AGameModeCurrencySwitcher : public AGameModeElementSwitcher
{
public:
    static void Describe(TypeBuilder<AGameModeCurrencySwitcher>& type);

    game::GameModeCurrencyID GameModeCurrencyID = game::GameModeCurrencyID::Undefined;
    void SwitchByGameMode(const AGameModeSkin& skin) override;

protected:
    virtual void SwitchByCurrency(const CurrencyDefinition& currency) = 0;
};

class GameModeCurrencyColorSwitcher : public AGameModeCurrencySwitcher
{
public:
    static void Describe(TypeBuilder<GameModeCurrencyColorSwitcher>& type);
    bool UseBackgroundColor = false; // otherwise the colour of its texts

protected:
    void SwitchByCurrency(const CurrencyDefinition& currency) override;

private:
    Ref<Graphic> _targetGraphic;
};

class GameModeCurrencyIconSwitcher : public AGameModeCurrencySwitcher
{
public:
    static void Describe(TypeBuilder<GameModeCurrencyIconSwitcher>& type);
    velk::SpriteSize SpriteSize = velk::SpriteSize::Normal;

protected:
    void SwitchByCurrency(const CurrencyDefinition& currency) override;

private:
    Ref<Image> _targetImage;
};

// Shows small pictures of the currency as particles.
class GameModeCurrrencyParticleSwitcher : public AGameModeCurrencySwitcher
{
public:
    static void Describe(TypeBuilder<GameModeCurrrencyParticleSwitcher>& type);

protected:
    void SwitchByCurrency(const CurrencyDefinition& currency) override;

private:
    void SwitchEffect(ParticleSystem& system, const CurrencyDefinition& currency);

    Ref<Material> _targetMaterial; // null: the object's particle system, or a copy for its graphic
    CurrencyID _drawnFor = CurrencyID::Undefined; // the effect's own pictures already show this one
    Ref<ParticleEffect> _effect;                  // as defined in content
};

} // namespace game
