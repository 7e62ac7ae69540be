#pragma once

#include "framework/data/timers/TimerController.h"

namespace engine
{
class AText;
class Dropdown;
} // namespace engine

namespace velk
{

// For developers: lists every timer and shows the state of the selected one. The first option means none.
class TimerDebugPanel : public Component
{
public:
    static void Describe(TypeBuilder<TimerDebugPanel>& type);

    void OnEnable() override;

private:
    void RefreshList();
    void OnSelected(int option);
    void OnStateChange(TimerState state);

    Ref<Dropdown> _timersDropdown;
    Ref<TimerController> _timerController;
    Ref<AText> _stateDisplay;
};

} // namespace velk
