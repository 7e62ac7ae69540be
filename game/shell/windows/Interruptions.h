#pragma once

#include "engine/core/Delegate.h"
#include "game/Framework.h"

namespace game
{

// What comes by itself, beside new units and levels: announcements, maps, offers, other games. Each leaves
// the player in peace for a minute.
class Interruptions
{
public:
    static bool IsOneDue();
    // One has come or gone.
    static void Note();
    // Comes at once, or behind the first window that closes when one is due, in the same mode: in the middle
    // of play it would meet touches that are meant for the board.
    static void InTurn(Action<> come);
};

} // namespace game
