#include "engine/ui/RectMask.h"

#include <algorithm>

#include "engine/ui/DrawList.h"
#include "engine/ui/UiNode.h"

namespace engine
{

void RectMask::Describe(TypeBuilder<RectMask>& type)
{
    type.Base<Component>().Property("padding", &RectMask::Padding, &RectMask::SetPadding);
}

void RectMask::SetPadding(const glm::vec4& padding)
{
    if (padding == _padding)
        return;
    _padding = padding;
    if (IsActiveAndEnabled())
        DrawList::MasksChanged(Owner());
}

Rect RectMask::LocalRect() const
{
    const Rect rect = Owner().GetRect();
    return Rect::Between(rect.Min + glm::vec2(_padding.x, _padding.y),
                         rect.Max() - glm::vec2(_padding.z, _padding.w));
}

Rect RectMask::MaskRect() const
{
    const Rect rect = LocalRect();
    const glm::vec2 a(Owner().TransformPoint(glm::vec3(rect.Min, 0.f)));
    const glm::vec2 b(Owner().TransformPoint(glm::vec3(rect.Max(), 0.f)));
    return Rect::Between(glm::min(a, b), glm::max(a, b));
}

void RectMask::OnEnable()
{
    UiNode::Of(Owner()).Mask = this;
    DrawList::OrderChanged(Owner());
}

void RectMask::OnDisable()
{
    UiNode::Of(Owner()).Mask = nullptr;
    DrawList::OrderChanged(Owner());
}

} // namespace engine
