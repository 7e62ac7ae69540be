#pragma once

#include <typeindex>
#include <unordered_map>

#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace engine
{
class Canvas;
class GraphicRaycaster;
class PointerRecord;
} // namespace engine

namespace game
{

class ABaseEarningArea;
class AGameModeBehaviour;
class AutoHandManager;
class BoostBoxBonusManager;
class ChestSpawnController;
class Economy;
class FreeUnitOfferManager;
class GameModeSaveData;
class HelpHandManager;
class NextSlotPlaceholder;
class OfflineEarnings;
class PlayerProgressDisplay;
class QuestsManager;
class RateAppManager;
class RoadSlotManager;
class SlotContentManager;
class SlotInteractionManager;
class SlotManager;
class StatisticsManager;
class TemplateSwitcher;
class UnitBoxManager;
class UnitInstantBuyController;
class UnitInstantDiamondBuyController;
class UnitStore;
class UpgradesDisplayController;
class XPChunksManager;

// Everything that the game consists of while a mode is played: its managers, its economy, its saves, and the
// parts of the scene that its skin chooses. There is only one object; at a mode change it is cleared and set
// up again. It belongs to the main screen.
class GameMode : public Tracked
{
public:
    static void Describe(TypeBuilder<GameMode>& type);
    GameMode();
    ~GameMode() override;

    // Set when a mode begins to initialise: its managers may still be missing.
    static Ref<GameMode> Current();
    static Ref<GameModeDefinition> Main();
    static CurrencyID GetGameModeCurrency(GameModeCurrencyID id); // of the current mode

    static Signal<>& OnGameModeChanged(); // a mode is complete
    static Signal<GameModeDefinition*>& OnGameModeStartChanging();
    // Calls back at once if the current mode is complete, with road and board, otherwise when the next one
    // is.
    static void DoWhenLoaded(Action<> callback);

    // ---- The mode -----------------------------------------------------------------------------------
    const Ref<GameModeDefinition>& Definition() const { return _gameModeDefinition; }
    void SetMode(GameModeDefinition& definition); // between `ResetState` and `Initialize`
    bool IsMainGameMode() const { return _gameModeDefinition == Main(); }
    CurrencyID PrimaryCurrency() const { return _gameModeDefinition->PrimaryCurrency; }
    CurrencyID RareCurrency() const { return _gameModeDefinition->RareCurrency; }
    CurrencyID UpgradeCurrency() const { return _gameModeDefinition->UpgradeCurrency; }
    const Ref<game::SlotItemTemplates>& SlotItemTemplates() const
    {
        return _gameModeDefinition->SlotItemTemplates;
    }
    Ref<AGameModeSkin> GameModeSkin() const { return _gameModeDefinition->GameModeSkin(); }
    // A different object after every mode change.
    game::Economy& Economy();
    GameModeSaveData& SaveData();

    Routine Initialize();
    Routine ResetState();
    bool IsInitializationComplete() const { return _initializationComplete; }

    void InitializeAnalytics();
    void ResetAnalytics();

    // ---- Managers -----------------------------------------------------------------------------------
    const Ref<game::SlotManager>& SlotManager() const { return _slotManager; }
    const Ref<game::RoadSlotManager>& RoadSlotManager() const { return _roadSlotManager; }
    const Ref<game::SlotContentManager>& SlotContentManager() const { return _slotContentManager; }
    const Ref<game::SlotInteractionManager>& SlotInteractionManager() const
    {
        return _slotInteractionManager;
    }
    const Ref<ABaseEarningArea>& EarningArea() const { return _earningArea; }
    const Ref<game::UnitStore>& UnitStore() const { return _unitStore; }
    const Ref<game::UnitBoxManager>& UnitBoxManager() const { return _unitBoxManager; }
    const Ref<OfflineEarnings>& OfflineEarningsManager() const { return _offlineEarningsManager; }
    const Ref<game::FreeUnitOfferManager>& FreeUnitOfferManager() const { return _freeUnitOfferManager; }
    const Ref<game::BoostBoxBonusManager>& BoostBoxBonusManager() const { return _boostBoxBonusManager; }
    const Ref<game::HelpHandManager>& HelpHandManager() const { return _helpHandManager; }
    const Ref<game::AutoHandManager>& AutoHandManager() const { return _autoHandManager; }
    const Ref<game::StatisticsManager>& StatisticsManager() const { return _statisticsManager; }
    const Ref<game::RateAppManager>& RateAppManager() const { return _rateAppManager; } // may be null
    const Ref<game::ChestSpawnController>& ChestSpawnController() const { return _chestSpawnController; }
    const Ref<game::QuestsManager>& QuestsManager() const { return _questsManager; }
    const Ref<game::UnitInstantBuyController>& UnitInstantBuyController() const
    {
        return _unitInstantBuyController;
    }
    const Ref<game::NextSlotPlaceholder>& NextSlotPlaceholder() const { return _nextSlotPlaceholder; }

