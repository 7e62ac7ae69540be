#include "game/guidance/hands/HelpHandManager.h"

#include "engine/ui/Pointer.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/economy/Economy.h"
#include "game/shell/alerts/AlertHintGroup.h"

namespace game
{

void HelpHandConfig::Describe(TypeBuilder<HelpHandConfig>& type)
{
    type.Field("Interval", &HelpHandConfig::Interval)
        .Field("PrestigeCooldown", &HelpHandConfig::PrestigeCooldown)
        .Field("IntervalMultipliedPerLevel", &HelpHandConfig::IntervalMultipliedPerLevel)
        .Field("MaxHelpHandLevel", &HelpHandConfig::MaxHelpHandLevel);
}

void HelpHandManager::Describe(TypeBuilder<HelpHandManager>& type)
{
    type.Base<AHandManager>().Field("config", &HelpHandManager::_config);
}

void HelpHandManager::OnCreate()
{
    AHandManager::OnCreate();
    RemoteConfigFetcher::GetValueInto("help_hand_config", this, &HelpHandManager::_config);
}

void HelpHandManager::SetSuppressedBy(const Tracked& suppressor, bool suppressed)
{
    std::erase(_suppressors, &suppressor);
    if (suppressed)
        _suppressors.push_back(&suppressor);
    Owner().SetActive(_suppressors.empty());
}

void HelpHandManager::OnShow()
{
    AHandManager::OnShow();
    // Listens only until hidden, since it is hidden more often than the mode changes.
    AViewBehaviour::Listen(ABaseSlotController::SignalOnContentChanged(),
                           &HelpHandManager::InterruptAndDelay);
    if (GameMode)
        AViewBehaviour::Listen(GameMode->Economy().SignalOnPlayerLevelChanged,
                               &HelpHandManager::InterruptAndDelay);
}

void HelpHandManager::UpdateWhileVisible()
{
    if (Input::IsPointerDown() || AlertHintGroup::IsAnyMenuOpen())
        InterruptAndDelay();
    else if (Time::UnscaledNow() >= _nextCheckTime && !HelpHand->IsRunning())
        TrySuggestAction();
}

// Advanced players get more time to think before they are helped.
void HelpHandManager::UpdateNextCheckTime()
{
    const int level = GameMode ? GameMode->Economy().CurrentLastUnitLevelDiscovered() : 1;
    const float factor = float(level) * _config.IntervalMultipliedPerLevel - float(level - 1);
    const bool needsHelp = _config.MaxHelpHandLevel <= 0 || level <= _config.MaxHelpHandLevel;
    _nextCheckTime = needsHelp ? Time::UnscaledNow() + double(_config.Interval * factor) : Never;
}

bool HelpHandManager::TrySuggestAction()
{
    const auto draggable = GameMode->SlotContentManager()->GetUnitSlotsByLevelDict(true, true);
    const auto all = GameMode->SlotContentManager()->GetUnitSlotsByLevelDict(false, false);
    return TrySuggestUnlockSlot(-1, {}) || TrySuggestMerge(draggable, -1, {}) ||
           TrySuggestReturnUnitForMerge(all, -1, {}) || TrySuggestSendToEarningArea(draggable, -1, {}) ||
           TrySuggestInstantPurchaseUnit(-1, {});
}

} // namespace game
