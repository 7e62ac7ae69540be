#include "game/meta/rewards/RewardSkins.h"

#include "framework/data/currency/Currency.h"
#include "game/meta/rewards/MergerSimpleRewardsUtils.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void ABaseRewardSkin::Describe(TypeBuilder<ABaseRewardSkin>& type)
{
    type.Base<ARewardSkin>()
        .Field("GlowColor", &ABaseRewardSkin::_glowColor)
        .Field("GlowShinesColor", &ABaseRewardSkin::_glowShinesColor)
        .Field("ParticlesColor", &ABaseRewardSkin::_particlesColor);
}

void ARewardSkinBasic::Describe(TypeBuilder<ARewardSkinBasic>& type)
{
    type.Base<ABaseRewardSkin>()
        .Field("TextColor", &ARewardSkinBasic::_textColor)
        .Field("BackgroundColor", &ARewardSkinBasic::_backgroundColor);
}

void RewardSkinBasic::Describe(TypeBuilder<RewardSkinBasic>& type)
{
    type.Base<ARewardSkinBasic>().Field("Sprites", &RewardSkinBasic::_sprites);
}

void RewardSkinGameModeSprites::Describe(TypeBuilder<RewardSkinGameModeSprites>& type)
{
    type.Base<ARewardSkinBasic>().Field("Sprites", &RewardSkinGameModeSprites::_sprites);
}

Ref<Sprite> RewardSkinGameModeSprites::GetSprite(RewardVisualSize size, bool forceMainGameMode) const
{
    const Ref<GameModeDefinition> mode = MergerSimpleRewardsUtils::GetGameModeDefinition(forceMainGameMode);
    const Ref<AGameModeSkin> theme = mode ? mode->GameModeSkin() : Ref<AGameModeSkin>();
    const Ref<Sprite>* sprite = theme ? theme->GameModeSprites.Find(_sprites.Get(size)) : nullptr;
    return sprite ? *sprite : Ref<Sprite>();
}

// ---- Money --------------------------------------------------------------------------------------

void ARewardSkinCurrency::Describe(TypeBuilder<ARewardSkinCurrency>& type)
{
    type.Base<ABaseRewardSkin>().Field("SwapColors", &ARewardSkinCurrency::_swapColors);
}

Ref<CurrencyDefinition> ARewardSkinCurrency::GetCurrencyDefinition() const
{
    return Currency::Instance()->GetCurrencyDefinition(GetCurrencyID());
}

Ref<Sprite> ARewardSkinCurrency::GetSprite(RewardVisualSize size, bool) const
{
    const Ref<CurrencyDefinition> currency = GetCurrencyDefinition();
    return currency ? currency->GetSprite(MergerSimpleRewardsUtils::ToSpriteSize(size)) : Ref<Sprite>();
}

Color ARewardSkinCurrency::GetTextColor() const
{
    const Ref<CurrencyDefinition> currency = GetCurrencyDefinition();
    return !currency ? Color() : _swapColors ? currency->BackgroundColor() : currency->TextColor();
}

Color ARewardSkinCurrency::GetBackgroundColor() const
{
    const Ref<CurrencyDefinition> currency = GetCurrencyDefinition();
    return !currency ? Color() : _swapColors ? currency->TextColor() : currency->BackgroundColor();
}

void RewardSkinCurrency::Describe(TypeBuilder<RewardSkinCurrency>& type)
{
    type.Base<ARewardSkinCurrency>().Field("CurrencyID", &RewardSkinCurrency::_currencyId);
}

void RewardSkinGameModeCurrency::Describe(TypeBuilder<RewardSkinGameModeCurrency>& type)
{
    type.Base<ARewardSkinCurrency>().Field("CurrencyID", &RewardSkinGameModeCurrency::_currencyId);
}

velk::CurrencyID RewardSkinGameModeCurrency::GetCurrencyID() const
{
    return GameMode::GetGameModeCurrency(_currencyId);
}

} // namespace game
