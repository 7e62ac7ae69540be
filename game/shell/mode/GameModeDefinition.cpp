#include "game/shell/mode/GameModeDefinition.h"

#include "engine/ui/Sprite.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/SlotItemTemplates.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void GameModeSkinOverride::Describe(TypeBuilder<GameModeSkinOverride>& type)
{
    type.Field("when", &GameModeSkinOverride::OverrideCondition).Field("skin", &GameModeSkinOverride::Skin);
}

void GameModeDefinition::Describe(TypeBuilder<GameModeDefinition>& type)
{
    using Self = GameModeDefinition;
    type.Base<Asset>()
        .Field("primaryCurrency", &Self::PrimaryCurrency)
        .Field("rareCurrency", &Self::RareCurrency)
        .Field("upgradeCurrency", &Self::UpgradeCurrency)
        .Field("slotItems", &Self::SlotItemTemplates)
        .Field("economy", &Self::EconomyDefinition)
        .Field("tutorial", &Self::TutorialTemplate)
        .Field("skin", &Self::_gameModeSkin)
        .Field("skinOverrides", &Self::GameModeSkinOverrides);
}

CurrencyID GameModeDefinition::GetGameModeCurrency(GameModeCurrencyID id) const
{
    switch (id)
    {
    case GameModeCurrencyID::Primary:
        return PrimaryCurrency;
    case GameModeCurrencyID::Rare:
        return RareCurrency;
    case GameModeCurrencyID::Special:
        return UpgradeCurrency;
    case GameModeCurrencyID::Prestige:
        return CurrencyID::TownTools;
    case GameModeCurrencyID::PrestigeKeys:
        return CurrencyID::TownKeys;
    default:
        return CurrencyID::Undefined;
    }
}

std::string GameModeDefinition::GameModePrefix()
{
    Ref<AEventManager> events = AEventManager::Instance();
    return events && events->MainGameMode() == this ? GameModeSaveData::MainPrefix
                                                    : GameModeSkin()->EventGameModePrefix;
}

Ref<AGameModeSkin> GameModeDefinition::GameModeSkin()
{
    if (!_isGameModeSkinInitialized)
    {
        _activeGameModeSkin = ChooseSkin();
        _isGameModeSkinInitialized = true;
    }
    return _activeGameModeSkin;
}

void GameModeDefinition::SetGameModeSkin(Ref<AGameModeSkin> skin)
{
    if (skin == _gameModeSkin)
        return;
    _gameModeSkin = std::move(skin);
    _isGameModeSkinInitialized = false;
}

Ref<AGameModeSkin> GameModeDefinition::ChooseSkin() const
{
    for (const GameModeSkinOverride& override : GameModeSkinOverrides)
        if (override.OverrideCondition && override.Skin && override.OverrideCondition->Evaluate())
            return override.Skin;
    return _gameModeSkin;
}

Ref<SceneObject> GameModeDefinition::BackgroundTemplate()
{
    return GameModeSkin()->BackgroundTemplate;
}

Ref<Sprite> GameModeDefinition::SplashScreen()
{
    return GameModeSkin()->SplashScreen;
}

int GameModeDefinition::GetMaxUnitLevel()
{
    return std::min(EconomyDefinition->GetMaxUnitLevel(), GameModeSkin()->GetUnitSkinCount());
}

} // namespace game
