#include "game/board/boxes/ChestSpawnController.h"

#include "game/board/slots/SlotContentManager.h"

namespace game
{

void ChestManagerConfig::Describe(TypeBuilder<ChestManagerConfig>& type)
{
    type.Field("IsEnabled", &ChestManagerConfig::IsEnabled)
        .Field("MinimalCooldownAfterChest", &ChestManagerConfig::MinimalCooldownAfterChest);
}

void ChestSpawnController::Describe(TypeBuilder<ChestSpawnController>& type)
{
    type.Base<AGameModeBehaviour>()
        .Field("cooldown", &ChestSpawnController::_chestCooldownTimer)
        .Field("remoteConfig", &ChestSpawnController::_valueUpdater);
}

// Answers that the server sends later take effect at the next start.
void ChestSpawnController::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    _acceptsRemoteConfig = true;
    _valueUpdater.UpdateValue<ChestManagerConfig>(RemoteUpdateResolveFunction<ChestManagerConfig>(
        this, [this](const ChestManagerConfig& config, RemoteUpdateResolveResult result) {
            if (_acceptsRemoteConfig && result == RemoteUpdateResolveResult::Success)
                _config = config;
        }));
    _acceptsRemoteConfig = false;
}

void ChestSpawnController::Initialize()
{
    Listen(GameMode->SlotContentManager()->SignalOnBoxWillDestroyed,
           &ChestSpawnController::OnBoxWillDestroyed);
}

// Also called while the board is still being filled.
bool ChestSpawnController::CanChestBeSpawned(const ABoxSO& box) const
{
    if (!_config.IsEnabled || box.IgnoreOtherSpawnedBoxes())
        return true;
    const bool isCoolingDown = _chestCooldownTimer && _chestCooldownTimer->State() == TimerState::Running;
    return !isCoolingDown && !IsSpecialBoxOnBoard(nullptr);
}

bool ChestSpawnController::IsSpecialBoxOnBoard(const ABoxSO* except)
{
    Ref<game::GameMode> mode = game::GameMode::Current();
    return std::ranges::any_of(mode->SlotManager()->Slots(), [except](const Ref<ABaseSlotController>& slot) {
        auto* box = dynamic_cast<const ABoxSO*>(slot->Data().Content());
        return box && box != except && !box->IsBoxIgnoredByOthers();
    });
}

void ChestSpawnController::OnBoxWillDestroyed(ABoxSO& removedBox)
{
    if (_config.IsEnabled && _chestCooldownTimer && _chestCooldownTimer->State() != TimerState::Running &&
        !IsSpecialBoxOnBoard(&removedBox))
        _chestCooldownTimer->StartTimer(_config.MinimalCooldownAfterChest);
}

} // namespace game
