#pragma once

#include "engine/ui/Sprite.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "framework/data/rewards/RewardTypeDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/elements/GameModeElements.h"

// How the types of rewards look.
namespace game
{

// A picture for each size; `Default` replaces a missing one.
template <class T>
struct RewardPictures
{
    static void Describe(TypeBuilder<RewardPictures>& type)
    {
        type.Field("Default", &RewardPictures::Default)
            .Field("Minor", &RewardPictures::Minor)
            .Field("Major", &RewardPictures::Major)
            .Field("Icon", &RewardPictures::Icon);
    }

    const Ref<T>& Get(RewardVisualSize size) const
    {
        const Ref<T>& picture = size == RewardVisualSize::Minor   ? Minor
                                : size == RewardVisualSize::Major ? Major
                                : size == RewardVisualSize::Icon  ? Icon
                                                                  : Default;
        return picture ? picture : Default;
    }
    Ref<T> Default, Minor, Major, Icon;
};

using RewardSprites = RewardPictures<Sprite>;
using RewardGameModeSprites = RewardPictures<GameModeSpriteID>; // the pictures come from the theme

class ABaseRewardSkin : public ARewardSkin
{
public:
    static void Describe(TypeBuilder<ABaseRewardSkin>& type);

    Color GetGlowColor() const override { return _glowColor; }
    Color GetGlowShinesColor() const override { return _glowShinesColor; }
    Color GetParticlesColor() const override { return _particlesColor; }

private:
    Color _glowColor, _glowShinesColor, _particlesColor;
};

class ARewardSkinBasic : public ABaseRewardSkin
{
public:
    static void Describe(TypeBuilder<ARewardSkinBasic>& type);

    Color GetTextColor() const override { return _textColor; }
    Color GetBackgroundColor() const override { return _backgroundColor; }

private:
    Color _textColor, _backgroundColor;
};

class RewardSkinBasic : public ARewardSkinBasic
{
public:
    static void Describe(TypeBuilder<RewardSkinBasic>& type);
    Ref<Sprite> GetSprite(RewardVisualSize size, bool) const override { return _sprites.Get(size); }

private:
    RewardSprites _sprites;
};

class RewardSkinGameModeSprites : public ARewardSkinBasic
{
public:
    static void Describe(TypeBuilder<RewardSkinGameModeSprites>& type);
    Ref<Sprite> GetSprite(RewardVisualSize size, bool forceMainGameMode) const override;

private:
    RewardGameModeSprites _sprites;
};

// Uses the wallet's look for the currency.
class ARewardSkinCurrency : public ABaseRewardSkin
{
public:
    static void Describe(TypeBuilder<ARewardSkinCurrency>& type);

    Ref<Sprite> GetSprite(RewardVisualSize size, bool forceMainGameMode) const override;
    Color GetTextColor() const override;
    Color GetBackgroundColor() const override;

protected:
    virtual velk::CurrencyID GetCurrencyID() const = 0;

private:
    Ref<CurrencyDefinition> GetCurrencyDefinition() const;

    bool _swapColors = true; // swaps the currency's text and background colours
};

class RewardSkinCurrency : public ARewardSkinCurrency
{
public:
    static void Describe(TypeBuilder<RewardSkinCurrency>& type);

protected:
    velk::CurrencyID GetCurrencyID() const override { return _currencyId; }

private:
    velk::CurrencyID _currencyId = velk::CurrencyID::Undefined;
};

class RewardSkinGameModeCurrency : public ARewardSkinCurrency
{
public:
    static void Describe(TypeBuilder<RewardSkinGameModeCurrency>& type);

protected:
    velk::CurrencyID GetCurrencyID() const override;

private:
    GameModeCurrencyID _currencyId = GameModeCurrencyID::Undefined;
};

} // namespace game
