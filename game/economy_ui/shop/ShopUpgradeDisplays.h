#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "game/economy_ui/shop/LinkedDisplay.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

// Displays for the single parts of an upgrade.
namespace game
{

class ShopUpgradeDisplayRoot : public ALinkedDisplayRoot<ShopUpgradeDefinition>
{
public:
    static void Describe(TypeBuilder<ShopUpgradeDisplayRoot>& type)
    {
        type.Base<ALinkedDisplayRoot<ShopUpgradeDefinition>>();
    }
};

class AShopUpgradeDisplayElement : public ALinkedDisplayElement<ShopUpgradeDefinition, ShopUpgradeDisplayRoot>
{
public:
    static void Describe(TypeBuilder<AShopUpgradeDisplayElement>& type)
    {
        type.Base<ALinkedDisplayElement<ShopUpgradeDefinition, ShopUpgradeDisplayRoot>>();
    }
};

class ShopUpgradeNameDisplay : public AShopUpgradeDisplayElement
{
public:
    static void Describe(TypeBuilder<ShopUpgradeNameDisplay>& type);

protected:
    void Apply(ShopUpgradeDefinition* upgrade) override;

private:
    Ref<Localize> NameText;
};

class ShopUpgradeDescDisplay : public AShopUpgradeDisplayElement
{
public:
    static void Describe(TypeBuilder<ShopUpgradeDescDisplay>& type);

protected:
    void Apply(ShopUpgradeDefinition* upgrade) override;

private:
    Ref<Localize> DescText;
    Ref<LocalizationParameters> DescParams; // UPG_NAME; may be null
};

// The number of the level that the player has, or of the next one.
class ShopUpgradeCurrentLevelNumberDisplay : public AShopUpgradeDisplayElement
{
public:
    static void Describe(TypeBuilder<ShopUpgradeCurrentLevelNumberDisplay>& type);

protected:
    void Apply(ShopUpgradeDefinition* upgrade) override;
    virtual int LevelsAhead() const { return 0; }

private:
    Ref<LocalizationParameters> LevelLocalizeParams;
};

class ShopUpgradeNextLevelNumberDisplay : public ShopUpgradeCurrentLevelNumberDisplay
{
protected:
    int LevelsAhead() const override { return 1; }
};

// What a level gives, with its picture.
class ShopUpgradeLevelDisplay : public Component
{
public:
    static void Describe(TypeBuilder<ShopUpgradeLevelDisplay>& type);
    void DisplayUpgradeLevel(const ShopUpgradeDefinition& upgrade, int level);

private:
    Ref<Image> Icon;              // may be null
    Ref<velk::Localize> Localize; // its text may contain VALUE
    Ref<LocalizationParameters> LocalizeParams;
};

class ShopUpgradeCurrentLevelInfoDisplay : public AShopUpgradeDisplayElement
{
public:
    static void Describe(TypeBuilder<ShopUpgradeCurrentLevelInfoDisplay>& type);

protected:
    void Apply(ShopUpgradeDefinition* upgrade) override;
    virtual int LevelsAhead() const { return 0; }

private:
    Ref<ShopUpgradeLevelDisplay> LevelDisplay;
};

class ShopUpgradeNextLevelInfoDisplay : public ShopUpgradeCurrentLevelInfoDisplay
{
protected:
    int LevelsAhead() const override { return 1; }
};

// What an upgrade gives now, on the main screen: "+25%".
class ShopUpgradeCurrentValueDisplay : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<ShopUpgradeCurrentValueDisplay>& type);
    void OnShow() override;

protected:
    void OnGameModeLinked() override { UpdateValue(); }

private:
    void OnUpgradeReceived(const EventShopUpgradeReceived& event);
    void UpdateValue();

    UpgradeType _upgradeType = UpgradeType::Track;
    std::string _prefix = "+", _suffix = "%", _formatString = "0";
    float _multiplier = 100;
    Ref<AText> _text;
    bool _hideIfZero = true;
};

} // namespace game
