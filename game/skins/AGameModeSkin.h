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

    // The theme being played, and the theme of the main game. Null before there is one.
    static Ref<AGameModeSkin> Current();
    static Ref<AGameModeSkin> OfMainMode();
    static Signal<>& OnCurrentChanged(); // dispatched once the new theme's mode is complete
    // Themes can't depend on game modes, so game modes register these lookups once.
    using Source = Ref<AGameModeSkin> (*)();
    static void SetSources(Source current, Source ofMainMode);

    std::string EventGameModePrefix; // names the theme: for saves of event modes, analytics, backgrounds
    std::string IosAppID;
    Sprite* TitleSprite() const { return _titleSprite; }
    Ref<Sprite> IconSprite, SplashScreen;
    game::EventButtonSkin EventButtonSkin;
    bool CameraOrtographic = true;
    std::vector<SoldierReportEntry> Reports;                    // what the theme's character has to say
    Ref<AnimatorController> TutorAnimator, TutorBubbleAnimator; // of the tutor and of the speech bubble

    // Templates; a game mode instantiates them when it begins.
    Ref<SceneObject> BackgroundTemplate, SlotManagerTemplate, EarningAreaTemplate, RoadSlotManagerTemplate,
        SlotTemplate, SlotArrivalTemplate, PaddingSlotTemplate, MergeAnimTemplate,
        MergeNewHighestUnitAnimTemplate, PlayerProfileLevelUpTemplate, UnitProgressDisplayTemplate,
        MainCurrencyDisplayTemplate, MainButtonsTemplate, SideButtonsTemplate, NextSlotPlaceholderTemplate,
        ShopUnitEntryTemplate, UpgradesEntryTemplate, SpeedUpDisplayTemplate, SpecialOfferUnitDisplayTemplate,
        ScientistTemplate;
    Ref<SceneObject> UnitTemplate, UnitOnTrackTemplate, UnitBoxTemplate, RateBoxTemplate, CodeBoxTemplate,
        BoostBoxTemplate;

    Ref<MultiTemplatesDefinition> MultiTemplates; // looks that change with the levels; may be null

    Ref<CurrencySkin> PrimaryCurrencySkin, LiveOpsPrimaryCurrencySkinOverride, RareCurrencySkin,
        XPCurrencySkin;
    // The look of the currency earned here. A theme may have its own coins for when it runs as an event.
    const Ref<CurrencySkin>& GetPrimaryCurrencySkin(bool isMainGameMode) const
    {
        return !isMainGameMode && LiveOpsPrimaryCurrencySkinOverride ? LiveOpsPrimaryCurrencySkinOverride
                                                                     : PrimaryCurrencySkin;
    }
    Ref<game::SoundModel> SoundModel;
    Ref<GameModeFontPreset> FontPreset; // if null, the fonts stay as authored

    std::vector<AttributedSong> Music, TurboMusic; // the second list plays during double speed

    // Terms, colours, pictures and rectangles that the theme replaces.
    std::vector<Ref<GameModeTermOverrides>> TermOverrides; // the last match counts
    GameModeElementTable<GameModeColorID, Color> GameModeColors;
    GameModeElementTable<GameModeSpriteID, Ref<Sprite>> GameModeSprites;
    GameModeElementTable<GameModeRectTransformID, RectTransformSnapshot> GameModeRectTransforms;

    // The presentation of a new unit: its surroundings and how it is built.
    Ref<SceneObject> UnitBuildAnimTemplate;
    Ref<AUnitBuildAnimation> UnitBuildAnimation;
    std::vector<Ref<Sprite>> RoofNumbers; // by unit number, from 1; themes with drawn pictures have none
    Sprite* GetRoofNumber(const AUnitSkinDefinition& unit) const;

    // ---- Units -------------------------------------------------------------------------------------
    // The templates that show a unit in its slot and on the track. Null if the theme has none for it.
    virtual SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const = 0;
    virtual SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition* unit) const = 0;
    // The template for the window for new units.
    virtual SceneObject* GetUnitBuildAnimTemplate(const AUnitSkinDefinition* unit) const
    {
        return GetUnitTemplateInSlot(unit);
    }
    virtual int GetUnitSkinCount() const = 0; // unit levels that have a look
    virtual AUnitSkinDefinition* GetUnitSkinByLevel(int level) const = 0;

    // The centre of a unit in its picture, relative to the picture's own centre; 0.1 is a tenth of its size.
    glm::vec2 UnitCenterPivotOffset{0.f};
    // Puts the pivot of a unit's picture there; the picture moves with it.
    void ApplyUnitCenterPivotOffset(Image& image) const;
    // Passes the frequently used templates to the pools.
    void PreloadPoolTemplates() const;

    // The window that announces a new world. Returns false if the theme has none.
    bool TryGetWorldMapWindow(Ref<WindowDefinition>& window) const;

    // ---- Pictures ----------------------------------------------------------------------------------
    // Null if the theme has none.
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
    // As written in content, by element name. A theme lists only what differs from the theme it extends.
    std::map<std::string, Color> _colorsByName;
    std::map<std::string, Ref<Sprite>> _spritesByName;
    std::map<std::string, RectTransformSnapshot> _rectTransformsByName;
};

} // namespace game
