#include "framework/view/screen/PauseManager.h"

#include "engine/core/Runtime.h"
#include "engine/ui/Pointer.h"

namespace velk
{

void PauseManager::Describe(TypeBuilder<PauseManager>& type)
{
    type.Base<Component>().Operation("Pause", &PauseManager::Pause).Operation("Quit", &PauseManager::Quit);
}

void PauseManager::OnStart()
{
    _canvas = Get<Canvas>();
    _canvas->SetEnabled(false);
}

void PauseManager::OnFrame()
{
    if (Input::KeyWentDown(Input::BackKey))
        Pause();
}

void PauseManager::Pause()
{
    _canvas->SetEnabled(!_canvas->IsEnabled());
    Time::SetTimeScale(Time::TimeScale() == 0 ? 1 : 0);
}

void PauseManager::Quit()
{
    Runtime::RequestQuit();
}

} // namespace velk
