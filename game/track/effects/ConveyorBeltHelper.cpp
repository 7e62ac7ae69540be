#include "game/track/effects/ConveyorBeltHelper.h"

#include <cmath>

#include "engine/base/Euler.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

constexpr float SecPerAnimLoop = 1.f / 3; // from one marker's place to the next, at speed 1

float Fraction(float value)
{
    return value - std::floor(value);
}

} // namespace

void ConveyorBeltHelper::Describe(TypeBuilder<ConveyorBeltHelper>& type)
{
    type.Base<Component>().Field("arrows", &ConveyorBeltHelper::Arrows, Field::Main);
}

void ConveyorBeltHelper::OnFrame()
{
    Ref<GameMode> mode = GameMode::Current();
    const auto* area = mode ? dynamic_cast<const AEarningArea*>(mode->EarningArea().Get()) : nullptr;
    if (!area || !area->TrackSpline())
        return;
    const Spline& track = *area->TrackSpline();
    TimeParam = Fraction(TimeParam + Time::DeltaTime() * area->GetSpeedFactor() / SecPerAnimLoop);
    for (size_t i = 0; i < Arrows.size(); ++i)
    {
        const float part = Fraction((TimeParam + float(i)) / float(Arrows.size()));
        const Spline::Sample sample = track.SampleAtDistance(track.Length() * part);
        Arrows[i]->SetPosition(track.Owner().TransformPoint(sample.Location));
        Arrows[i]->SetLocalRotation(sample.Rotation * FromEuler({90, 0, 180}));
    }
}

} // namespace game
