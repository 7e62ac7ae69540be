#include "game/economy_ui/hud/MergeButtonController.h"

#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

void MergeButtonController::Describe(TypeBuilder<MergeButtonController>& type)
{
    using Self = MergeButtonController;
    type.Base<AViewBehaviour>()
        .Field("button", &Self::_button)
        .Field("available", &Self::_stateMergeAvailable)
        .Field("unavailable", &Self::_stateMergeUnavailable)
        .Field("badge", &Self::_numHintGO)
        .Field("number", &Self::_numHintTxt);
}

void MergeButtonController::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(ABaseSlotController::SignalOnContentChanged(), &MergeButtonController::Refresh);
    Listen(GameMode::OnGameModeChanged(), &MergeButtonController::Refresh); // another board
    // The board changes before the new level is known.
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &MergeButtonController::Refresh);
    Listen(_button->OnClick, &MergeButtonController::OnClick);
    Refresh();
}

int MergeButtonController::CountMerges(std::vector<int> unitsByLevel)
{
    int merges = 0;
    for (size_t level = 0; level < unitsByLevel.size(); ++level)
    {
        const int pairs = unitsByLevel[level] / 2;
        merges += pairs;
        if (level + 1 < unitsByLevel.size())
            unitsByLevel[level + 1] += pairs;
    }
    return merges;
}

int MergeButtonController::GetNumMergesAvailable()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->SlotContentManager())
        return 0;
    std::vector<int> units = mode->SlotContentManager()->GetUnitCountsByLevel();
    const auto mergeable = size_t(mode->Definition()->GetMaxUnitLevel() - 1); // levels below the last one
    units.resize(std::min(units.size(), mergeable));
    return CountMerges(std::move(units));
}

void MergeButtonController::Refresh()
{
    const int merges = GetNumMergesAvailable();
    if (const auto& state = merges > 0 ? _stateMergeAvailable : _stateMergeUnavailable)
        state->Apply();
    _numHintGO->SetActive(merges > 0);
    _numHintTxt->SetParameterValue("PARAM1", std::to_string(merges));
}

void MergeButtonController::OnClick()
{
    const GameMode& mode = *GameMode::Current();
    if (mode.SlotInteractionManager()->TryProcessTapToMerge())
        return;
    const bool hasLastTwins = mode.SlotContentManager()->GetSpareLastUnit();
    HintMessagesManager::Refuse(_button->Owner(),
                                hasLastTwins ? "hint_last_units" : HintMessagesManager::NothingToMergeTerm());
}

} // namespace game
