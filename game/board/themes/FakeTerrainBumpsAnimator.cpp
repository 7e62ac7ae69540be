#include "game/board/themes/FakeTerrainBumpsAnimator.h"

#include <cmath>

#include "game/board/slots/SlotManager.h"
#include "game/model/values/ReferencedFloat.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

float Wrapped(float time, float duration)
{
    const float remainder = std::fmod(time, duration);
    return remainder < 0 ? remainder + duration : remainder;
}

} // namespace

void FakeTerrainBumpsAnimator::Describe(TypeBuilder<FakeTerrainBumpsAnimator>& type)
{
    using Self = FakeTerrainBumpsAnimator;
    type.Base<AViewBehaviour>()
        .Field("root", &Self::Root)
        .Field("target", &Self::TargetTransform)
        .Field("bumps", &Self::TerrainBumpsCurve)
        .Field("direction", &Self::MovementDirection)
        .Field("speed", &Self::SpeedSource)
        .Field("speedMultiplier", &Self::SpeedMultiplier)
        .Field("amplitude", &Self::AmplitudeMultiplier);
}

void FakeTerrainBumpsAnimator::OnFrame()
{
    Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->SlotManager() || mode->SlotManager()->IsTransitionInProgress())
        return;
    const float speed = SpeedSource ? SpeedMultiplier * SpeedSource->Value() : 0;
    const float duration = TerrainBumpsCurve.LastTime();
    if (speed <= 0 || duration <= 0) // no movement, or flat ground
        return;

    const glm::vec2 position = Root->AnchoredPosition();
    const float distance = std::abs(glm::dot(glm::vec3(position, 0), glm::normalize(MovementDirection)));
    const float timeOffset = distance / speed;
    _time = Wrapped(_time + timeOffset + speed * Time::DeltaTime() - _lastTimeOffset, duration);
    _lastTimeOffset = timeOffset;

    const float bump = AmplitudeMultiplier * TerrainBumpsCurve.Evaluate(_time);
    const glm::vec2 target = TargetTransform->AnchoredPosition();
    TargetTransform->SetAnchoredPosition({target.x, target.y - _lastYPosOffset + bump});
    _lastYPosOffset = bump;
}

} // namespace game
