#include "game/economy_ui/currency/OrbitSystem.h"

#include <cmath>

#include "engine/core/Time.h"
#include "framework/core/random/RandomHelper.h"

namespace game
{

void OrbitSystem::Describe(TypeBuilder<OrbitSystem>& type)
{
    type.Base<Component>()
        .Field("factor", &OrbitSystem::Factor)
        .Field("radius", &OrbitSystem::_radiusRange)
        .Field("speed", &OrbitSystem::_rotationSpeedRange)
        .Field("branches", &OrbitSystem::BranchCount)
        .Field("branchesPerTarget", &OrbitSystem::_branchesPerTarget)
        .Field("branchFactor", &OrbitSystem::_branchFactor);
}

void OrbitSystem::Initialize(std::vector<Ref<SceneObject>> particles)
{
    IRandom& random = RandomHelper::GlobalRng();
    Particles = std::move(particles);
    _branches.resize(BranchCount);
    for (OrbitBranch& branch : _branches)
        branch = {random.NextFloat(_radiusRange.x, _radiusRange.y), random.NextFloat(0, 360),
                  random.NextFloat(_rotationSpeedRange.x, _rotationSpeedRange.y) *
                      (random.NextBool() ? 1.f : -1.f)};
    _branchAssignments.assign(Particles.size(), std::vector<int>(_branchesPerTarget));
    for (std::vector<int>& branches : _branchAssignments)
        for (int& branch : branches)
            branch = random.NextInt(0, BranchCount);
}

void OrbitSystem::OnFrame()
{
    UpdateBranches(Time::DeltaTime());
    for (size_t i = 0; i < Particles.size(); ++i)
        UpdateParticlePosition(i, OrbitPosition(_branchAssignments[i]));
}

void OrbitSystem::UpdateBranches(float deltaTime)
{
    for (OrbitBranch& branch : _branches)
        branch.CurrentAngle = std::fmod(branch.CurrentAngle + branch.OrbitSpeed * deltaTime + 360, 360.f);
}

glm::vec3 OrbitSystem::OrbitPosition(const std::vector<int>& branches) const
{
    glm::vec2 point{0};
    float factor = Factor * std::pow(_branchFactor, float(branches.size()) - 1);
    for (int index : branches)
    {
        const OrbitBranch& branch = _branches[index];
        point.x += branch.Radius * factor;
        const float angle = glm::radians(branch.CurrentAngle);
        point = {point.x * std::cos(angle) - point.y * std::sin(angle),
                 point.x * std::sin(angle) + point.y * std::cos(angle)};
        factor /= _branchFactor;
    }
    return {point, 0};
}

void OrbitSystem::UpdateParticlePosition(size_t particle, glm::vec3 orbitPosition)
{
    Particles[particle]->SetPosition(Owner().Position() + orbitPosition);
}

} // namespace game
