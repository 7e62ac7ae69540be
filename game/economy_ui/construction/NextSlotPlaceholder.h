#pragma once

#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/board/slots/SlotConstructionConfig.h"
#include "game/economy_ui/construction/NextSlotPlaceholderVisual.h"
#include "game/shell/mode/TemplateSwitcher.h"

namespace game
{

class GameModeDefinition;

// Shows where the next slot of the board will be built, if remote configuration lets players build slots. It
// chooses the theme's placeholder and gives it a place among the slots.
class NextSlotPlaceholder : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<NextSlotPlaceholder>& type);

    static const SlotConstructionConfig& Config() { return SlotConstructionConfig::Remote(); }
    const Ref<NextSlotPlaceholderVisual>& CurrentInstance() const { return _currentInstance; }

    void OnShow() override;
    void OnHide() override;

private:
    void UpdateState(bool animatePosition);
    void UpdateImmediately() { UpdateState(false); }
    void OnWillAddNewSlot(bool save);
    Routine UpdateAfterDelay();
    void Deactivate();
    void OnModeChanged();
    void FollowSlots();

    Ref<TemplateSwitcher> _visualSwitcher;
    Ref<NextSlotPlaceholderVisual> _currentInstance;
    Listening _listeningToSlots;
    RoutineHandle _updateRoutine;
};

} // namespace game
