#include "game/shell/layout/VerticalLayoutGroupInverted.h"

namespace game
{

VerticalLayoutGroupInverted::VerticalLayoutGroupInverted()
{
    SetControls(true, true);
    SetExpands(true, true);
}

} // namespace game
