#include "game/shell/hints/PassingTip.h"

#include "engine/core/Time.h"
#include "engine/ui/Pointer.h"

namespace game
{

void PassingTip::Describe(TypeBuilder<PassingTip>& type)
{
    type.Base<Component>().Field("duration", &PassingTip::_duration);
}

void PassingTip::OnEnable()
{
    Component::OnEnable();
    _end = Time::UnscaledNow() + double(_duration);
    _firstFrame = Time::FrameCount();
}

void PassingTip::OnFrame()
{
    // The tap that opened the bubble ends in its first frame.
    const bool isTappedAway = Input::PointerWentUp() && Time::FrameCount() > _firstFrame;
    if (isTappedAway || Time::UnscaledNow() >= _end)
        Owner().SetActive(false);
}

} // namespace game
