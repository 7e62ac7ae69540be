#pragma once

#include "framework/view/window/AWindowAnimationController.h"

namespace velk
{

// Plays an opening or closing made of several parts, which ends when all of them have ended. Reports the end
// exactly once for every start, even if it is cut short.
class APartsAnimationController : public AWindowAnimationController
{
public:
    static void Describe(TypeBuilder<APartsAnimationController>& type);

    int OpenAnimationFramesDelay = 2; // the window still looks closed until then

    bool IsOpened() const override { return _state == WindowAnimationState::Opened; }
    bool IsAnimating() const override
    {
        return _state == WindowAnimationState::Opening || _state == WindowAnimationState::Closing;
    }
    void SetToOpenedState() override;
    void SetToClosedState() override;
    bool StartOpenAnimation(Action<> callback = {}) override;
    bool StartCloseAnimation(Action<> callback = {}) override;
    void FinishAnimation() override;

    void OnDisable() override;

protected:
    virtual void ShowPose(bool opened) = 0;
    virtual bool HasOpeningParts() const = 0;
    // Calls `PartStarted` for each part and makes sure that each calls `PartFinished`.
    virtual void StartParts(bool open) = 0;
    virtual void StopParts() = 0;
    void PartStarted() { ++_unfinishedParts; }
    void PartFinished();

private:
    void Begin(WindowAnimationState state);
    Routine BeginAfterDelay();
    void Report();

    WindowAnimationState _state = WindowAnimationState::Opened;
    int _unfinishedParts = 0;
    RoutineHandle _delayRoutine;
    Action<> _finishedCallback;
};

} // namespace velk
