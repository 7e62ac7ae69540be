#pragma once

#include "engine/motion/Gradient.h"
#include "engine/motion/MotionFrame.h"
#include "engine/ui/Graphic.h"

namespace engine
{

// Draws the path that its object has just taken, as a soft ribbon. When it is enabled again, it starts empty.
class TrailRenderer : public Graphic, public AMotion
{
public:
    static void Describe(TypeBuilder<TrailRenderer>& type);

    TrailRenderer() { SetRaycastTarget(false); }

    // When off, the trail shrinks into its object, so that nothing stays behind.
    bool IsEmitting() const { return _emitting; }
    void SetEmitting(bool emitting);
    void Clear();

    float Time() const { return _time; } // how far it reaches back, in seconds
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
        double Time;        // when the object was there
    };
    Point OldestShown() const;
    static Point PointOnCurve(const Point (&points)[4], float fraction);

    bool _emitting = true;
    float _time = 0.5f;
    float _startWidth = 20, _endWidth = 0;
    Gradient _colors;
    std::vector<Point> _points; // where the path bends, oldest first; the last is the object itself
    double _now = 0;            // seconds
    float _reach = 0;           // seconds that are still shown
};

} // namespace engine
