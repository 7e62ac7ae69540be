#include "game/track/scenery/ZooFencePolesSpawner.h"

#include <glm/geometric.hpp>

#include "engine/core/Scene.h"

namespace game
{

void AZooFencePolesSpawner::Describe(TypeBuilder<AZooFencePolesSpawner>& type)
{
    type.Base<Component>()
        .Field("scaler", &AZooFencePolesSpawner::Scaler)
        .Field("first", &AZooFencePolesSpawner::ReferencePoleStart)
        .Field("last", &AZooFencePolesSpawner::ReferencePoleEnd)
        .Field("neighbor", &AZooFencePolesSpawner::ReferencePoleNeighbor)
        .Field("parent", &AZooFencePolesSpawner::PolesParent)
        .Field("template", &AZooFencePolesSpawner::PoleTemplate)
        .Field("max", &AZooFencePolesSpawner::MaxNumPoles);
}

void AZooFencePolesSpawner::OnStart()
{
    Component::OnStart();
    if (Scaler)
        Scaler->SignalScaleChanged.Add({this, &AZooFencePolesSpawner::Refresh});
    Refresh();
}

int AZooFencePolesSpawner::PoleCount(float length, float spacing) const
{
    if (spacing <= 0) // the permanent poles are in the same place
        return 0;
    return int(std::clamp(std::floor(length / spacing) - 1, 0.f, float(std::max(MaxNumPoles, 0))));
}

void AZooFencePolesSpawner::Refresh()
{
    const int axis = PrimaryAxis();
    const glm::vec3 first = ReferencePoleStart->Position();
    const float start = first[axis], end = ReferencePoleEnd->Position()[axis];
    const float spacing = glm::distance(glm::vec2(first), glm::vec2(ReferencePoleNeighbor->Position()));
    const int count = PoleCount(std::abs(start - end), spacing);

    while (int(_poles.size()) < count)
        _poles.push_back(&Instantiate(*PoleTemplate, PolesParent.Get()));
    for (int i = 0; i < int(_poles.size()); ++i)
    {
        SceneObject& pole = *_poles[size_t(i)];
        pole.SetActive(i < count);
        if (i >= count)
            continue;
        glm::vec3 position(0);
        position[axis] = std::lerp(start, end, float(i + 1) / float(count + 1));
        glm::vec3 local = pole.LocalPosition();
        local[axis] = PolesParent->InverseTransformPoint(position)[axis];
        pole.SetLocalPosition(local);
    }
}

} // namespace game
