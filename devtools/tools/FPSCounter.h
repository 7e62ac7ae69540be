#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace devtools
{

// Counts the frames per second over the last frames. Jumps aside when the pointer enters the circle on its
// object, so that it never hides what the player wants to touch.
class FPSCounter : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<FPSCounter>& type);

    int FrameRange = 60;
    int AverageFPS() const { return _average; }
    int HighestFPS() const { return _highest; }
    int LowestFPS() const { return _lowest; }

    void OnFrame() override;

private:
    void Count();
    bool IsPointerOver() const;

    int _average = 0, _highest = 0, _lowest = 0;
    std::vector<int> _buffer; // one value per frame
    size_t _index = 0;
};

} // namespace devtools
