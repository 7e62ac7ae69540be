#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace engine
{

// A smooth path through nodes, in the space of its object. Each node has a handle: the path leaves the node
// towards it and arrives from the opposite side.
class Spline : public Component
{
public:
    static void Describe(TypeBuilder<Spline>& type);

    struct Node
    {
        static void Describe(TypeBuilder<Node>& type);

        glm::vec3 Position{0.f};
        glm::vec3 Direction{0.f}; // the handle, a point like the position
        friend bool operator==(const Node&, const Node&) = default;
    };

    struct Sample
    {
        glm::vec3 Location{0.f};
        glm::quat Rotation{1.f, 0.f, 0.f, 0.f}; // z runs along the path, y points at the viewer
    };

    const std::vector<Node>& Nodes() const { return _nodes; }
    void SetNodes(std::vector<Node> nodes);

    float Length() const;
    // The distance is measured along the path, and clamped to its ends.
    Sample SampleAtDistance(float distance) const;
    // Moves an object to a location on this path, whatever its parent is.
    void Put(SceneObject& traveller, glm::vec3 location) const;

private:
    static constexpr int StepsPerSegment = 32;

    int SegmentCount() const { return int(_nodes.size()) - 1; }
    glm::vec3 PointAt(int segment, float t) const;
    glm::vec3 TangentAt(int segment, float t) const;
    void Changed() { _distances.clear(); }
    void Measure() const;

    std::vector<Node> _nodes;
    // The distance from the start after each step; empty: not measured yet. Between steps the path is as good
    // as straight.
    mutable std::vector<float> _distances;
    mutable std::vector<Sample> _samples;
};

} // namespace engine
