#include "game/skins/AGameModeSkin.h"

#include <glm/geometric.hpp>

#include "engine/core/Assets.h"
#include "engine/core/RunStatic.h"
#include "engine/motion/AnimatorController.h"
#include "engine/ui/Image.h"
#include "game/model/pools/Pools.h"
#include "game/skins/GameModeFontPreset.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/GameModeTermOverrides.h"
#include "game/skins/MultiTemplates.h"
#include "game/skins/SoundModel.h"
#include "game/skins/build/UnitBuildAnimation.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

RunStatic<Signal<>> ThemeChanged;

struct ThemeSources
{
    AGameModeSkin::Source Current = nullptr, OfMainMode = nullptr;
} TheThemeSources; // the same in every run

bool IsNear(glm::vec2 a, glm::vec2 b)
{
    constexpr float ToleranceSqr = 1e-10f;
    return glm::dot(a - b, a - b) < ToleranceSqr;
}

bool FillsParent(const SceneObject& element)
{
    return IsNear(element.AnchorMin(), {0, 0}) && IsNear(element.AnchorMax(), {1, 1});
}

template <class ID, class T>
void AddDefinitions(GameModeElementTable<ID, T>& table, const std::map<std::string, T>& byName)
{
    for (const auto& [name, value] : byName)
        table.Definitions.push_back({Assets::Require<ID>(name), value});
}

} // namespace

void AGameModeSkin::Describe(TypeBuilder<AGameModeSkin>& type)
{
    using Self = AGameModeSkin;
    type.Base<Asset>()
        .Field("eventGameModePrefix", &Self::EventGameModePrefix)
        .Field("iosAppID", &Self::IosAppID)
        .Field("titleSprite", &Self::_titleSprite)
        .Field("iconSprite", &Self::IconSprite)
        .Field("splashScreen", &Self::SplashScreen)
        .Field("eventButton", &Self::EventButtonSkin)
        .Field("reports", &Self::Reports)
        .Field("cameraOrthographic", &Self::CameraOrtographic)
        .Field("tutor", &Self::TutorAnimator)
        .Field("tutorBubble", &Self::TutorBubbleAnimator)
        .Field("background", &Self::BackgroundTemplate)
        .Field("slotManager", &Self::SlotManagerTemplate)
        .Field("earningArea", &Self::EarningAreaTemplate)
        .Field("roadSlotManager", &Self::RoadSlotManagerTemplate)
        .Field("slot", &Self::SlotTemplate)
        .Field("slotArrival", &Self::SlotArrivalTemplate)
        .Field("paddingSlot", &Self::PaddingSlotTemplate)
        .Field("mergeAnimation", &Self::MergeAnimTemplate)
        .Field("mergeNewHighestUnitAnimation", &Self::MergeNewHighestUnitAnimTemplate)
        .Field("playerProfileLevelUp", &Self::PlayerProfileLevelUpTemplate)
        .Field("unitProgressDisplay", &Self::UnitProgressDisplayTemplate)
        .Field("mainCurrencyDisplay", &Self::MainCurrencyDisplayTemplate)
        .Field("mainButtons", &Self::MainButtonsTemplate)
        .Field("sideButtons", &Self::SideButtonsTemplate)
        .Field("nextSlotPlaceholder", &Self::NextSlotPlaceholderTemplate)
        .Field("shopUnitEntry", &Self::ShopUnitEntryTemplate)
        .Field("upgradesEntry", &Self::UpgradesEntryTemplate)
        .Field("speedUpDisplay", &Self::SpeedUpDisplayTemplate)
        .Field("specialOfferUnitDisplay", &Self::SpecialOfferUnitDisplayTemplate)
        .Field("scientist", &Self::ScientistTemplate)
        .Field("unit", &Self::UnitTemplate)
        .Field("unitOnTrack", &Self::UnitOnTrackTemplate)
        .Field("unitBox", &Self::UnitBoxTemplate)
        .Field("rateBox", &Self::RateBoxTemplate)
        .Field("codeBox", &Self::CodeBoxTemplate)
        .Field("boostBox", &Self::BoostBoxTemplate)
        .Field("multiTemplates", &Self::MultiTemplates)
        .Field("primaryCurrencySkin", &Self::PrimaryCurrencySkin)
        .Field("liveOpsPrimaryCurrencySkin", &Self::LiveOpsPrimaryCurrencySkinOverride)
        .Field("rareCurrencySkin", &Self::RareCurrencySkin)
        .Field("xpCurrencySkin", &Self::XPCurrencySkin)
        .Field("soundModel", &Self::SoundModel)
        .Field("fontPreset", &Self::FontPreset)
        .Field("music", &Self::Music)
        .Field("turboMusic", &Self::TurboMusic)
        .Field("unitBuildAnimTemplate", &Self::UnitBuildAnimTemplate)
        .Field("unitBuildAnimation", &Self::UnitBuildAnimation)
        .Field("unitCenterPivotOffset", &Self::UnitCenterPivotOffset)
        .Field("roofNumbers", &Self::RoofNumbers)
        .Field("terms", &Self::TermOverrides)
        .Field("colors", &Self::_colorsByName)
        .Field("sprites", &Self::_spritesByName)
        .Field("rectTransforms", &Self::_rectTransformsByName)
        .AfterRead(&Self::CollectElements);
}

