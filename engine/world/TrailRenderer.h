#pragma once

#include "engine/motion/Gradient.h"
#include "engine/motion/MotionFrame.h"
#include "engine/ui/Graphic.h"

namespace engine
{

// Draws the way that its object went in the last moments. Switched on anew it begins without a past.
class TrailRenderer : public Graphic, public AMotion
{
public:
    static void Describe(TypeBuilder<TrailRenderer>& type);

    TrailRenderer() { SetRaycastTarget(false); }

    // Off: what is there fades out, nothing is added.
    bool IsEmitting() const { return _emitting; }
    void SetEmitting(bool emitting);
    void Clear();

    float Time() const { return _time; } // seconds that it reaches back
    void SetTime(float seconds) { _time = seconds; }
    float StartWidth() const { return _startWidth; } // at the object
    float EndWidth() const { return _endWidth; }
    void SetWidths(float start, float end);
    const Gradient& Colors() const { return _colors; } // from the object backwards
    void SetColors(Gradient colors);
    int PointCount() const { return int(_points.size()); }

    void OnEnable() override;
    void OnDisable() override;
    void Fill(MeshBuffer& mesh) override;

protected:
    bool Move(float seconds) override;

private:
    struct Point
    {
        glm::vec3 Position; // in the world
        float Age;
        bool IsFirst; // a new piece of the trail begins here
    };

    bool _emitting = true;
    float _time = 0.5f;
    float _startWidth = 20, _endWidth = 0;
    float _step = 6; // between two points, at the least
    Gradient _colors;
    std::vector<Point> _points; // the oldest first
    bool _beginsAnew = true;
};

} // namespace engine
