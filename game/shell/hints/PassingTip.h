#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// For a bubble that answers a tap: hides it after a while, or on the next tap anywhere.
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
