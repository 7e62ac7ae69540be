#pragma once

#include "engine/core/Object.h"
#include "engine/core/SceneObject.h"
#include "framework/data/conditions/Condition.h"
#include "framework/data/currency/CurrencyID.h"
#include "game/Framework.h"

namespace engine
{
class Sprite;
}

namespace game
{

class AGameModeSkin;
class EconomyDefinition;
class SlotItemTemplates;

// The currencies of a game mode by their role in it.
enum class GameModeCurrencyID
{
    Undefined = 0,
    Primary = 1,
    Rare = 2,
    Special = 3,
    Prestige = 4,
    PrestigeKeys = 5
};

// A skin that replaces the usual one while its condition holds.
struct GameModeSkinOverride
{
    static void Describe(TypeBuilder<GameModeSkinOverride>& type);
    Ref<ICondition> OverrideCondition;
    Ref<AGameModeSkin> Skin;
};

// One way to play: the main game, or the mode of an event. Each has its own look, economy and board.
class GameModeDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<GameModeDefinition>& type);

    CurrencyID PrimaryCurrency = CurrencyID::Coins;
    CurrencyID RareCurrency = CurrencyID::Diamonds;
    CurrencyID UpgradeCurrency = CurrencyID::UpgCoins;
    CurrencyID GetGameModeCurrency(GameModeCurrencyID id) const;

    Ref<game::SlotItemTemplates> SlotItemTemplates;
    Ref<game::EconomyDefinition> EconomyDefinition;
    Ref<SceneObject> TutorialTemplate;

    // The name of its saves: "main" for the main mode, otherwise that of its theme.
    std::string GameModePrefix();

    // Which skin applies is decided on first use, and then holds for the run.
    Ref<AGameModeSkin> GameModeSkin();
    // Sets another theme, for the next event. Which skin applies is then decided again.
    void SetGameModeSkin(Ref<AGameModeSkin> skin);
    std::vector<GameModeSkinOverride> GameModeSkinOverrides; // the first whose condition holds is used

    Ref<SceneObject> BackgroundTemplate();
    Ref<Sprite> SplashScreen();

    int GetMaxUnitLevel();

private:
    Ref<AGameModeSkin> ChooseSkin() const;

    Ref<AGameModeSkin> _gameModeSkin;
    Ref<AGameModeSkin> _activeGameModeSkin;
    bool _isGameModeSkinInitialized = false;
};

} // namespace game
