#include "framework/data/timers/TimerDebugPanel.h"

#include <algorithm>

#include "engine/ui/Dropdown.h"
#include "engine/ui/Text.h"
#include "framework/data/timers/TimerManager.h"

namespace velk
{

void TimerDebugPanel::Describe(TypeBuilder<TimerDebugPanel>& type)
{
    type.Base<Component>()
        .Field("timersDropdown", &TimerDebugPanel::_timersDropdown)
        .Field("timerController", &TimerDebugPanel::_timerController)
        .Field("stateDisplay", &TimerDebugPanel::_stateDisplay);
}

void TimerDebugPanel::OnEnable()
{
    Listen(_timersDropdown->OnValueChanged, &TimerDebugPanel::OnSelected);
    Listen(_timerController->SignalOnTimerStateChange(), &TimerDebugPanel::OnStateChange);
    RefreshList();
}

void TimerDebugPanel::RefreshList()
{
    std::vector<std::string> ids;
    for (const Ref<TimerInfoSO>& timer : TimerManager::Instance()->tm->GetTimersWithPrefix(""))
        ids.push_back(timer->ID);
    std::ranges::sort(ids);
    ids.insert(ids.begin(), "-");

    const auto chosen = std::ranges::find(ids, _timerController->TimerID());
    _timersDropdown->SetOptions(ids);
    _timersDropdown->SetValueSilently(chosen == ids.end() ? 0 : int(chosen - ids.begin()));
}

void TimerDebugPanel::OnSelected(int option)
{
    _timerController->SetTimerID(option > 0 ? _timersDropdown->Options()[size_t(option)] : "");
}

void TimerDebugPanel::OnStateChange(TimerState state)
{
    _stateDisplay->SetText(std::string(EnumName(state)));
}

} // namespace velk
