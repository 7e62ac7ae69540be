#pragma once

#include "devtools/Game.h"

namespace devtools
{

// The game runs five times as fast while the space bar is held.
class DebugGameSpeed : public Component
{
public:
    static constexpr float Factor = 5;
    static constexpr int Key = ' ';

    void OnFrame() override;
    void OnDisable() override;

private:
    void SetFast(bool fast);

    bool _isFast = false;
};

} // namespace devtools
