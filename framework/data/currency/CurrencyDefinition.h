#pragma once

#include "engine/base/Color.h"
#include "engine/core/Assets.h"
#include "framework/data/currency/CurrencyID.h"

namespace engine
{
class Sprite;
class Texture;
} // namespace engine

namespace velk
{

enum class SpriteSize
{
    Small,
    Normal,
    Large,
    Huge,
    Outline,
    RewardMinor,
    RewardMajor
};

// How the currency bar shows a gain.
enum class CurrencyFlyInType
{
    None,
    Single,
    Particles
};

// What a currency looks like in one game mode.
class CurrencySkin : public Asset
{
public:
    static void Describe(TypeBuilder<CurrencySkin>& type);

    Color TextColor, BackgroundColor;
    Ref<Sprite> SmallSprite, NormalSprite, LargeSprite, HugeSprite, OutlineSprite, RewardSpriteMinor,
        RewardSpriteMajor;
    Ref<Texture> ParticleTexture; // of fly-ins

    Ref<Sprite> GetSprite(SpriteSize size) const;
};

// The design data of one currency. Without a skin its colours are transparent and there are no sprites.
class CurrencyDefinition : public Tracked
{
public:
    static void Describe(TypeBuilder<CurrencyDefinition>& type);

    CurrencyID ID = CurrencyID::Undefined;
    int64_t DefaultValue = 0; // what a new player starts with
    // The wallet may take the default from the remote configuration.
    bool OverrideFromRemoteConfig = false;
    std::string RemoteConfigID;
    bool ConvertCurrency = false; // large amounts are shortened: "1,500K"
    CurrencyFlyInType FlyInType = CurrencyFlyInType::None;
    bool DisplayInBar = false;
    bool ShowBarAddButton = true;

    Color TextColor() const;
    Color BackgroundColor() const;
    Ref<Sprite> GetSprite(SpriteSize size) const;
    Ref<Texture> ParticleTexture() const;

    Ref<velk::CurrencySkin> CurrencySkin() const { return _skin; }
    // Replaces the skin for this run: each game mode has its own.
    void OverrideSkin(velk::CurrencySkin* skin) { _skin = skin; }

private:
    Ref<velk::CurrencySkin> _skin;
};

class CurrencyDefinitions : public Asset
{
public:
    static void Describe(TypeBuilder<CurrencyDefinitions>& type);

    std::vector<Ref<CurrencyDefinition>> List;

    // Null if the currency has no definition.
    Ref<CurrencyDefinition> Find(CurrencyID id) const;
};

} // namespace velk
