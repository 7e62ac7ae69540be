#include "game/track/soccer/SoccerGoal.h"

#include "framework/core/random/RandomHelper.h"

namespace game
{
namespace
{

// A side of the goal that can be hit. The projection moves a point of the goal's space onto it.
struct ProjectionWithProbability
{
    glm::vec3 (*Project)(glm::vec3 point);
    int ProbabilityWeight;
    bool IsBarHit;
    float Weight() const { return float(ProbabilityWeight); }
};

constexpr std::array AvailableProjections{
    ProjectionWithProbability{[](glm::vec3 p) { return glm::vec3(p.x, p.y, 0); }, 50, false}, // the net
    ProjectionWithProbability{[](glm::vec3 p) { return glm::vec3(0, p.y, p.z); }, 10, false}, // its left side
    ProjectionWithProbability{[](glm::vec3 p) { return glm::vec3(p.x, 1, 1); }, 5, true},     // the crossbar
};

float RandomFraction()
{
    return RandomHelper::GlobalRng().NextFloat(0.f, 1.f);
}

} // namespace

void Box::Describe(TypeBuilder<Box>& type)
{
    type.Field("frontBottomLeft", &Box::FrontBottomLeft)
        .Field("frontBottomRight", &Box::FrontBottomRight)
        .Field("frontTopLeft", &Box::FrontTopLeft)
        .Field("frontTopRight", &Box::FrontTopRight)
        .Field("backBottomLeft", &Box::BackBottomLeft)
        .Field("backBottomRight", &Box::BackBottomRight)
        .Field("backTopLeft", &Box::BackTopLeft)
        .Field("backTopRight", &Box::BackTopRight);
}

glm::vec3 Box::GetPoint(glm::vec3 fractions) const
{
    fractions = glm::clamp(fractions, 0.f, 1.f);
    const auto between = [](const Ref<SceneObject>& from, const Ref<SceneObject>& to, float fraction) {
        return glm::mix(from->Position(), to->Position(), fraction);
    };
    const glm::vec3 back = glm::mix(between(BackBottomLeft, BackBottomRight, fractions.x),
                                    between(BackTopLeft, BackTopRight, fractions.x), fractions.y);
    const glm::vec3 front = glm::mix(between(FrontBottomLeft, FrontBottomRight, fractions.x),
                                     between(FrontTopLeft, FrontTopRight, fractions.x), fractions.y);
    return glm::mix(back, front, fractions.z);
}

void SoccerGoal::Describe(TypeBuilder<SoccerGoal>& type)
{
    type.Base<Component>().Field("corners", &SoccerGoal::Extents);
}

ShotTarget SoccerGoal::GetRandomTarget() const
{
    const int side = RandomHelper::RandomWeightedIndex(AvailableProjections);
    const ProjectionWithProbability& hit = AvailableProjections[size_t(side)];
    const float x = RandomFraction(), y = RandomFraction(), z = RandomFraction();
    const glm::vec3 point = hit.Project({x, y, z});

    ShotTarget target;
    target.GroundCoordinates = Extents.GetPoint({point.x, 0, point.z});
    target.VerticalOffset = Extents.GetPoint(point).y - target.GroundCoordinates.y;
    const float bounceX = RandomFraction() * point.x;
    target.BounceCoordinates = Extents.GetPoint({bounceX, 0, RandomFraction()});
    target.IsBarHit = hit.IsBarHit;
    return target;
}

} // namespace game
