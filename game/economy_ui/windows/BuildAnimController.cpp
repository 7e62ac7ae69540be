#include "game/economy_ui/windows/BuildAnimController.h"

#include <cmath>

#include <glm/trigonometric.hpp>

#include "engine/core/Time.h"
#include "game/model/feedback/Vibrations.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void BuildAnimController::Describe(TypeBuilder<BuildAnimController>& type)
{
    type.Base<Component>()
        .Implements<IBeginDragHandler>()
        .Implements<IDragHandler>()
        .Implements<IEndDragHandler>()
        .Implements<IPointerClickHandler>();
}

Ref<AUnitBuildAnimation> BuildAnimController::UnitBuildAnimation() const
{
    Ref<GameMode> mode = GameMode::Current();
    Ref<AGameModeSkin> skin = mode ? mode->GameModeSkin() : nullptr;
    return skin ? skin->UnitBuildAnimation : nullptr;
}

void BuildAnimController::InitializeForUnit(const AUnitSkinDefinition& skin, AUnitView& view,
                                            Animator* buildAnimator)
{
    UnitBuildAnimation()->InitializeForUnit(skin, view, buildAnimator);
}

void BuildAnimController::OnCreate()
{
    Component::OnCreate();
    Owner().SetActive(false);
}

void BuildAnimController::OnEnable()
{
    Component::OnEnable();
    Ref<AUnitBuildAnimation> animation = UnitBuildAnimation();
    if (!animation)
        return;
    Listen(animation->SignalOnComplete, &BuildAnimController::OnComplete);
    Start(AttachAutomatically());
    Start(PaintAfterDelay());
}

Routine BuildAnimController::AttachAutomatically()
{
    Ref<AUnitBuildAnimation> animation = UnitBuildAnimation();
    co_await Seconds(animation->InitialDelay());
    animation->DoBeforeFirstAttach();
    while (!animation->IsFinished())
    {
        if (Time::UnscaledNow() >= animation->NextAutoAttach)
            AttachNextComponent();
        co_await NextFrame();
    }
}

Routine BuildAnimController::PaintAfterDelay()
{
    Ref<AUnitBuildAnimation> animation = UnitBuildAnimation();
    co_await Seconds(animation->PaintDelay);
    animation->DoAfterPaintDelay();
}

bool BuildAnimController::AttachNextComponent()
{
    return !_bDragInProgress && UnitBuildAnimation()->AttachNextComponent();
}

// ---- Swipes and taps --------------------------------------------------------------------------------

void BuildAnimController::OnBeginDrag(PointerRecord&)
{
    _bDragInProgress = true;
    _bDragConsumed = false;
}

void BuildAnimController::OnDrag(PointerRecord& pointer)
{
    if (!_bDragInProgress || _bDragConsumed || pointer.Delta == glm::vec2(0))
        return;
    // The direction that the part comes from, anticlockwise from the top.
    const float angle = glm::degrees(std::atan2(pointer.Delta.x, -pointer.Delta.y));
    _bDragConsumed = UnitBuildAnimation()->TryAttachComponentAtAngle(-angle);
}

void BuildAnimController::OnEndDrag(PointerRecord& pointer)
{
    if (!pointer.EligibleForClick)
        _bDragInProgress = _bDragConsumed = false;
}

void BuildAnimController::OnPointerClick(PointerRecord&)
{
    if (AttachNextComponent())
        Vibrations::Vibrate(VibrationIntensity::Strong);
    _bDragInProgress = _bDragConsumed = false;
    UnitBuildAnimation()->ActivateSpeedup();
}

// ---- Template ---------------------------------------------------------------------------------------

void BuildAnimTemplate::Describe(TypeBuilder<BuildAnimTemplate>& type)
{
    using Self = BuildAnimTemplate;
    type.Base<ParentViewBehaviour>()
        .Operation("StartBuilding", &Self::StartBuilding)
        .Field("oldUnit1", &Self::OldUnit1)
        .Field("oldUnit2", &Self::OldUnit2)
        .Field("nextUnit", &Self::NextUnit)
        .Field("allFound", &Self::AllFound)
        .Field("nameImage", &Self::UnitNameImage)
        .Field("wrapper", &Self::BuildWrapper)
        .Field("controller", &Self::BuildAnimController)
        .Field("merge", &Self::MergeAnim)
        .Field("name", &Self::UnitName)
        .Field("earnings", &Self::EarningsPerSecond);
}

} // namespace game
