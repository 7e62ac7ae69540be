#include "framework/effects/core/SceneExtensions.h"

#include "engine/ui/Image.h"
#include "framework/core/scene/SceneObjectExtensions.h"

namespace velk
{

void SetPivot(SceneObject& element, glm::vec2 pivot)
{
    const glm::vec2 shift = element.Size() * (element.Pivot() - pivot);
    element.SetPivot(pivot);
    element.SetLocalPosition(element.LocalPosition() - glm::vec3(shift, 0));
}

glm::vec2 SwitchToRectTransform(const SceneObject& from, const SceneObject& to, bool centerX)
{
    glm::vec2 position =
        glm::vec2(to.AnchoredPosition()) + glm::vec2(to.InverseTransformPoint(from.Position()));
    if (centerX)
        position.x += from.Size().x * (0.5f - from.AnchorMin().x);
    return position;
}

void SetFillParent(SceneObject& element)
{
    element.SetAnchors({0, 0}, {1, 1});
    element.SetSizeDelta({0, 0});
    element.SetAnchoredPosition(glm::vec2(0));
}

void CopyFrom(SceneObject& element, const SceneObject& other)
{
    element.SetAnchors(other.AnchorMin(), other.AnchorMax());
    element.SetSizeDelta(other.SizeDelta());
    element.SetAnchoredPosition(glm::vec2(other.AnchoredPosition()));
}

void CopySize(SceneObject& element, const SceneObject& other)
{
    element.SetLocalScale(other.LocalScale());
    element.SetSizeDelta(other.Size());
    element.SetAnchoredPosition(glm::vec2(other.AnchoredPosition()));
    element.SetPivot(other.Pivot());
}

void CopyFrom(Image& image, const Image& other)
{
    image.SetSprite(other.GetSprite());
    image.SetKind(other.Kind());
    image.SetFillAmount(other.FillAmount());
    image.SetMethod(other.Method());
    image.SetPreservesAspect(other.PreservesAspect());
    image.SetColor(other.GetColor());
}

void EnableChildern(SceneObject& object)
{
    for (SceneObject* child : std::vector(object.Children()))
        child->SetActive(true);
}

void DisableChildern(SceneObject& object)
{
    for (SceneObject* child : std::vector(object.Children()))
        child->SetActive(false);
}

SceneObject* FindChildByTag(const SceneObject* parent, std::string_view tag)
{
    if (parent && !tag.empty())
        for (SceneObject* child : parent->Children())
            if (child->Tag() == tag)
                return child;
    return nullptr;
}

std::vector<SceneObject*> FindSceneObjectsOfTag(std::string_view tag)
{
    std::vector<SceneObject*> found;
    for (const Ref<Scene>& scene : Scenes::Loaded())
        for (SceneObject* root : scene->Roots())
            RunOnChildrenRecursive(*root, [&](SceneObject& object) {
                if (object.IsActive() && object.Tag() == tag)
                    found.push_back(&object);
            });
    std::ranges::stable_sort(found, &CompareSceneObjects);
    return found;
}

bool CompareSceneObjects(const SceneObject* first, const SceneObject* second)
{
    return first->Name() < second->Name();
}

} // namespace velk
