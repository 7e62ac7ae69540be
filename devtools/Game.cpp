#include "devtools/Game.h"

namespace devtools
{

Ref<GameMode> PlayedMode()
{
    Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsInitializationComplete() ? mode : nullptr;
}

} // namespace devtools
