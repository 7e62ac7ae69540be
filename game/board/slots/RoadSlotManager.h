#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

class ABaseEarningArea;

// A lamp for one place on the track.
class RoadSlotController : public Component
{
public:
    static void Describe(TypeBuilder<RoadSlotController>& type);

    bool IsOccupied() const { return _isOccupied; }
    void SetState(bool occupied);

private:
    Ref<Image> _spriteDisplayed;
    Ref<Sprite> _spriteOccupied, _spriteEmpty;
    bool _isOccupied = false;
};

// Shows how full the track is: one lamp for each place, lit if a unit takes it, and the numbers next to them.
class RoadSlotManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<RoadSlotManager>& type);

    std::vector<Ref<RoadSlotController>> Slots;
    Ref<AText> TextInfo;              // "3/5"; may be null
    bool KeepAmountTextBelow = false; // after the lamps, as the last child

    RoadSlotController* AddRoadSlotController(bool occupied); // null without a template
    int GetNumOfOccupiedSlots() const;

protected:
    Routine InitializationRoutine() override;
    void ResetState() override;

private:
    void OnUnitsChanged();
    void OnPlayerLevelChanged();
    Routine Grow();
    void WriteText();

    Ref<RoadSlotController> _template;
    Ref<ABaseEarningArea> _earningArea; // null unless it is linked
    RoutineHandle _growRoutine;
};

} // namespace game
