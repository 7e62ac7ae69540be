#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// On a bubble that answers a tap: it goes after a while, or with the next tap, wherever that is.
class PassingTip : public Component
{
public:
    static void Describe(TypeBuilder<PassingTip>& type);

    void OnEnable() override;
    void OnFrame() override;

private:
    float _duration = 3; // seconds
    double _end = 0;     // on the clock of Time::UnscaledNow
    int64_t _firstFrame = 0;
};

} // namespace game
