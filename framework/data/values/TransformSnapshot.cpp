#include "framework/data/values/TransformSnapshot.h"

#include "engine/core/SceneObject.h"

namespace velk
{

void TransformSnapshot::Describe(TypeBuilder<TransformSnapshot>& type)
{
    type.Field("position", &TransformSnapshot::Position)
        .Field("rotation", &TransformSnapshot::Rotation)
        .Field("scale", &TransformSnapshot::Scale);
}

TransformSnapshot::TransformSnapshot(const SceneObject& object)
    : TransformSnapshot(object.LocalPosition(), object.LocalRotation(), object.LocalScale())
{
}

void TransformSnapshot::ApplyTo(SceneObject& object) const
{
    object.SetLocalPosition(Position);
    object.SetLocalRotation(Rotation);
    object.SetLocalScale(Scale);
}

void RectTransformSnapshot::Describe(TypeBuilder<RectTransformSnapshot>& type)
{
    type.Field("_Position", &RectTransformSnapshot::Position)
        .Field("_SizeDelta", &RectTransformSnapshot::SizeDelta)
        .Field("_AnchorMin", &RectTransformSnapshot::AnchorMin)
        .Field("_AnchorMax", &RectTransformSnapshot::AnchorMax)
        .Field("_Pivot", &RectTransformSnapshot::Pivot)
        .Field("_Rotation", &RectTransformSnapshot::Rotation)
        .Field("_Scale", &RectTransformSnapshot::Scale);
}

RectTransformSnapshot::RectTransformSnapshot(const SceneObject& element)
    : RectTransformSnapshot(glm::vec3(glm::vec2(element.AnchoredPosition()), 0.f), element.Rotation(),
                            element.LocalScale(), element.SizeDelta(), element.AnchorMin(),
                            element.AnchorMax(), element.Pivot())
{
}

void RectTransformSnapshot::ApplyTo(SceneObject& element) const
{
    element.SetAnchoredPosition(glm::vec2(Position));
    element.SetRotation(Rotation);
    element.SetLocalScale(Scale);
    element.SetSizeDelta(SizeDelta);
    element.SetAnchors(AnchorMin, AnchorMax);
    element.SetPivot(Pivot);
}

} // namespace velk
