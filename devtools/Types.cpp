#include "devtools/Types.h"

#include "devtools/EffectSamples.h"
#include "devtools/EndlessChange.h"
#include "devtools/NotificationSamples.h"
#include "devtools/RankRace.h"
#include "devtools/ScreenGallery.h"
#include "devtools/WindowGallery.h"
#include "devtools/cheats/CheatButtons.h"
#include "devtools/cheats/CheatDisplays.h"
#include "devtools/cheats/CheatsCategoryGroupDisplay.h"
#include "devtools/cheats/CheatsPanelView.h"
#include "devtools/cheats/CheatsSettings.h"
#include "devtools/cheats/TextPreviewPopupController.h"
#include "devtools/picker/ColorPicker.h"
#include "devtools/picker/Draggable.h"
#include "devtools/picker/PickerSample.h"
#include "devtools/picker/SliderWithInputField.h"
#include "devtools/tools/AddCurrencyTest.h"
#include "devtools/tools/DebugBoardButtons.h"
#include "devtools/tools/DebugButtonHider.h"
#include "devtools/tools/DebugGameSpeed.h"
#include "devtools/tools/DebugOffersWindow.h"
#include "devtools/tools/DensityMapDebugPreview.h"
#include "devtools/tools/FPSDisplay.h"
#include "devtools/tools/PrototypeParts.h"
#include "devtools/tools/TutorTesting.h"
#include "engine/core/SpawnPool.h"
#include "engine/motion/MotionTypes.h"
#include "engine/sound/Audio.h"
#include "engine/ui/UiTypes.h"
#include "engine/world/WorldTypes.h"
#include "framework/core/CoreTypes.h"
#include "framework/data/DataTypes.h"
#include "framework/effects/EffectTypes.h"
#include "framework/view/ViewTypes.h"
#include "game/board/BoardTypes.h"
#include "game/economy_ui/EconomyUiTypes.h"
#include "game/guidance/GuidanceTypes.h"
#include "game/meta/MetaTypes.h"
#include "game/model/ModelTypes.h"
#include "game/shell/ShellTypes.h"
#include "game/skins/SkinTypes.h"
#include "game/track/TrackTypes.h"
#include "services/ServiceTypes.h"

namespace devtools
{
namespace
{

void RegisterToolTypes(engine::TypeRegistry& types)
{
    types.Module("devtools")
        .Add<WindowGallery, ScreenGalleryLoader, AnswerLabel, RankRace, EndlessChange, NotificationSamples>()
        .Add<PictureOfPieces, FlagMesh, BlurredView, SpringSample, PrerenderedUnit>()
        .Add<AddCurrencyTest, DebugAddSlot, DebugRemoveSlot, DebugLoseAllCoinsButton, DebugSkipToNextLvl,
             DebugGameSpeed, DebugButtonHider, DebugOfferInfo, DebugOffersWindow, DensityMapDebugPreview,
             TutorTesting, FPSCounter, FPSDisplay, InitCube, ScaleToFit, BugReportButton, DrawNormals>()
        .Add<Draggable, ColorHuePicker, ColorSaturationBrightnessPicker, ColorIndicator, ColorPicker,
             SliderWithInputField, PickerSample>()
        .Add<CheatsSettings, CheatsUIPreset, TextPreviewPopupPreset, CheatsPanelView, CheatPathView,
             CheatCategoryPathDisplay, CheatsSearchBarController, CheatsSelectionController,
             CheatsCategoryGroupDisplay, TextPreviewPopupController>()
        .Add<CheatBaseButton, CheatCloseButton, CheatsRefreshValuesButton, OpenCheatsButton, CheatsBaseToggle,
             CheatsToggleOptionsButton, Spinner, NumberSpinnerInputField, IncrementNumberButton>()
        .Add<CheatDisplayBase, CheatsMethodDisplay, CheatsSelectItemDisplay, CheatsSubCategoryDisplay,
             CheatsValueDisplay, CheatsBoolDisplay, CheatsEnumDisplay, CheatsNumberDisplay,
             CheatsReadOnlyDisplay, CheatsStringDisplay>();
}

} // namespace

void RegisterAllTypes()
{
    auto& types = engine::TypeRegistry::Instance();
    types.Module("core").Add<engine::Component, engine::SceneObject, engine::SpawnPool>();
    engine::RegisterUiTypes(types);
    engine::RegisterMotionTypes(types);
    engine::RegisterSoundTypes(types);
    engine::RegisterWorldTypes(types);
    velk::RegisterCoreTypes(types);
    velk::RegisterDataTypes(types);
    velk::RegisterViewTypes(types);
    velk::RegisterEffectTypes(types);
    velk::RegisterServiceTypes(types);
    game::RegisterModelTypes(types);
    game::RegisterSkinTypes(types);
    game::RegisterMetaTypes(types);
    game::RegisterBoardTypes(types);
    game::RegisterTrackTypes(types);
    game::RegisterGuidanceTypes(types);
    RegisterToolTypes(types);
    game::RegisterShellTypes(types);
    game::RegisterEconomyUiTypes(types);
}

} // namespace devtools
