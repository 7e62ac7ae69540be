#pragma once

#include <vector>

#include "engine/core/Signal.h"
#include "engine/core/Tracked.h"
#include "game/Framework.h"

namespace game
{

// Knows the sizes of all units that are shown next to each other, so that each can be drawn relative to the
// largest. Views register the size of what they show, and follow the signal.
class UnitRelativeSizeHelper : public Tracked
{
public:
    static UnitRelativeSizeHelper& Instance();

    static constexpr float ScaleAnimDuration = 1.f; // seconds to grow or shrink after a change

    float CurrentMaxSize() const { return _globalMultiplier * _currentMaxSize; } // 0 if nothing is shown
    float GlobalMultiplier() const { return _globalMultiplier; }
    void SetGlobalMultiplier(float multiplier);

    void RegisterUnitSize(float size);
    void UnregisterUnitSize(float size);
    // Registering only compares the new size with the multiplied maximum; this checks all sizes.
    void UpdateMaxSize();

    Signal<> SignalOnMaxSizeChanged; // at the end of a frame with changes

private:
    void SetMaxSize(float size);
    void SetDirty();
    void NotifyChange();

    std::vector<float> _activeUnitSizes;
    float _currentMaxSize = 0;
    float _globalMultiplier = 1;
    bool _isDirty = false;
};

} // namespace game
