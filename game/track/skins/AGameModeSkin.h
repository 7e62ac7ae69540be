#pragma once

#include "engine/core/Object.h"
#include "engine/core/SceneObject.h"
#include "engine/sound/Audio.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "game/Framework.h"
#include "game/track/skins/elements/GameModeElements.h"

namespace game
{

class GameModeFontPreset;
class GameModeTermOverrides;
class MultiTemplatesDefinition;
class AUnitBuildAnimation;
class AUnitSkinDefinition;
class SoundModel;

// The whole look of one game mode: the templates it is put together from, its pictures, sounds and units.
class AGameModeSkin : public Asset
{
public:
    static void Describe(TypeBuilder<AGameModeSkin>& type);

    std::string EventGameModePrefix; // names the theme: for saves of event modes, analytics, backgrounds
    Ref<Sprite> TitleSprite, IconSprite, SplashScreen;
    bool CameraOrtographic = true;

    // Templates; a game mode instantiates them when it begins.
    Ref<SceneObject> BackgroundTemplate, SlotManagerTemplate, EarningAreaTemplate, RoadSlotManagerTemplate,
        SlotTemplate, SlotArrivalTemplate, PaddingSlotTemplate, MergeAnimTemplate,
        MergeNewHighestUnitAnimTemplate, PlayerProfileLevelUpTemplate, UnitProgressDisplayTemplate,
        MainCurrencyDisplayTemplate, MainButtonsTemplate, SideButtonsTemplate, NextSlotPlaceholderTemplate,
        ShopUnitEntryTemplate, UpgradesEntryTemplate, SpeedUpDisplayTemplate;
    Ref<SceneObject> UnitTemplate, UnitOnTrackTemplate, UnitBoxTemplate, RateBoxTemplate, CodeBoxTemplate,
        BoostBoxTemplate;

    Ref<MultiTemplatesDefinition> MultiTemplates; // looks that change with the levels; may be none

    Ref<CurrencySkin> PrimaryCurrencySkin, LiveOpsPrimaryCurrencySkinOverride, RareCurrencySkin,
        XPCurrencySkin;
    Ref<game::SoundModel> SoundModel;
    Ref<GameModeFontPreset> FontPreset; // none: the fonts that everything was made with

    std::vector<Ref<AudioClip>> Music, TurboMusic; // the second one while double speed runs

    // Where the theme differs from what everything was made with.
    std::vector<Ref<GameModeTermOverrides>> TermOverrides; // the last one counts
    GameModeElementTable<GameModeColorID, Color> GameModeColors;
    GameModeElementTable<GameModeSpriteID, Ref<Sprite>> GameModeSprites;

    // The presentation of a new unit: what stands round it, the unit itself, and how it is built.
    Ref<SceneObject> UnitBuildAnimTemplate, UnitViewTemplate;
    Ref<AUnitBuildAnimation> UnitBuildAnimation;
    std::vector<Ref<Sprite>> RoofNumbers; // by unit number, from 1; themes with drawn pictures have none

    virtual int GetUnitSkinCount() const = 0; // unit levels that have a look
    virtual AUnitSkinDefinition* GetUnitSkinByLevel(int level) const = 0;

    // Of boxes with that quality; outside the list, the nearest one.
    Sprite* GetBoxSprite(int quality) const;
    // Hands the templates that are used often to the pools.
    virtual void PreloadPoolTemplates();

private:
    std::vector<Ref<Sprite>> _boxSprites;
};

} // namespace game
