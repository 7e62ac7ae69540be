#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// Moves points around its object on circles that themselves move on circles.
class OrbitSystem : public Component
{
public:
    static void Describe(TypeBuilder<OrbitSystem>& type);

    float Factor = 1; // scales all radii

    virtual void Initialize(std::vector<Ref<SceneObject>> particles);
    void OnFrame() override;

protected:
    virtual void UpdateBranches(float deltaTime);
    // `orbitPosition` is relative to the system.
    virtual void UpdateParticlePosition(size_t particle, glm::vec3 orbitPosition);

    std::vector<Ref<SceneObject>> Particles;
    int BranchCount = 6;

private:
    struct OrbitBranch
    {
        float Radius = 0;
        float CurrentAngle = 0; // degrees
        float OrbitSpeed = 0;   // degrees per second
    };
    glm::vec3 OrbitPosition(const std::vector<int>& branches) const;

    glm::vec2 _radiusRange{5, 12};
    glm::vec2 _rotationSpeedRange{50, 90};
    int _branchesPerTarget = 3;
    float _branchFactor = 0.8f; // size of a circle relative to the one it moves on

    std::vector<OrbitBranch> _branches;
    std::vector<std::vector<int>> _branchAssignments; // for each particle
};

} // namespace game
