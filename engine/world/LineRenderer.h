#pragma once

#include "engine/motion/Gradient.h"
#include "engine/ui/Graphic.h"

namespace engine
{

// A line through points, in the space of its object or in the world.
class LineRenderer : public Graphic
{
public:
    static void Describe(TypeBuilder<LineRenderer>& type);

    LineRenderer() { SetRaycastTarget(false); }

    const std::vector<glm::vec3>& Points() const { return _points; }
    void SetPoints(std::vector<glm::vec3> points);
    bool IsLoop() const { return _loop; } // the last point leads back to the first
    void SetLoop(bool loop);
    bool IsInWorld() const { return _inWorld; }
    void SetInWorld(bool inWorld);

    float StartWidth() const { return _startWidth; }
    float EndWidth() const { return _endWidth; }
    void SetWidths(float start, float end);

    const Gradient& Colors() const { return _colors; }
    void SetColors(Gradient colors);
    Color StartColor() const { return _colors.Evaluate(0.f); }
    Color EndColor() const { return _colors.Evaluate(1.f); }
    void SetColors(const Color& start, const Color& end) { SetColors(Gradient(start, end)); }

    void OnLateFrame() override;
    void Fill(MeshBuffer& mesh) override;

private:
    std::vector<glm::vec3> _points;
    bool _loop = false;
    bool _inWorld = false;
    float _startWidth = 4, _endWidth = 4;
    Gradient _colors;
    uint32_t _placementVersion = 0; // the object's `PlacementVersion` when the mesh was filled
};

} // namespace engine
