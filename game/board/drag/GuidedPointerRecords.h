#pragma once

#include "engine/ui/Pointer.h"
#include "game/Framework.h"

// Gestures that the game makes itself, so that the board can tell them from the player's.
namespace game
{

// Passed on by a tutorial to the object that it explains.
class TutorialPointerEventData : public PointerRecord
{
public:
    bool IsForRoad = false; // otherwise the road shows no invitation
};

// Used by a hand that plays by itself.
class HandPointerEventData : public PointerRecord
{
public:
    bool SuppressButtonSwitching = true; // the screen doesn't change for this drag
};

} // namespace game
