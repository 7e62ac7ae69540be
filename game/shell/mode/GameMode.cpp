#include "game/shell/mode/GameMode.h"

#include "engine/base/Log.h"
#include "engine/core/Assets.h"
#include "engine/core/RunStatic.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "framework/core/AGame.h"
#include "framework/data/currency/Currency.h"
#include "game/model/economy/Economy.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/IGameModeAnalytics.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/mode/SlotItemTemplates.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/skins/AGameModeSkin.h"
#include "services/analytics/IAnalytics.h"

namespace game
{
namespace
{

RunStatic<Weak<GameMode>> CurrentMode;
RunStatic<Ref<GameModeDefinition>> MainDefinition;
RunStatic<Signal<GameModeDefinition*>> GameModeStartChanging;
RunStatic<Signal<>> NextModeLoaded;

using Behaviours = std::initializer_list<AGameModeBehaviour*>;

void InitializeAll(GameMode& mode, Behaviours behaviours)
{
    for (AGameModeBehaviour* behaviour : behaviours)
        if (behaviour)
            behaviour->InitializeIn(mode);
}

void ResetAll(Behaviours behaviours)
{
    for (AGameModeBehaviour* behaviour : behaviours)
        if (behaviour)
            behaviour->RequestResetState();
}

void SetCurrencySkin(CurrencyID currency, CurrencySkin* skin)
{
    if (Ref<CurrencyDefinition> definition = Currency::Instance()->GetCurrencyDefinition(currency))
        definition->OverrideSkin(skin);
    else
        log::Error("[GameMode] The wallet has no currency {}; its look stays the same", int(currency));
}

} // namespace

void GameMode::Describe(TypeBuilder<GameMode>& type)
{
    using Self = GameMode;
    type.Field("definition", &Self::_gameModeDefinition)
        .Field("mainCanvas", &Self::_mainCanvas)
        .Field("overlayCanvas", &Self::_overlayCanvas)
        .Field("background", &Self::_backgroundSwitcher)
        .Field("mainButtons", &Self::_mainButtonsSwitcher)
        .Field("sideButtons", &Self::_sideButtonsSwitcher)
        .Field("mainCurrencyDisplay", &Self::_mainCurrencyDisplaySwitcher)
        .Field("playerProfileLevelUp", &Self::_playerProfileLevelUpSwitcher)
        .Field("unitProgressDisplay", &Self::_unitProgressDisplaySwitcher)
        .Field("slotManager", &Self::_slotManagerSwitcher)
        .Field("roadSlotManager", &Self::_roadSlotManagerSwitcher)
        .Field("earningArea", &Self::_earningAreaSwitcher)
        .Field("slotContentManager", &Self::_slotContentManager)
        .Field("slotInteractionManager", &Self::_slotInteractionManager)
        .Field("unitStore", &Self::_unitStore)
        .Field("nextSlotPlaceholder", &Self::_nextSlotPlaceholder)
        .Field("unitBoxManager", &Self::_unitBoxManager)
        .Field("offlineEarnings", &Self::_offlineEarningsManager)
        .Field("freeUnitOfferManager", &Self::_freeUnitOfferManager)
        .Field("boostBoxBonusManager", &Self::_boostBoxBonusManager)
        .Field("helpHandManager", &Self::_helpHandManager)
        .Field("autoHandManager", &Self::_autoHandManager)
        .Field("statisticsManager", &Self::_statisticsManager)
        .Field("rateAppManager", &Self::_rateAppManager)
        .Field("chestSpawnController", &Self::_chestSpawnController)
        .Field("questsManager", &Self::_questsManager)
        .Field("upgradesDisplay", &Self::_upgradesDisplay)
        .Field("dragClampArea", &Self::DragClampArea);
}

GameMode::GameMode() = default;
GameMode::~GameMode() = default;

// ---- The current mode ---------------------------------------------------------------------------

Ref<GameMode> GameMode::Current()
{
    return CurrentMode->Get();
}

Ref<GameModeDefinition> GameMode::Main()
{
    if (!*MainDefinition)
    {
        if (Ref<AEventManager> events = AEventManager::Instance())
            *MainDefinition = events->MainGameMode();
        else if (Ref<GameMode> mode = Current();
                 mode && mode->Definition()->GameModePrefix() == GameModeSaveData::MainPrefix)
            *MainDefinition = mode->Definition();
    }
    return *MainDefinition;
}

CurrencyID GameMode::GetGameModeCurrency(GameModeCurrencyID id)
{
    Ref<GameMode> mode = Current();
    return mode ? mode->Definition()->GetGameModeCurrency(id) : CurrencyID::Undefined;
}

Signal<>& GameMode::OnGameModeChanged()
{
    return AGameModeSkin::OnCurrentChanged(); // the same moment
}

Signal<GameModeDefinition*>& GameMode::OnGameModeStartChanging()
{
    return *GameModeStartChanging;
}

void GameMode::DoWhenLoaded(Action<> callback)
{
    if (Ref<GameMode> mode = Current(); mode && mode->IsInitializationComplete())
        callback();
    else
        NextModeLoaded->AddOnce(std::move(callback));
}

void GameMode::SetMode(GameModeDefinition& definition)
{
    _gameModeDefinition = &definition;
    // Since the reset, other code may have loaded the old mode's saves and economy again.
    _saveData = nullptr;
    _economy = nullptr;
}

game::Economy& GameMode::Economy()
{
    if (!_economy)
        _economy =
            Make<game::Economy>(GameModeSkin()->EventGameModePrefix, _gameModeDefinition->EconomyDefinition,
                                &SaveData().Economy(), PrimaryCurrency(), RareCurrency(), UpgradeCurrency());
    return *_economy;
}

GameModeSaveData& GameMode::SaveData()
{
    if (!_saveData)
        _saveData = &GameModeSaveData::GetSaveData(_gameModeDefinition->GameModePrefix());
    return *_saveData;
}

void GameMode::InitializeAnalytics()
{
    if (auto* analytics = dynamic_cast<IGameModeAnalytics*>(AGame::Service<IAnalytics>().Get()))
        analytics->LinkToGameMode(*this);
}

void GameMode::ResetAnalytics()
{
    if (auto* analytics = dynamic_cast<IGameModeAnalytics*>(AGame::Service<IAnalytics>().Get()))
        analytics->UnlinkGameMode(*this);
}

// ---- Start and end ------------------------------------------------------------------------------

// The order matters: each step may use what the ones before it set up.
Routine GameMode::Initialize()
{
    if (_initializationComplete)
        co_return;
    *CurrentMode = this;
    Economy().Initialize();

    const Ref<AGameModeSkin> skin = GameModeSkin();
    ApplyCurrencySkins();
    _backgroundSwitcher->SetCurrentInstance(skin->BackgroundTemplate);
    RegisterSlotItems();

    _earningArea = _earningAreaSwitcher->SetCurrentInstance<ABaseEarningArea>(skin->EarningAreaTemplate);
    InitializeAll(*this, {_earningArea, _upgradesDisplay});

    _slotManager = _slotManagerSwitcher->SetCurrentInstance<game::SlotManager>(skin->SlotManagerTemplate);
    co_await _slotManager->InitializationRoutineIn(this);
    _roadSlotManager =
        _roadSlotManagerSwitcher->SetCurrentInstance<game::RoadSlotManager>(skin->RoadSlotManagerTemplate);
    co_await _roadSlotManager->InitializationRoutineIn(this);

    InitializeAll(*this, {_slotContentManager, _slotInteractionManager, _unitBoxManager, _unitStore,
                          _freeUnitOfferManager, _helpHandManager, _autoHandManager, _boostBoxBonusManager});
    co_await _questsManager->InitializationRoutineIn(this);
    InitializeAll(*this, {_rateAppManager, _chestSpawnController});

    SetUpHud();
    _mainCanvas->WorldCamera()->SetOrthographic(skin->CameraOrtographic);
    Complete();
}

void GameMode::ApplyCurrencySkins()
{
    const Ref<AGameModeSkin> skin = GameModeSkin();
    SetCurrencySkin(PrimaryCurrency(), skin->GetPrimaryCurrencySkin(IsMainGameMode()));
    if (skin->RareCurrencySkin)
        SetCurrencySkin(RareCurrency(), skin->RareCurrencySkin);
    if (skin->XPCurrencySkin)
        SetCurrencySkin(CurrencyID::XP, skin->XPCurrencySkin);
}

void GameMode::RegisterSlotItems()
{
    const Ref<AGameModeSkin> skin = GameModeSkin();
    for (SceneObject* item :
         {skin->UnitTemplate.Get(), skin->UnitBoxTemplate.Get(), skin->RateBoxTemplate.Get(),
          skin->CodeBoxTemplate.Get(), skin->BoostBoxTemplate.Get()})
        SlotItemTemplates()->RegisterTemplate(item);
}

void GameMode::SetUpHud()
{
    const Ref<AGameModeSkin> skin = GameModeSkin();
    auto* mainButtons = _mainButtonsSwitcher->SetCurrentInstance<MainButtons>(skin->MainButtonsTemplate);
    _sideButtonsSwitcher->SetCurrentInstance(skin->SideButtonsTemplate);
    _mainCurrencyDisplaySwitcher->SetCurrentInstance(skin->MainCurrencyDisplayTemplate);

    _playerProgress = _playerProfileLevelUpSwitcher->SetCurrentInstance<PlayerProgressDisplay>(
        skin->PlayerProfileLevelUpTemplate);
    _xpChunksManager = _playerProgress ? _playerProgress->Get<XPChunksManager>() : nullptr;
    InitializeAll(*this, {_playerProgress, _xpChunksManager});
    _unitProgressDisplaySwitcher->SetCurrentInstance(skin->UnitProgressDisplayTemplate);

    _unitInstantBuyController = mainButtons ? mainButtons->UnitInstantBuyController : nullptr;
    _instantDiamondBuyController = mainButtons ? mainButtons->InstantDiamondBuyController : nullptr;
    InitializeAll(*this, {_instantDiamondBuyController, _unitInstantBuyController});
}

void GameMode::Complete()
{
    _initializationComplete = true;
    if (_gameModeDefinition->GameModePrefix() == GameModeSaveData::MainPrefix)
        *MainDefinition = _gameModeDefinition;
    InitRaycasters();
    OnGameModeChanged().Dispatch();
    NextModeLoaded->Dispatch();
    Assets::UnloadUnused();
}

Routine GameMode::ResetState()
{
    co_await Until([this] { return _initializationComplete; });
    _initializationComplete = false; // at once: a prize given to a half-reset mode would be lost
    ResetAll({_unitInstantBuyController, _instantDiamondBuyController, _playerProgress, _xpChunksManager,
              _questsManager, _rateAppManager, _chestSpawnController, _boostBoxBonusManager, _helpHandManager,
              _autoHandManager, _freeUnitOfferManager, _unitStore, _unitBoxManager, _slotInteractionManager});
    co_await NextFrame();
    ResetAll({_slotContentManager});
    co_await NextFrame();
    ResetAll({_roadSlotManager});
    co_await NextFrame();
    ResetAll({_slotManager});
    co_await NextFrame();
    ResetAll({_upgradesDisplay, _earningArea});
    co_await NextFrame();
    _saveData = nullptr;
    _economy = nullptr;
}

// ---- Scene --------------------------------------------------------------------------------------

SceneObject* GameMode::MainButtonsTransform() const
{
    return _mainButtonsSwitcher ? _mainButtonsSwitcher->CurrentInstance() : nullptr;
}

void GameMode::InitRaycasters()
{
    _raycasters.clear();
    TryAddRaycasterFor(MainButtonsTransform());
    if (_slotManager)
        TryAddRaycasterFor(_slotManager->SlotParent());
    if (_earningArea && !dynamic_cast<DummyEarningArea*>(_earningArea.Get()))
        TryAddRaycasterFor(&_earningArea->Owner());
}

bool GameMode::TryAddRaycasterFor(const SceneObject* object)
{
    Ref<GraphicRaycaster> raycaster = object ? object->GetInParents<GraphicRaycaster>(true) : nullptr;
    if (!raycaster || std::ranges::find(_raycasters, raycaster) != _raycasters.end())
        return false;
    _raycasters.push_back(raycaster);
    return true;
}

std::vector<Ref<SceneObject>> GameMode::GetRaycastHoveredSceneObjects(PointerRecord& pointer)
{
    std::vector<Ref<SceneObject>> hovered;
    if (Ref<GameMode> mode = Current())
        for (const Ref<GraphicRaycaster>& raycaster : mode->_raycasters)
        {
            std::vector<RaycastHit> hits;
            if (raycaster)
                raycaster->Raycast(pointer, hits);
            for (const RaycastHit& hit : hits)
                hovered.push_back(hit.Object);
        }
    return hovered;
}

} // namespace game
