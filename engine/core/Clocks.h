#pragma once

#include <memory>

#include "engine/core/Time.h"

namespace engine
{

// Moves what `Time` shows. For the frame itself.
class Clocks
{
public:
    static void Use(std::unique_ptr<IClock> machine); // none: the machine's own
    static IClock& Machine();

    static void BeginFrame();
    // True as often as a fixed step is due in this frame.
    static bool NextFixedStep();

    // While the app is suspended everything but UTC and local time stands still.
    static void Suspend();
    static void Resume();
};

} // namespace engine
