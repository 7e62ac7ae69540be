#pragma once

#include "framework/effects/core/FastUpdate.h"
#include "framework/effects/time/TimeControler.h"

namespace velk
{

// Anything with timers that a tool may restart.
class IResetTimers
{
public:
    virtual ~IResetTimers() = default;
    virtual void ResetTimers() = 0;
    virtual bool isActiveAndEnabled() const = 0;
};

// Base of all effects driven by a progress value. A subclass shows it in `UpdateProgress`.
class TimeAnimatorEngine : public UpdateInEditorCore, public IResetTimers
{
public:
    static void Describe(TypeBuilder<TimeAnimatorEngine>& type);

    TimeControler GlobalTimeSettings;
    bool Optimalization = true; // switches the effect off while it waits and once it has finished

    void ResetAnimation() { GlobalTimeSettings.Reset(false, false); }
    void ResetAllTimers(); // of the whole tree
    void ResetTimers() override;
    bool isActiveAndEnabled() const override { return IsActiveAndEnabled(); }

    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate() override;

protected:
    // `turnOff`: switch the effect off instead.
    virtual void UpdateProgress(float /*progressValue*/, bool /*turnOff*/) {}

    bool UpdateAdvancedTiming(); // true if the effect must be off
    float m_ProgressValue = 0;
};

} // namespace velk
