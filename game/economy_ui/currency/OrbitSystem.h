#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// Moves points round its object on circles that turn upon circles.
class OrbitSystem : public Component
{
public:
    static void Describe(TypeBuilder<OrbitSystem>& type);

    float Factor = 1; // of all radii

    virtual void Initialize(std::vector<Ref<SceneObject>> particles);
    void OnFrame() override;

protected:
    virtual void UpdateBranches(float deltaTime);
    // `orbitPosition` counts from the system.
    virtual void UpdateParticlePosition(size_t particle, glm::vec3 orbitPosition);

    std::vector<Ref<SceneObject>> Particles;
    int BranchCount = 6;

private:
    struct OrbitBranch
    {
        float Radius = 0;
        float CurrentAngle = 0; // degrees
        float OrbitSpeed = 0;   // degrees a second
    };
    glm::vec3 OrbitPosition(const std::vector<int>& branches) const;

    glm::vec2 _radiusRange{5, 12};
    glm::vec2 _rotationSpeedRange{50, 90};
    int _branchesPerTarget = 3;
    float _branchFactor = 0.8f; // from one circle to the one that it turns upon

    std::vector<OrbitBranch> _branches;
    std::vector<std::vector<int>> _branchAssignments; // of each particle
};

} // namespace game
