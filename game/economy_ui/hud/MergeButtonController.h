#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/state/StateBehaviours.h"
#include "game/Framework.h"

namespace game
{

// Merges one pair per tap for the player, and shows how many merges are possible.
class MergeButtonController : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<MergeButtonController>& type);

    void OnShow() override;

    // Includes the merges of merged units: four equal units make three.
    static int CountMerges(std::vector<int> unitsByLevel);

private:
    static int GetNumMergesAvailable(); // on the current board
    void Refresh();
    void OnClick();

    Ref<Button> _button;
    Ref<StatePresetBehaviour> _stateMergeAvailable, _stateMergeUnavailable; // may be null
    Ref<SceneObject> _numHintGO;
    Ref<LocalizationParameters> _numHintTxt; // PARAM1: the number of merges
};

} // namespace game