Ref<AGameModeSkin> AGameModeSkin::Current()
{
    return TheThemeSources.Current ? TheThemeSources.Current() : nullptr;
}

Ref<AGameModeSkin> AGameModeSkin::OfMainMode()
{
    return TheThemeSources.OfMainMode ? TheThemeSources.OfMainMode() : nullptr;
}

Signal<>& AGameModeSkin::OnCurrentChanged()
{
    return *ThemeChanged;
}

void AGameModeSkin::SetSources(Source current, Source ofMainMode)
{
    TheThemeSources = {current, ofMainMode};
}

void AGameModeSkin::CollectElements()
{
    AddDefinitions(GameModeColors, _colorsByName);
    AddDefinitions(GameModeSprites, _spritesByName);
    AddDefinitions(GameModeRectTransforms, _rectTransformsByName);
}

Sprite* AGameModeSkin::GetRoofNumber(const AUnitSkinDefinition& unit) const
{
    const size_t index = size_t(unit.Number - 1);
    return index < RoofNumbers.size() ? RoofNumbers[index].Get() : nullptr;
}

void AGameModeSkin::ApplyUnitCenterPivotOffset(Image& image) const
{
    SceneObject* element = &image.Owner();
    while (element->Parent() && FillsParent(*element))
        element = element->Parent();
    const glm::vec3 position = element->AnchoredPosition();
    element->SetPivot(glm::vec2(0.5f) + UnitCenterPivotOffset);
    element->SetAnchoredPosition(position);
}

Sprite* AGameModeSkin::GetUpgradeIconByType(UpgradeType type) const
{
    Ref<GameModeSpriteID> id;
    const Ref<GameModeSkinIDs> ids = GlobalData::Get<GameModeSkinIDs>();
    const Ref<Sprite>* icon = ids->TryGetUpgradeSpriteID(type, id) ? GameModeSprites.Find(id) : nullptr;
    return icon ? icon->Get() : nullptr;
}

const BoxSkin& AGameModeSkin::GetBoxSkinByQuality(int quality) const
{
    const std::vector<BoxSkin>& boxes = GlobalData::Get<GameModeSkinIDs>()->BoxSkins();
    if (boxes.empty())
        throw ArgumentOutOfRange("quality", std::to_string(quality));
    return boxes[size_t(std::clamp(quality, 0, int(boxes.size()) - 1))];
}

void AGameModeSkin::PreloadPoolTemplates() const
{
    Pools::SetSlotUnitTemplate(UnitTemplate);
    Pools::SetUnitOnTrackTemplate(UnitOnTrackTemplate);
    Pools::SetMergeAnimTemplate(MergeAnimTemplate);
    // A template that changes with the levels is chosen each time instead.
    if (SlotArrivalTemplate && !SlotArrivalTemplate->Get<IMultiTemplateSwitcher>())
        Pools::SetSlotArrivalAnimTemplate(SlotArrivalTemplate);
}

bool AGameModeSkin::TryGetWorldMapWindow(Ref<WindowDefinition>& window) const
{
    window = MultiTemplates ? MultiTemplates->WorldMapWindowDefinition : nullptr;
    return bool(window);
}

} // namespace game
