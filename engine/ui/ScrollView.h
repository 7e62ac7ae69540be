#pragma once

#include "engine/core/Signal.h"
#include "engine/ui/Pointer.h"

namespace engine
{

// Moves its content behind a viewport. Dragging can also start on a button inside, which then loses its
// click; so does one that is touched while the content rushes past. Scrolling down raises the content's
// anchored y.
class ScrollView : public Component,
                   public IPointerDownHandler,
                   public IBeginDragHandler,
                   public IDragHandler,
                   public IEndDragHandler,
                   public IScrollHandler
{
public:
    static void Describe(TypeBuilder<ScrollView>& type);

    // Passes the normalised position after every move of the content and every change of its size or the
    // view's.
    Signal<glm::vec2> OnValueChanged;

    SceneObject* Content() const { return _content; }
    void SetContent(SceneObject* content) { _content = content; }
    SceneObject& Viewport() const; // its own object if not set
    bool ScrollsVertically() const { return _vertical; }

    // 0 is left and bottom, 1 right and top.
    glm::vec2 NormalizedPosition() const;
    void SetNormalizedPosition(glm::vec2 position);
    glm::vec2 Velocity() const { return _velocity; }
    void StopMoving() { _velocity = {}; }
    // Stops it under a finger, also one on a button in it. Returns true if it was too fast to aim at that.
    bool Hold();

    void OnPointerDown(PointerRecord& pointer) override;
    void OnBeginDrag(PointerRecord& pointer) override;
    void OnDrag(PointerRecord& pointer) override;
    void OnEndDrag(PointerRecord& pointer) override;
    void OnScroll(PointerRecord& pointer) override;
    void OnLateFrame() override;
    void OnDisable() override;

private:
    struct Bounds
    {
        glm::vec2 ContentMin, ContentMax; // from the viewport's lower left corner
        glm::vec2 ViewSize;
    };
    Bounds Measure() const;
    glm::vec2 Overshoot(const Bounds& bounds, glm::vec2 move) const;
    void MoveContent(glm::vec2 anchored);
    void MeasureVelocity(); // of the drag, since the last frame

    Ref<SceneObject> _content, _viewport;
    bool _horizontal = false, _vertical = true;
    bool _elastic = true;
    float _elasticity = 0.1f;         // seconds to spring back
    float _decelerationRate = 0.135f; // fraction of the speed left after a second
    float _wheelStep = 120.f;         // canvas units

    glm::vec2 _velocity{0.f};
    glm::vec2 _pressPoint{0.f}, _pressContent{0.f}, _lastContent{0.f};
    bool _dragging = false;
    bool _settled = false;     // at rest within its bounds
    double _rushEndTime = -1.; // when its end last stopped it at a high speed
    glm::vec4 _lastSizes{0.f}; // of content and view
};

} // namespace engine
