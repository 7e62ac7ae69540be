#pragma once

#include "game/model/values/AngleRange.h"
#include "game/skins/build/UnitBuildAnimation.h"
#include "game/skins/units/CarSkins.h"
#include "game/skins/units/PlaneSkin.h"
#include "game/skins/units/TankSkins.h"

namespace game
{

// One step in assembling a vehicle.
template <class PartType>
struct AUnitBuildComponent
{
    static void Describe(TypeBuilder<AUnitBuildComponent>& type)
    {
        type.Field("bool", &AUnitBuildComponent::AnimatorBool)
            .Field("vibrate", &AUnitBuildComponent::Vibrate)
            .Field("part", &AUnitBuildComponent::RequiredComponent)
            .Field("swipe", &AUnitBuildComponent::SwipeAngles)
            .Field("delay", &AUnitBuildComponent::AutoAttachDelay);
    }

    std::string AnimatorBool;                         // shows the part in its place
    bool Vibrate = true;                              // if the player swiped it there
    PartType RequiredComponent = PartType::Undefined; // units without this part skip the step
    AngleRange SwipeAngles;                           // clockwise from straight down
    float AutoAttachDelay = 0.5f;                     // seconds until it attaches by itself

    bool TestInputAngle(float degrees) const { return SwipeAngles.Contains(degrees); }
};

// What the build animations of all vehicles share, whatever their `PartType`.
class ABaseVehicleBuildAnimation : public AUnitBuildAnimation
{
public:
    void DoAfterPaintDelay() override;
    void ActivateSpeedup() override;

protected:
    void Begin(AUnitView& view);
    void Attach(const std::string& animatorBool, bool isLast, float nextDelay);
    void ScheduleNext(float delay);
    static void VibrateForSwipe();

private:
    Ref<AUnitView> _view;
    float _delayMultiplier = 1;
};

// Assembles a vehicle part by part, by itself or as the player swipes and taps, while it is being sprayed.
// Its state belongs to the latest opening of the window.
template <class PartType>
class AVehicleBuildAnimation : public ABaseVehicleBuildAnimation
{
public:
    static void Describe(TypeBuilder<AVehicleBuildAnimation>& type)
    {
        type.template Base<AUnitBuildAnimation>().Field("steps", &AVehicleBuildAnimation::Components);
    }

    std::vector<AUnitBuildComponent<PartType>> Components; // in the order in which they attach by themselves

    void InitializeForUnit(const AUnitSkinDefinition& skin, AUnitView& view, Animator*) override
    {
        const auto& vehicle = dynamic_cast<const AVehicleSkinDefinition<PartType>&>(skin);
        _remaining.clear();
        for (const auto& step : Components)
            if (vehicle.HasPart(step.RequiredComponent))
                _remaining.push_back(step);
        Begin(view);
        if (!_remaining.empty())
            ScheduleNext(InitialDelay() + _remaining.front().AutoAttachDelay);
    }

    bool TryAttachComponentAtAngle(float degrees) override
    {
        auto step = std::ranges::find_if(
            _remaining, [=](const auto& candidate) { return candidate.TestInputAngle(degrees); });
        if (step == _remaining.end())
            return false;
        if (step->Vibrate)
            VibrateForSwipe();
        AttachStep(step);
        return true;
    }

    bool AttachNextComponent() override
    {
        if (_remaining.empty())
            return false;
        AttachStep(_remaining.begin());
        return true;
    }

    bool IsFinished() const override { return _remaining.empty(); }

private:
    using Steps = std::vector<AUnitBuildComponent<PartType>>;

    void AttachStep(typename Steps::iterator step)
    {
        const std::string animatorBool = step->AnimatorBool;
        _remaining.erase(step);
        Attach(animatorBool, _remaining.empty(), _remaining.empty() ? 0 : _remaining.front().AutoAttachDelay);
    }

    Steps _remaining;
};

class CarBuildAnimation : public AVehicleBuildAnimation<CarPartType>
{
};
class PlaneBuildAnimation : public AVehicleBuildAnimation<PlanePartType>
{
};
class TankBuildAnimation : public AVehicleBuildAnimation<TankPartType>
{
};

} // namespace game
