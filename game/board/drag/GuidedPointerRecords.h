#pragma once

#include "engine/ui/Pointer.h"
#include "game/Framework.h"

// Gestures that the game makes itself, so that the board can tell them from the player's.
namespace game
{

// What a tutorial passes on to the object that it explains.
class TutorialPointerEventData : public PointerRecord
{
public:
    bool IsForRoad = false; // else the road doesn't invite
};

// What a hand does that plays by itself.
class HandPointerEventData : public PointerRecord
{
public:
    bool SuppressButtonSwitching = true; // the screen doesn't change for this drag
};

} // namespace game
