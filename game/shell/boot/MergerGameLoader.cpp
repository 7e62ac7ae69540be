#include "game/shell/boot/MergerGameLoader.h"

#include "engine/core/RunStatic.h"

namespace game
{
namespace
{

RunStatic<bool> FirstScreenIsOpen{false};

} // namespace

bool MergerGameLoader::IsFinished()
{
    return *FirstScreenIsOpen;
}

} // namespace game
