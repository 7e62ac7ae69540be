#pragma once

#include "engine/core/Time.h"
#include "framework/view/window/BaseWindowController.h"
#include "game/Framework.h"

namespace game
{

// `co_await WaitForSecondsWindow(*this, 0.5f);` waits on the window's own time scale.
inline Wait WaitForSecondsWindow(BaseWindowController& window, float seconds)
{
    return Until(
        [window = Ref(&window), left = double(seconds), last = Time::RealtimeSinceStartup()]() mutable {
            const double now = Time::RealtimeSinceStartup();
            left -= (now - std::exchange(last, now)) * (window ? window->WindowTimeScale : 1);
            return left <= 0;
        });
}

} // namespace game
