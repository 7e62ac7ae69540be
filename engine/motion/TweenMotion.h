#pragma once

#include "engine/motion/TweenRecord.h"

// How a tween moves: the values of a plain one, the order of things in a sequence.
namespace engine::detail
{

enum class TweenMode : uint8_t
{
    Play,   // every callback on the way
    Finish, // the callbacks of a sequence and the ends of its elements are left out
    Jump    // only update handlers, which show the value
};

// A movement in progress. Any command to the moved tween from its own callbacks ends the movement there.
struct TweenWalk
{
    TweenWalk(const TweenRecord& root, TweenMode mode) : Root(root), Revision(root.Revision), Mode(mode) {}
    bool IsOver() const { return Root.Revision != Revision; }

    const TweenRecord& Root;
    uint32_t Revision;
    TweenMode Mode;
};

// Moves by `seconds`, over as many loops as that takes.
void Run(TweenRecord& record, double seconds, bool forward, const TweenWalk& walk);
// Moves to a time, counted over all loops.
void RunTo(TweenRecord& record, double elapsed, const TweenWalk& walk);

} // namespace engine::detail
