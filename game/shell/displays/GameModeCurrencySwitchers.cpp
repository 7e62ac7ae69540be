#include "game/shell/displays/GameModeCurrencySwitchers.h"

#include "framework/data/currency/Currency.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void AGameModeCurrencySwitcher::Describe(TypeBuilder<AGameModeCurrencySwitcher>& type)
{
    type.Base<AGameModeElementSwitcher>().Field("currency", &AGameModeCurrencySwitcher::GameModeCurrencyID,
                                                Field::Main);
}

void AGameModeCurrencySwitcher::SwitchByGameMode(const AGameModeSkin&)
{
    if (!Currency::Instance() || GameModeCurrencyID == game::GameModeCurrencyID::Undefined)
        return;
    if (Ref<CurrencyDefinition> currency =
            Currency::Instance()->GetCurrencyDefinition(GameMode::GetGameModeCurrency(GameModeCurrencyID)))
        SwitchByCurrency(*currency);
}

void GameModeCurrencyColorSwitcher::Describe(TypeBuilder<GameModeCurrencyColorSwitcher>& type)
{
    type.Base<AGameModeCurrencySwitcher>()
        .Field("background", &GameModeCurrencyColorSwitcher::UseBackgroundColor)
        .Field("target", &GameModeCurrencyColorSwitcher::_targetGraphic);
}

void GameModeCurrencyColorSwitcher::SwitchByCurrency(const CurrencyDefinition& currency)
{
    if (Target(_targetGraphic))
        _targetGraphic->SetColor(UseBackgroundColor ? currency.BackgroundColor() : currency.TextColor());
}

void GameModeCurrencyIconSwitcher::Describe(TypeBuilder<GameModeCurrencyIconSwitcher>& type)
{
    type.Base<AGameModeCurrencySwitcher>()
        .Field("size", &GameModeCurrencyIconSwitcher::SpriteSize)
        .Field("target", &GameModeCurrencyIconSwitcher::_targetImage);
}

void GameModeCurrencyIconSwitcher::SwitchByCurrency(const CurrencyDefinition& currency)
{
    if (Target(_targetImage))
        _targetImage->SetSprite(currency.GetSprite(SpriteSize));
}

void GameModeCurrrencyParticleSwitcher::Describe(TypeBuilder<GameModeCurrrencyParticleSwitcher>& type)
{
    type.Base<AGameModeCurrencySwitcher>()
        .Field("target", &GameModeCurrrencyParticleSwitcher::_targetMaterial)
        .Field("drawnFor", &GameModeCurrrencyParticleSwitcher::_drawnFor);
}

void GameModeCurrrencyParticleSwitcher::SwitchByCurrency(const CurrencyDefinition& currency)
{
    if (auto* system = Get<ParticleSystem>(); system && !_targetMaterial)
        return SwitchEffect(*system, currency);
    if (auto* particles = Get<Graphic>(); particles && !_targetMaterial)
        _targetMaterial = &particles->OwnMaterial();
    if (_targetMaterial)
        _targetMaterial->SetTexture(draw::PropertyIdOf("_MainTex"), currency.ParticleTexture());
}

void GameModeCurrrencyParticleSwitcher::SwitchEffect(ParticleSystem& system,
                                                     const CurrencyDefinition& currency)
{
    if (!_effect)
        _effect = system.Effect();
    const Ref<Sprite> picture = currency.GetSprite(SpriteSize::Small);
    if (!_effect || !picture || currency.ID == _drawnFor)
        return system.SetEffect(_effect);
    const Ref<ParticleEffect> effect = Clone(*_effect);
    effect->Sprites = {picture};
    system.SetEffect(effect);
}

} // namespace game
