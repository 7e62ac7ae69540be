#include "devtools/tools/DebugGameSpeed.h"

#include "engine/core/Time.h"
#include "engine/ui/Pointer.h"

namespace devtools
{

void DebugGameSpeed::OnFrame()
{
    if (Input::KeyWentDown(Key))
        SetFast(true);
    if (Input::KeyWentUp(Key))
        SetFast(false);
}

void DebugGameSpeed::OnDisable()
{
    SetFast(false);
}

// Other code changes the time scale too, so it is never set to a fixed value.
void DebugGameSpeed::SetFast(bool fast)
{
    if (fast == _isFast)
        return;
    _isFast = fast;
    Time::SetTimeScale(fast ? Time::TimeScale() * Factor : Time::TimeScale() / Factor);
}

} // namespace devtools
