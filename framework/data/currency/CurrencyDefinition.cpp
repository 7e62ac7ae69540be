#include "framework/data/currency/CurrencyDefinition.h"

#include <algorithm>

#include "engine/ui/Sprite.h"
#include "engine/ui/Texture.h"

namespace velk
{

void CurrencySkin::Describe(TypeBuilder<CurrencySkin>& type)
{
    type.Base<Asset>()
        .Field("TextColor", &CurrencySkin::TextColor)
        .Field("BackgroundColor", &CurrencySkin::BackgroundColor)
        .Field("SmallSprite", &CurrencySkin::SmallSprite)
        .Field("NormalSprite", &CurrencySkin::NormalSprite)
        .Field("LargeSprite", &CurrencySkin::LargeSprite)
        .Field("RewardSpriteMinor", &CurrencySkin::RewardSpriteMinor)
        .Field("HugeSprite", &CurrencySkin::HugeSprite)
        .Field("OutlineSprite", &CurrencySkin::OutlineSprite)
        .Field("ParticleTexture", &CurrencySkin::ParticleTexture)
        .Field("RewardSpriteMajor", &CurrencySkin::RewardSpriteMajor);
}

Ref<Sprite> CurrencySkin::GetSprite(SpriteSize size) const
{
    switch (size)
    {
    case SpriteSize::Small:
        return SmallSprite;
    case SpriteSize::Normal:
        return NormalSprite;
    case SpriteSize::Large:
        return LargeSprite;
    case SpriteSize::Huge:
        return HugeSprite;
    case SpriteSize::Outline:
        return OutlineSprite;
    case SpriteSize::RewardMinor:
        return RewardSpriteMinor;
    case SpriteSize::RewardMajor:
        return RewardSpriteMajor;
    }
    throw ArgumentOutOfRange("size");
}

void CurrencyDefinition::Describe(TypeBuilder<CurrencyDefinition>& type)
{
    type.Field("ID", &CurrencyDefinition::ID)
        .Field("DefaultValue", &CurrencyDefinition::DefaultValue)
        .Field("OverrideFromRemoteConfig", &CurrencyDefinition::OverrideFromRemoteConfig)
        .Field("RemoteConfigID", &CurrencyDefinition::RemoteConfigID)
        .Field("ConvertCurrency", &CurrencyDefinition::ConvertCurrency)
        .Field("FlyInType", &CurrencyDefinition::FlyInType)
        .Field("DisplayInBar", &CurrencyDefinition::DisplayInBar)
        .Field("ShowBarAddButton", &CurrencyDefinition::ShowBarAddButton)
        .Field("Skin", &CurrencyDefinition::_skin);
}

Color CurrencyDefinition::TextColor() const
{
    return _skin ? _skin->TextColor : Color(0.f, 0.f, 0.f, 0.f);
}

Color CurrencyDefinition::BackgroundColor() const
{
    return _skin ? _skin->BackgroundColor : Color(0.f, 0.f, 0.f, 0.f);
}

Ref<Sprite> CurrencyDefinition::GetSprite(SpriteSize size) const
{
    return _skin ? _skin->GetSprite(size) : nullptr;
}

Ref<Texture> CurrencyDefinition::ParticleTexture() const
{
    return _skin ? _skin->ParticleTexture : nullptr;
}

void CurrencyDefinitions::Describe(TypeBuilder<CurrencyDefinitions>& type)
{
    type.Base<Asset>().Field("List", &CurrencyDefinitions::List, Field::Main);
}

Ref<CurrencyDefinition> CurrencyDefinitions::Find(CurrencyID id) const
{
    auto found = std::ranges::find_if(List, [id](const auto& definition) { return definition->ID == id; });
    return found == List.end() ? nullptr : *found;
}

} // namespace velk
