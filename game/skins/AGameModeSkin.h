#pragma once

#include <map>

#include "engine/core/SceneObject.h"
#include "engine/core/Signal.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "game/skins/AttributedSong.h"
#include "game/skins/EventButtonSkin.h"
#include "game/skins/SoldierReport.h"
#include "game/skins/elements/GameModeElements.h"

namespace engine
{
class AnimatorController;
class Image;
} // namespace engine
namespace velk
{
class WindowDefinition;
}

namespace game
{

class GameModeFontPreset;
class GameModeTermOverrides;
class MultiTemplatesDefinition;
class AUnitBuildAnimation;
class AUnitSkinDefinition;
class SoundModel;
struct BoxSkin;
struct NewUnitWindowParts;
enum class UpgradeType;

// The whole look of one game mode: the templates it is put together from, its pictures, sounds and units.
class AGameModeSkin : public Asset
{
public:
    static void Describe(TypeBuilder<AGameModeSkin>& type);

    // The theme that is played now, and that of the main game; none before there is one.
    static Ref<AGameModeSkin> Current();
    static Ref<AGameModeSkin> OfMainMode();
    static Signal<>& OnCurrentChanged(); // its mode is complete
    // Game modes stand above the themes, so they tell once how to ask them.
    using Source = Ref<AGameModeSkin> (*)();
    static void SetSources(Source current, Source ofMainMode);

    std::string EventGameModePrefix; // names the theme: for saves of event modes, analytics, backgrounds
    std::string IosAppID;
    Sprite* TitleSprite() const { return _titleSprite; }
    Ref<Sprite> IconSprite, SplashScreen;
    game::EventButtonSkin EventButtonSkin;
    bool CameraOrtographic = true;
    std::vector<SoldierReportEntry> Reports;                    // what the theme's character has to say
    Ref<AnimatorController> TutorAnimator, TutorBubbleAnimator; // of the tutor, and what he says

    // Templates; a game mode instantiates them when it begins.
    Ref<SceneObject> BackgroundTemplate, SlotManagerTemplate, EarningAreaTemplate, RoadSlotManagerTemplate,
        SlotTemplate, SlotArrivalTemplate, PaddingSlotTemplate, MergeAnimTemplate,
        MergeNewHighestUnitAnimTemplate, PlayerProfileLevelUpTemplate, UnitProgressDisplayTemplate,
        MainCurrencyDisplayTemplate, MainButtonsTemplate, SideButtonsTemplate, NextSlotPlaceholderTemplate,
        ShopUnitEntryTemplate, UpgradesEntryTemplate, SpeedUpDisplayTemplate, SpecialOfferUnitDisplayTemplate,
        ScientistTemplate;
    Ref<SceneObject> UnitTemplate, UnitOnTrackTemplate, UnitBoxTemplate, RateBoxTemplate, CodeBoxTemplate,
        BoostBoxTemplate;

    Ref<MultiTemplatesDefinition> MultiTemplates; // looks that change with the levels; may be none

    Ref<CurrencySkin> PrimaryCurrencySkin, LiveOpsPrimaryCurrencySkinOverride, RareCurrencySkin,
        XPCurrencySkin;
    // The look of the money that is earned here: a theme may have coins of its own for when it is an event.
    const Ref<CurrencySkin>& GetPrimaryCurrencySkin(bool isMainGameMode) const
    {
        return !isMainGameMode && LiveOpsPrimaryCurrencySkinOverride ? LiveOpsPrimaryCurrencySkinOverride
                                                                     : PrimaryCurrencySkin;
    }
    Ref<game::SoundModel> SoundModel;
    Ref<GameModeFontPreset> FontPreset; // none: the fonts that everything was made with

    std::vector<AttributedSong> Music, TurboMusic; // the second one while double speed runs

    // Where the theme differs from what everything was made with.
    std::vector<Ref<GameModeTermOverrides>> TermOverrides; // the last one counts
    GameModeElementTable<GameModeColorID, Color> GameModeColors;
    GameModeElementTable<GameModeSpriteID, Ref<Sprite>> GameModeSprites;
    GameModeElementTable<GameModeRectTransformID, RectTransformSnapshot> GameModeRectTransforms;

    // The presentation of a new unit: what stands round it, and how it is built.
    Ref<SceneObject> UnitBuildAnimTemplate;
    Ref<AUnitBuildAnimation> UnitBuildAnimation;
    std::vector<Ref<Sprite>> RoofNumbers; // by unit number, from 1; themes with drawn pictures have none
    Sprite* GetRoofNumber(const AUnitSkinDefinition& unit) const;

    // ---- Units -------------------------------------------------------------------------------------
    // What shows a unit in its slot and on the track. Null when the theme has none for it.
    virtual SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const = 0;
    virtual SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition* unit) const = 0;
    // In the window for new units.
    virtual SceneObject* GetUnitBuildAnimTemplate(const AUnitSkinDefinition* unit) const
    {
        return GetUnitTemplateInSlot(unit);
    }
    virtual int GetUnitSkinCount() const = 0; // unit levels that have a look
    virtual AUnitSkinDefinition* GetUnitSkinByLevel(int level) const = 0;

    // Where the middle of a unit lies in its picture, from the picture's own; 0.1 is a tenth of its size.
    glm::vec2 UnitCenterPivotOffset{0.f};
    // Puts the pivot of a unit's picture there; the picture moves with it.
    void ApplyUnitCenterPivotOffset(Image& image) const;
    // Hands the templates that are used often to the pools.
    void PreloadPoolTemplates() const;

    // That announces a new world; false when the theme has none.
    bool TryGetWorldMapWindow(Ref<WindowDefinition>& window) const;

    // ---- Pictures ----------------------------------------------------------------------------------
    // Null: the theme has none.
    Sprite* GetUpgradeIconByType(UpgradeType type) const;
    // Qualities outside the list get the nearest box.
    const BoxSkin& GetBoxSkinByQuality(int quality) const;
    virtual Sprite* GetTimeSkipSpriteByIndex(int index) const = 0;

    // ---- The window for new units, opening and closed ------------------------------------------------
    virtual void ReskinNewUnitDiscoveredWindow(const AUnitSkinDefinition&, const NewUnitWindowParts&) const {}
    virtual void UnReskinNewUnitDiscoveredWindow(const NewUnitWindowParts&) const {}

private:
    void CollectElements();

    Ref<Sprite> _titleSprite;
    // As content has them, by the name of the element: a theme answers only where it differs from the one it
    // extends.
    std::map<std::string, Color> _colorsByName;
    std::map<std::string, Ref<Sprite>> _spritesByName;
    std::map<std::string, RectTransformSnapshot> _rectTransformsByName;
};

} // namespace game
