// Where a scene object is. World matrices are computed on request; a change only marks the branch, and a
// branch that is already marked isn't walked again.
#include <cmath>

#include <glm/gtc/matrix_inverse.hpp>
#include <glm/trigonometric.hpp>

#include "engine/base/Euler.h"
#include "engine/core/SceneObject.h"

namespace engine
{
namespace
{

const glm::quat NoRotation(1.f, 0.f, 0.f, 0.f);

glm::vec2 Lerp(glm::vec2 from, glm::vec2 to, glm::vec2 t)
{
    return from + (to - from) * t;
}

// `outer` times the matrix made of the three parts, without the multiplications by 0 and 1.
glm::mat4 Placed(const glm::mat4& outer, glm::vec3 position, glm::quat rotation, glm::vec3 scale)
{
    glm::mat4 result;
    result[3] = outer[0] * position.x + outer[1] * position.y + outer[2] * position.z + outer[3];
    if (rotation == NoRotation)
    {
        for (int axis = 0; axis < 3; ++axis)
            result[axis] = outer[axis] * scale[axis];
        return result;
    }
    const glm::mat3 turned = glm::mat3_cast(rotation);
    for (int axis = 0; axis < 3; ++axis)
    {
        const glm::vec3 column = turned[axis] * scale[axis];
        result[axis] = outer[0] * column.x + outer[1] * column.y + outer[2] * column.z;
    }
    return result;
}

} // namespace

// ---- World ------------------------------------------------------------------------------------------

void SceneObject::PlacementChanged()
{
    if (_worldDirty)
        return; // then everything below is marked too
    _worldDirty = true;
    if (_presence)
        _presence->OnPlacementChanged();
    for (SceneObject* child : _children)
        child->PlacementChanged();
}

void SceneObject::ComputeWorld() const
{
    static const glm::mat4 origin(1.f);
    _world = Placed(_parent ? _parent->LocalToWorld() : origin, LocalPosition(), _rotation, _scale);
    ++_version;
    _worldDirty = false;
}

glm::mat4 SceneObject::WorldToLocal() const
{
    const glm::mat4& world = LocalToWorld();
    const float volume = glm::determinant(glm::mat3(world));
    if (volume == 0.f || !std::isfinite(1.f / volume))
        return glm::mat4(0.f);
    return glm::affineInverse(world);
}

glm::vec3 SceneObject::LocalPosition() const
{
    if (!_rectangle)
        return _position;
    const glm::vec3 position = _anchored + glm::vec3(AnchorPoint(), 0.f);
    return _parent && _parent->_mirrorsChildren ? Mirrored(position) : position;
}

void SceneObject::SetLocalPosition(glm::vec3 position)
{
    if (_rectangle && _parent && _parent->_mirrorsChildren)
        position = Mirrored(position);
    if (_rectangle)
        position -= glm::vec3(AnchorPoint(), 0.f);
    glm::vec3& stored = _rectangle ? _anchored : _position;
    if (position == stored)
        return;
    stored = position;
    PlacementChanged();
}

glm::vec3 SceneObject::Position() const
{
    return glm::vec3(LocalToWorld()[3]);
}

void SceneObject::SetPosition(glm::vec3 position)
{
    SetLocalPosition(_parent ? _parent->InverseTransformPoint(position) : position);
}

void SceneObject::SetLocalRotation(glm::quat rotation)
{
    if (rotation == _rotation)
        return;
    _rotation = rotation;
    PlacementChanged();
}

glm::quat SceneObject::Rotation() const
{
    return _parent ? _parent->Rotation() * _rotation : _rotation;
}

void SceneObject::SetRotation(glm::quat rotation)
{
    // Rounding would otherwise spoil the unit length in objects that change parents all day.
    SetLocalRotation(_parent ? glm::normalize(glm::inverse(_parent->Rotation()) * rotation) : rotation);
}

glm::vec3 SceneObject::LocalEuler() const
{
    return ToEuler(_rotation);
}

void SceneObject::SetLocalEuler(glm::vec3 degrees)
{
    SetLocalRotation(FromEuler(degrees));
}

void SceneObject::SetLocalScale(glm::vec3 scale)
{
    if (scale == _scale)
        return;
    _scale = scale;
    PlacementChanged();
}

glm::vec3 SceneObject::LossyScale() const
{
    return _parent ? _parent->LossyScale() * _scale : _scale;
}

glm::vec3 SceneObject::TransformPoint(glm::vec3 local) const
{
    return glm::vec3(LocalToWorld() * glm::vec4(local, 1.f));
}

glm::vec3 SceneObject::InverseTransformPoint(glm::vec3 world) const
{
    return glm::vec3(WorldToLocal() * glm::vec4(world, 1.f));
}

// ---- Rectangle --------------------------------------------------------------------------------------

void SceneObject::MakeRectangle()
{
    if (_rectangle)
        return;
    const glm::vec3 position = _position;
    _rectangle = true;
    SetLocalPosition(position);
    RectangleChanged();
}

void SceneObject::RectangleChanged()
{
    PlacementChanged();
    MarkLayoutDirty();
}

void SceneObject::MarkLayoutDirty()
{
    if (ThePresenceHooks.LayoutDirty)
        ThePresenceHooks.LayoutDirty(*this);
}

glm::vec2 SceneObject::StoredSize() const
{
    if (!_rectangle)
        return glm::vec2(0.f);
    if (!_parent || _anchorMin == _anchorMax)
        return _sizeDelta;
    return _parent->StoredSize() * (_anchorMax - _anchorMin) + _sizeDelta;
}

glm::vec2 SceneObject::AnchorPoint() const
{
    if (!_parent || !_parent->_rectangle)
        return glm::vec2(0.f);
    const glm::vec2 fromPivot = Lerp(_anchorMin, _anchorMax, _pivot) - _parent->_pivot;
    return fromPivot == glm::vec2(0.f) ? fromPivot : _parent->StoredSize() * fromPivot;
}

glm::vec3 SceneObject::Mirrored(glm::vec3 position) const
{
    const auto middle = [](const SceneObject& object) {
        return (0.5f - object._pivot.x) * object.StoredSize().x;
    };
    position.x = 2 * (middle(*_parent) - middle(*this) * _scale.x) - position.x;
    return position;
}

void SceneObject::SetMirrorsChildren(bool mirrors)
{
    if (mirrors == _mirrorsChildren)
        return;
    _mirrorsChildren = mirrors;
    PlacementChanged();
}

void SceneObject::SetAnchors(glm::vec2 min, glm::vec2 max)
{
    if (min == _anchorMin && max == _anchorMax)
        return;
    _anchorMin = min;
    _anchorMax = max;
    RectangleChanged();
}

void SceneObject::SetPivot(glm::vec2 pivot)
{
    if (pivot == _pivot)
        return;
    _pivot = pivot;
    RectangleChanged();
}

void SceneObject::SetAnchoredPosition(glm::vec2 position)
{
    SetAnchoredPosition(glm::vec3(position, _anchored.z));
}

void SceneObject::SetAnchoredPosition(glm::vec3 position)
{
    if (position == _anchored)
        return;
    _anchored = position;
    PlacementChanged();
}

void SceneObject::SetSizeDelta(glm::vec2 delta)
{
    if (delta == _sizeDelta)
        return;
    _sizeDelta = delta;
    RectangleChanged();
}

glm::vec2 SceneObject::OffsetMin() const
{
    return glm::vec2(_anchored) - _pivot * _sizeDelta;
}

glm::vec2 SceneObject::OffsetMax() const
{
    return glm::vec2(_anchored) + (1.f - _pivot) * _sizeDelta;
}

void SceneObject::SetOffsetMin(glm::vec2 offset)
{
    const glm::vec2 size = OffsetMax() - offset;
    SetSizeDelta(size);
    SetAnchoredPosition(offset + _pivot * size);
}

void SceneObject::SetOffsetMax(glm::vec2 offset)
{
    const glm::vec2 min = OffsetMin();
    const glm::vec2 size = offset - min;
    SetSizeDelta(size);
    SetAnchoredPosition(min + _pivot * size);
}

glm::vec2 SceneObject::Size() const
{
    if (ThePresenceHooks.LayoutPending)
        ThePresenceHooks.ResolveLayout(*this);
    return StoredSize();
}

Rect SceneObject::GetRect() const
{
    const glm::vec2 size = Size();
    return {-_pivot * size, size};
}

void SceneObject::SetSize(glm::vec2 size)
{
    const glm::vec2 inherited = _parent ? _parent->StoredSize() * (_anchorMax - _anchorMin) : glm::vec2(0.f);
    SetSizeDelta(size - inherited);
}

std::array<glm::vec3, 4> SceneObject::WorldCorners() const
{
    const Rect rect = GetRect();
    const glm::vec2 min = rect.Min, max = rect.Max();
    return {TransformPoint({min, 0.f}), TransformPoint({min.x, max.y, 0.f}), TransformPoint({max, 0.f}),
            TransformPoint({max.x, min.y, 0.f})};
}

} // namespace engine
