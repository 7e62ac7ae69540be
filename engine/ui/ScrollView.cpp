#include "engine/ui/ScrollView.h"

#include <algorithm>
#include <cmath>

#include <glm/geometric.hpp>

#include "engine/core/Time.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"

namespace engine
{
namespace
{

constexpr float MinSpeed = 5.f; // canvas units per second
// When a list moves faster than this, nobody can aim at a button in it.
constexpr float MaxAimingSpeed = 300.f; // canvas units per second
// Seconds. A finger that comes down so soon after the end has stopped such a list was still meant to stop it.
constexpr double StopReactionDelay = 0.2;

// The further beyond the end, the harder it pulls.
float RubberBandOffset(float beyond, float viewSize)
{
    return viewSize * (1.f - 1.f / (std::abs(beyond) * 0.55f / viewSize + 1.f)) * (beyond < 0.f ? -1.f : 1.f);
}

} // namespace

void ScrollView::Describe(TypeBuilder<ScrollView>& type)
{
    type.Base<Component>()
        .Implements<IPointerDownHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler>()
        .Field("content", &ScrollView::_content, Field::Main)
        .Field("viewport", &ScrollView::_viewport)
        .Field("horizontal", &ScrollView::_horizontal)
        .Field("vertical", &ScrollView::_vertical)
        .Field("elastic", &ScrollView::_elastic)
        .Field("elasticity", &ScrollView::_elasticity)
        .Field("decelerationRate", &ScrollView::_decelerationRate)
        .Field("wheelStep", &ScrollView::_wheelStep)
        .Field("onValueChanged", &ScrollView::OnValueChanged);
}

SceneObject& ScrollView::Viewport() const
{
    return _viewport ? *_viewport : Owner();
}

// ---- Bounds ---------------------------------------------------------------------------------------------

ScrollView::Bounds ScrollView::Measure() const
{
    const SceneObject& viewport = Viewport();
    const Rect view = viewport.GetRect();
    Bounds bounds{view.Min, view.Min, view.Size};
    if (!_content)
        return bounds;
    if (_content->Parent() == &viewport && _content->LocalRotation() == glm::quat(1.f, 0.f, 0.f, 0.f))
    {
        // Uses the stored numbers directly, so that positions are read back exactly as they were set.
        const Rect rect = _content->GetRect();
        const glm::vec2 scale(_content->LocalScale());
        const glm::vec2 position = glm::vec2(_content->LocalPosition()) - view.Min;
        bounds.ContentMin = position + rect.Min * scale;
        bounds.ContentMax = position + rect.Max() * scale;
        return bounds;
    }
    const auto corners = _content->WorldCorners();
    const glm::vec2 a(viewport.InverseTransformPoint(corners[0])),
        b(viewport.InverseTransformPoint(corners[2]));
    bounds.ContentMin = glm::min(a, b) - view.Min;
    bounds.ContentMax = glm::max(a, b) - view.Min;
    return bounds;
}

// How far the content would be off its edge after the move; content that fits stays at the left and top.
glm::vec2 ScrollView::Overshoot(const Bounds& bounds, glm::vec2 move) const
{
    glm::vec2 overshoot(0.f);
    for (int axis = 0; axis < 2; ++axis)
    {
        if (axis == 0 ? !_horizontal : !_vertical)
            continue;
        const float min = bounds.ContentMin[axis] + move[axis], max = bounds.ContentMax[axis] + move[axis];
        const float view = bounds.ViewSize[axis];
        const bool fits = max - min <= view;
        if (axis == 0)
            overshoot.x = min > 0.f || fits ? min : max < view ? max - view : 0.f;
        else
            overshoot.y = max < view || fits ? max - view : min > 0.f ? min : 0.f;
    }
    return overshoot;
}

void ScrollView::MoveContent(glm::vec2 anchored)
{
    const glm::vec2 before(_content->AnchoredPosition());
    if (!_horizontal)
        anchored.x = before.x;
    if (!_vertical)
        anchored.y = before.y;
    if (anchored == before)
        return;
    _content->SetAnchoredPosition(anchored);
    if (OnValueChanged.HasListeners())
        OnValueChanged.Dispatch(NormalizedPosition());
}

glm::vec2 ScrollView::NormalizedPosition() const
{
    const Bounds bounds = Measure();
    glm::vec2 position(0.f, 1.f); // of content that fits
    for (int axis = 0; axis < 2; ++axis)
    {
        const float hidden = bounds.ContentMax[axis] - bounds.ContentMin[axis] - bounds.ViewSize[axis];
        if (hidden > 0.f)
            position[axis] = -bounds.ContentMin[axis] / hidden;
    }
    return position;
}

void ScrollView::SetNormalizedPosition(glm::vec2 position)
{
    if (!_content)
        return;
    const Bounds bounds = Measure();
    glm::vec2 move = -Overshoot(bounds, {}); // for content that fits
    for (int axis = 0; axis < 2; ++axis)
    {
        const float hidden = bounds.ContentMax[axis] - bounds.ContentMin[axis] - bounds.ViewSize[axis];
        if (hidden > 0.f)
            move[axis] = -position[axis] * hidden - bounds.ContentMin[axis];
    }
    _velocity = {};
    MoveContent(glm::vec2(_content->AnchoredPosition()) + move);
}

// ---- Dragging -------------------------------------------------------------------------------------------

namespace
{

glm::vec2 PointIn(const SceneObject& viewport, glm::vec2 screen)
{
    const Canvas* canvas = Canvas::Of(viewport);
    return ScreenToLocalPoint(viewport, screen, canvas ? canvas->WorldCamera() : nullptr)
        .value_or(glm::vec2(0.f));
}

} // namespace

bool ScrollView::Hold()
{
    const bool wasRushing = glm::length(_velocity) > MaxAimingSpeed ||
                            Pointer::EarliestTouchTime() < _rushEndTime + StopReactionDelay;
    StopMoving();
    return wasRushing;
}

void ScrollView::OnPointerDown(PointerRecord&)
{
    _velocity = {};
}

void ScrollView::OnBeginDrag(PointerRecord& pointer)
{
    if (!_content || !CanvasGroup::AllowsInteraction(Owner()))
        return;
    _dragging = true;
    _settled = false;
    _velocity = {};
    _pressPoint = PointIn(Viewport(), pointer.Position);
    _pressContent = _lastContent = _content->AnchoredPosition();
}

void ScrollView::OnDrag(PointerRecord& pointer)
{
    if (!_dragging)
        OnBeginDrag(pointer); // the window may just have opened under the finger
    if (!_dragging)
        return;
    const glm::vec2 wanted = _pressContent + PointIn(Viewport(), pointer.Position) - _pressPoint;
    const Bounds bounds = Measure();
    const glm::vec2 overshoot = Overshoot(bounds, wanted - glm::vec2(_content->AnchoredPosition()));
    glm::vec2 position = wanted - overshoot;
    if (_elastic)
        for (int axis = 0; axis < 2; ++axis)
            if (overshoot[axis] != 0.f && bounds.ViewSize[axis] > 0.f)
                position[axis] += RubberBandOffset(overshoot[axis], bounds.ViewSize[axis]);
    MoveContent(position);
}

void ScrollView::OnEndDrag(PointerRecord&)
{
    if (!std::exchange(_dragging, false) || !_content)
        return;
    // On slow computers, most of a quick swipe may fall into the last frame. Otherwise that frame doesn't
    // count: the finger was lifted at some time during it, and may have rolled a little.
    const glm::vec2 before = _velocity;
    MeasureVelocity();
    if (glm::length(_velocity) < std::max(glm::length(before), MaxAimingSpeed))
        _velocity = before;
}

void ScrollView::MeasureVelocity()
{
    const float time = Time::UnscaledDeltaTime();
    if (time <= 0.f)
        return;
    // Smoothed, since touch events arrive unevenly.
    const glm::vec2 position(_content->AnchoredPosition());
    _velocity = glm::mix(_velocity, (position - _lastContent) / time, std::min(1.f, time * 10.f));
    _lastContent = position;
}

void ScrollView::OnScroll(PointerRecord& pointer)
{
    if (!_content || !CanvasGroup::AllowsInteraction(Owner()))
        return;
    const glm::vec2 steps = _vertical ? glm::vec2(pointer.ScrollDelta.x, -pointer.ScrollDelta.y)
                                      : glm::vec2(pointer.ScrollDelta.y, 0.f);
    const glm::vec2 move = steps * _wheelStep;
    _velocity = {};
    MoveContent(glm::vec2(_content->AnchoredPosition()) + move - Overshoot(Measure(), move));
}

void ScrollView::OnLateFrame()
{
    if (!_content)
        return;
    const glm::vec4 sizes(_content->Size(), Viewport().Size());
    if (std::exchange(_lastSizes, sizes) != sizes)
    {
        _settled = false;
        if (OnValueChanged.HasListeners())
            OnValueChanged.Dispatch(NormalizedPosition());
    }
    if (!_dragging && _velocity == glm::vec2(0.f) && _settled)
        return;
    if (_dragging)
    {
        MeasureVelocity();
        return;
    }
    const float time = Time::UnscaledDeltaTime();
    if (time <= 0.f)
        return;

    if (!CanvasGroup::AllowsInteraction(Owner()))
        _velocity = {}; // what was pressed stays in view
    const glm::vec2 overshoot = Overshoot(Measure(), {});
    const glm::vec2 position(_content->AnchoredPosition());
    glm::vec2 next = position;
    for (int axis = 0; axis < 2; ++axis)
    {
        if (overshoot[axis] != 0.f)
        {
            if (std::abs(_velocity[axis]) > MaxAimingSpeed)
                _rushEndTime = Time::UnscaledNow();
            _velocity[axis] = 0.f;
            const float remaining = _elastic ? std::exp(-time / std::max(_elasticity, 1e-3f)) : 0.f;
            next[axis] -=
                std::abs(overshoot[axis]) < 0.5f ? overshoot[axis] : overshoot[axis] * (1.f - remaining);
            continue;
        }
        _velocity[axis] *= std::pow(_decelerationRate, time);
        if (std::abs(_velocity[axis]) < MinSpeed)
            _velocity[axis] = 0.f;
        next[axis] += _velocity[axis] * time;
    }
    _settled = next == position;
    MoveContent(next);
}

void ScrollView::OnDisable()
{
    _dragging = false;
    _velocity = {};
}

} // namespace engine
