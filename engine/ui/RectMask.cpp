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

Rect RectMask::MaskRect() const
{
    const Rect rect = Owner().GetRect();
    const glm::vec3 min(rect.Min + glm::vec2(_padding.x, _padding.y), 0.f);
    const glm::vec3 max(rect.Max() - glm::vec2(_padding.z, _padding.w), 0.f);
    const glm::vec2 a(Owner().TransformPoint(min)), b(Owner().TransformPoint(max));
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
