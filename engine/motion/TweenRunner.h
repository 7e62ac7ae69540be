#pragma once

#include <vector>

#include "engine/motion/TweenRecord.h"

namespace engine
{

// Moves all tweens, in the order they were made. Those inside a sequence are moved by it.
class TweenRunner
{
public:
    static TweenRunner& Instance();

    TweenRunner() = default;
    ~TweenRunner();
    TweenRunner(const TweenRunner&) = delete;
    TweenRunner& operator=(const TweenRunner&) = delete;

    void Add(detail::TweenRecord* record);
    // Moves the tweens of that kind by one frame.
    void Step(TweenUpdate update, float deltaTime, float unscaledDeltaTime);
    // The frame's step Tweens: the normal ones, then the fixed ones in steps of their own.
    void StepFrame();

    // For a tween that has reached its end, or its start if it runs backwards: reports that and releases it.
    static void Finish(detail::TweenRecord& record);

    // Calls `act` for every running tween that `fits`, and counts them. Tweens added meanwhile are left out.
    template <class Fits, class Act>
    int ForEach(Fits fits, Act act)
    {
        int matches = 0;
        for (size_t i = 0, count = _tweens.size(); i < count && i < _tweens.size(); ++i)
        {
            detail::TweenRecord* record = _tweens[i];
            if (record->IsReleased || record->Parent || record->IsTargetGone() || !fits(*record))
                continue;
            ++matches;
            act(*record);
        }
        return matches;
    }

private:
    void DropReleased();

    std::vector<detail::TweenRecord*> _tweens;
    int _depth = 0; // steps in progress: nothing may leave the list
    float _fixedTime = 0;
};

} // namespace engine
