#include "game/track/effects/ConveyorBeltHelper.h"

#include <cmath>

#include "engine/base/Euler.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

const glm::quat PointingDownToForward = FromEuler({90, 0, 180});
constexpr float SecPerAnimLoop = 1.f / 3; // from one marker's position to the next, at speed 1

float Fraction(float value)
{
    return value - std::floor(value);
}

} // namespace

void ConveyorBeltHelper::Describe(TypeBuilder<ConveyorBeltHelper>& type)
{
    type.Base<Component>().Field("arrows", &ConveyorBeltHelper::Arrows, Field::Main);
}

void ConveyorBeltHelper::OnLateFrame()
{
    if (_group && _group->Alpha() <= 0)
        return; // faded out
    Ref<GameMode> mode = GameMode::Current();
    const auto* area = mode ? dynamic_cast<const AEarningArea*>(mode->EarningArea().Get()) : nullptr;
    if (!area || !area->TrackSpline() || Arrows.empty())
        return;
    const Spline& track = *area->TrackSpline();
    TimeParam = Fraction(TimeParam + Time::DeltaTime() * area->GetSpeedFactor() / SecPerAnimLoop);
    // All are children of one object, so the transform from the track's space into theirs is computed once.
    const SceneObject* parent = Arrows.front()->Parent();
    const glm::mat4 trackToParent =
        (parent ? parent->WorldToLocal() : glm::mat4(1)) * track.Owner().LocalToWorld();
    for (size_t i = 0; i < Arrows.size(); ++i)
    {
        const float fraction = Fraction((TimeParam + float(i)) / float(Arrows.size()));
        const Spline::Sample sample = track.SampleAtDistance(track.Length() * fraction);
        Arrows[i]->SetLocalPosition(glm::vec3(trackToParent * glm::vec4(sample.Location, 1)));
        Arrows[i]->SetLocalRotation(sample.Rotation * PointingDownToForward);
    }
}

} // namespace game
