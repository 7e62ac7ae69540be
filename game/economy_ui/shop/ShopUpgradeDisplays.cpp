#include "game/economy_ui/shop/ShopUpgradeDisplays.h"

#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

int CurrentLevelOf(const ShopUpgradeDefinition& upgrade)
{
    return GameMode::Current()->Economy().GetShopUpgradeCurrentLevel(upgrade.Type);
}

} // namespace

void ShopUpgradeNameDisplay::Describe(TypeBuilder<ShopUpgradeNameDisplay>& type)
{
    type.Base<AShopUpgradeDisplayElement>().Field("text", &ShopUpgradeNameDisplay::NameText);
}

void ShopUpgradeNameDisplay::Apply(ShopUpgradeDefinition* upgrade)
{
    NameText->SetTerm(upgrade->NameTerm.Term());
}

void ShopUpgradeDescDisplay::Describe(TypeBuilder<ShopUpgradeDescDisplay>& type)
{
    type.Base<AShopUpgradeDisplayElement>()
        .Field("text", &ShopUpgradeDescDisplay::DescText)
        .Field("parameters", &ShopUpgradeDescDisplay::DescParams);
}

void ShopUpgradeDescDisplay::Apply(ShopUpgradeDefinition* upgrade)
{
    if (DescParams)
        DescParams->SetParameterValue("UPG_NAME", upgrade->NameTerm.GetTranslation(), false);
    DescText->SetTerm(upgrade->DescTerm.Term());
}

void ShopUpgradeCurrentLevelNumberDisplay::Describe(TypeBuilder<ShopUpgradeCurrentLevelNumberDisplay>& type)
{
    type.Base<AShopUpgradeDisplayElement>().Field("parameters",
                                                  &ShopUpgradeCurrentLevelNumberDisplay::LevelLocalizeParams);
}

void ShopUpgradeCurrentLevelNumberDisplay::Apply(ShopUpgradeDefinition* upgrade)
{
    LevelLocalizeParams->SetParameterValue("PARAM1",
                                           std::to_string(CurrentLevelOf(*upgrade) + LevelsAhead()));
}

void ShopUpgradeLevelDisplay::Describe(TypeBuilder<ShopUpgradeLevelDisplay>& type)
{
    type.Base<Component>()
        .Field("icon", &ShopUpgradeLevelDisplay::Icon)
        .Field("text", &ShopUpgradeLevelDisplay::Localize)
        .Field("parameters", &ShopUpgradeLevelDisplay::LocalizeParams);
}

void ShopUpgradeLevelDisplay::DisplayUpgradeLevel(const ShopUpgradeDefinition& upgrade, int level)
{
    GameMode& mode = *GameMode::Current();
    const float value = level > 0 ? mode.Economy().GetShopUpgradeValueAtLevel(upgrade.Type, level) : 0.f;
    if (Icon)
        Icon->SetSprite(mode.GameModeSkin()->GetUpgradeIconByType(upgrade.Type));
    LocalizeParams->SetParameterValue("VALUE", upgrade.ValueFormatter.FormatValue(value), false);
    Localize->SetTerm(upgrade.LevelDescTerm.Term());
}

void ShopUpgradeCurrentLevelInfoDisplay::Describe(TypeBuilder<ShopUpgradeCurrentLevelInfoDisplay>& type)
{
    type.Base<AShopUpgradeDisplayElement>().Field("display",
                                                  &ShopUpgradeCurrentLevelInfoDisplay::LevelDisplay);
}

void ShopUpgradeCurrentLevelInfoDisplay::Apply(ShopUpgradeDefinition* upgrade)
{
    LevelDisplay->DisplayUpgradeLevel(*upgrade, CurrentLevelOf(*upgrade) + LevelsAhead());
}

// ---- On the main screen -------------------------------------------------------------------------

void ShopUpgradeCurrentValueDisplay::Describe(TypeBuilder<ShopUpgradeCurrentValueDisplay>& type)
{
    using Self = ShopUpgradeCurrentValueDisplay;
    type.Base<AAutoGameModeBehaviour>()
        .Field("upgrade", &Self::_upgradeType)
        .Field("prefix", &Self::_prefix)
        .Field("suffix", &Self::_suffix)
        .Field("multiplier", &Self::_multiplier)
        .Field("text", &Self::_text)
        .Field("format", &Self::_formatString)
        .Field("hideIfZero", &Self::_hideIfZero);
}

void ShopUpgradeCurrentValueDisplay::OnShow()
{
    AAutoGameModeBehaviour::OnShow();
    Listen(MergerGame::Events<EventShopUpgradeReceived>(),
           &ShopUpgradeCurrentValueDisplay::OnUpgradeReceived);
    UpdateValue();
}

void ShopUpgradeCurrentValueDisplay::OnUpgradeReceived(const EventShopUpgradeReceived& event)
{
    if (event.UpgradeType == _upgradeType)
        UpdateValue();
}

void ShopUpgradeCurrentValueDisplay::UpdateValue()
{
    if (!GameMode)
        return;
    const float value = GameMode->Economy().GetShopUpgradeValueAtCurrentLevel(_upgradeType);
    const ShopUpgradeValueFormatter formatter{_prefix, _suffix, _multiplier, _formatString};
    _text->SetEnabled(!_hideIfZero || value > 0);
    _text->SetText(formatter.FormatValue(value));
}

} // namespace game
