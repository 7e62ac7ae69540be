#pragma once

#include "engine/core/Signal.h"
#include "engine/motion/MotionFrame.h"
#include "engine/motion/Spline.h"

namespace engine
{

// Drives its object round a closed spline at constant speed, nose first; the object is drawn nose down. It
// must be a child of the spline's object.
class SplineRider : public Component, public AMotion
{
public:
    static void Describe(TypeBuilder<SplineRider>& type);

    float Speed = 400.f;  // units per second
    float Position = 0.f; // 0 to 1 of the spline's length
    Signal<> OnLap;       // when it passes the start of the spline

    void OnEnable() override;

protected:
    bool Move(float seconds) override;

private:
    void Place(Spline& spline, float distance);

    Ref<Spline> _spline; // the parent's; null if there is none
};

} // namespace engine
