#include "game/track/skins/AGameModeSkin.h"

#include "engine/ui/Sprite.h"
#include "game/board/pools/Pools.h"
#include "game/shell/fonts/GameModeFontPreset.h"
#include "game/shell/sound/SoundModel.h"
#include "game/track/skins/GameModeTermOverrides.h"
#include "game/track/skins/MultiTemplates.h"
#include "game/track/skins/UnitBuildAnimation.h"

namespace game
{

void AGameModeSkin::Describe(TypeBuilder<AGameModeSkin>& type)
{
    using Self = AGameModeSkin;
    type.Base<Asset>()
        .Field("eventGameModePrefix", &Self::EventGameModePrefix)
        .Field("titleSprite", &Self::TitleSprite)
        .Field("iconSprite", &Self::IconSprite)
        .Field("splashScreen", &Self::SplashScreen)
        .Field("cameraOrthographic", &Self::CameraOrtographic)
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
        .Field("unitView", &Self::UnitViewTemplate)
        .Field("unitBuildAnimation", &Self::UnitBuildAnimation)
        .Field("roofNumbers", &Self::RoofNumbers)
        .Field("terms", &Self::TermOverrides)
        .Field("colors", &Self::GameModeColors)
        .Field("sprites", &Self::GameModeSprites)
        .Field("boxes", &Self::_boxSprites);
}

Sprite* AGameModeSkin::GetBoxSprite(int quality) const
{
    return _boxSprites.empty()
               ? nullptr
               : _boxSprites[size_t(std::clamp(quality, 0, int(_boxSprites.size()) - 1))].Get();
}

void AGameModeSkin::PreloadPoolTemplates()
{
    Pools::SetSlotUnitTemplate(UnitTemplate);
    Pools::SetUnitOnTrackTemplate(UnitOnTrackTemplate);
    Pools::SetMergeAnimTemplate(MergeAnimTemplate);
    Pools::SetSlotArrivalAnimTemplate(SlotArrivalTemplate);
}

} // namespace game
