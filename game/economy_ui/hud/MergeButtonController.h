#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/state/StateBehaviours.h"
#include "game/Framework.h"

namespace game
{

// Merges for the player, one pair a tap, and counts what there is to merge.
class MergeButtonController : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<MergeButtonController>& type);

    void OnShow() override;

    // Merges of merges included: four equal units are three.
    static int CountMerges(std::vector<int> unitsByLevel);

private:
    static int GetNumMergesAvailable(); // on the current board
    void Refresh();
    void OnClick();

    Ref<Button> _button;
    Ref<StatePresetBehaviour> _stateMergeAvailable, _stateMergeUnavailable; // may be none
    Ref<SceneObject> _numHintGO;
    Ref<LocalizationParameters> _numHintTxt; // PARAM1: the merges
};

} // namespace game