    // ---- Services of the mode, see GameModeService.h ------------------------------------------------
    template <class T>
    void RegisterGameModeService(T& service)
    {
        _services[typeid(T)] = &service;
    }

    // Null when there is none.
    template <class T>
    Ref<T> TryGetService() const
    {
        auto found = _services.find(typeid(T));
        return found == _services.end() ? nullptr : dynamic_cast<T*>(found->second.Get());
    }

    // Only if exactly this one is registered.
    template <class T>
    void UnregisterGameModeService(T& service)
    {
        auto found = _services.find(typeid(T));
        if (found != _services.end() && found->second == &service)
            _services.erase(found);
    }

    // ---- Scene --------------------------------------------------------------------------------------
    const Ref<Canvas>& MainCanvas() const { return _mainCanvas; }
    const Ref<Canvas>& OverlayCanvas() const { return _overlayCanvas; }
    SceneObject* MainButtonsTransform() const;
    Ref<SceneObject> DragClampArea; // dragged units stay inside

    // They find what lies under a pointer: main buttons, board and track.
    const std::vector<Ref<GraphicRaycaster>>& Raycasters() const { return _raycasters; }
    void InitRaycasters();
    bool TryAddRaycasterFor(const SceneObject* object); // its own, or the nearest above it
    static std::vector<Ref<SceneObject>> GetRaycastHoveredSceneObjects(PointerRecord& pointer);

private:
    void ApplyCurrencySkins();
    void RegisterSlotItems();
    void SetUpHud();
    void Complete();

    Ref<GameModeSaveData> _saveData;
    Ref<game::Economy> _economy;
    bool _initializationComplete = false;
    Ref<GameModeDefinition> _gameModeDefinition;

    // Wired in the scene
    Ref<Canvas> _mainCanvas, _overlayCanvas;
    Ref<TemplateSwitcher> _backgroundSwitcher, _mainButtonsSwitcher, _sideButtonsSwitcher,
        _mainCurrencyDisplaySwitcher, _playerProfileLevelUpSwitcher, _unitProgressDisplaySwitcher,
        _slotManagerSwitcher, _roadSlotManagerSwitcher, _earningAreaSwitcher;
    Ref<game::SlotContentManager> _slotContentManager;
    Ref<game::SlotInteractionManager> _slotInteractionManager;
    Ref<game::UnitStore> _unitStore;
    Ref<game::NextSlotPlaceholder> _nextSlotPlaceholder;
    Ref<game::UnitBoxManager> _unitBoxManager;
    Ref<OfflineEarnings> _offlineEarningsManager;
    Ref<game::FreeUnitOfferManager> _freeUnitOfferManager;
    Ref<game::BoostBoxBonusManager> _boostBoxBonusManager;
    Ref<game::HelpHandManager> _helpHandManager;
    Ref<game::AutoHandManager> _autoHandManager;
    Ref<game::StatisticsManager> _statisticsManager;
    Ref<game::RateAppManager> _rateAppManager;
    Ref<game::ChestSpawnController> _chestSpawnController;
    Ref<game::QuestsManager> _questsManager;
    Ref<UpgradesDisplayController> _upgradesDisplay;

    // Found on the skin's templates
    Ref<game::SlotManager> _slotManager;
    Ref<game::RoadSlotManager> _roadSlotManager;
    Ref<ABaseEarningArea> _earningArea;
    Ref<PlayerProgressDisplay> _playerProgress;
    Ref<XPChunksManager> _xpChunksManager;
    Ref<game::UnitInstantBuyController> _unitInstantBuyController;
    Ref<UnitInstantDiamondBuyController> _instantDiamondBuyController;

    std::vector<Ref<GraphicRaycaster>> _raycasters;
    std::unordered_map<std::type_index, Ref<Tracked>> _services;
};

} // namespace game
