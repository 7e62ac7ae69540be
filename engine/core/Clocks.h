#pragma once

#include <memory>

#include "engine/core/Time.h"

namespace engine
{

// Advances the clocks that `Time` reads. Internal to the engine.
class Clocks
{
public:
    static void Use(std::unique_ptr<IClock> machine); // null: the system's clock
    static IClock& Machine();

    static void BeginFrame();
    // Returns true once for each fixed step that is due in this frame.
    static bool NextFixedStep();

    // While the app is suspended, only UTC and local time move on.
    static void Suspend();
    static void Resume();
};

} // namespace engine
