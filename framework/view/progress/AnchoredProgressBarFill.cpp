#include "framework/view/progress/AnchoredProgressBarFill.h"

#include "engine/core/SceneObject.h"
#include "framework/core/helpers/MathHelper.h"

namespace velk
{

void AnchoredProgressBarFill::Describe(TypeBuilder<AnchoredProgressBarFill>& type)
{
    type.Base<Component>()
        .Field("fill", &AnchoredProgressBarFill::_fillAmount)
        .Field("direction", &AnchoredProgressBarFill::_fillDirection)
        .Field("paddingLeft", &AnchoredProgressBarFill::PaddingLeft)
        .Field("paddingTop", &AnchoredProgressBarFill::PaddingTop)
        .Field("paddingRight", &AnchoredProgressBarFill::PaddingRight)
        .Field("paddingBottom", &AnchoredProgressBarFill::PaddingBottom);
}

void AnchoredProgressBarFill::SetFillAmount(float amount)
{
    _fillAmount = amount;
    Redraw();
}

void AnchoredProgressBarFill::Redraw()
{
    const float amount = MathHelper::Saturate(_fillAmount);
    glm::vec2 min{0}, max{1};
    switch (_fillDirection)
    {
    case BarFillDirection::LeftToRight:
        max.x = amount;
        break;
    case BarFillDirection::RightToLeft:
        min.x = 1 - amount;
        break;
    case BarFillDirection::BottomToTop:
        max.y = amount;
        break;
    case BarFillDirection::TopToBottom:
        min.y = 1 - amount;
        break;
    }
    Owner().SetAnchors(min, max);
    Owner().SetAnchoredPosition(glm::vec2(PaddingLeft - PaddingRight, PaddingBottom - PaddingTop) / 2.f);
    Owner().SetSizeDelta({-PaddingLeft - PaddingRight, -PaddingBottom - PaddingTop});
}

} // namespace velk
