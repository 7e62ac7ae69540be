#include "game/economy_ui/widgets/ScrollerFog.h"

#include "game/shell/boot/MergerGame.h"

namespace game
{

void AScrollerFogController::Describe(TypeBuilder<AScrollerFogController>& type)
{
    using Self = AScrollerFogController;
    type.Base<Component>()
        .Field("scrollView", &Self::_scrollRect)
        .Field("threshold", &Self::_thresholdOverflow)
        .Field("start", &Self::StartFog)
        .Field("end", &Self::EndFog);
}

void AScrollerFogController::OnCreate()
{
    Component::OnCreate();
    if (!_scrollRect)
        _scrollRect = Get<ScrollView>();
    SetupPivots();
}

void AScrollerFogController::SetPivots(glm::vec2 pivot) const
{
    for (const Ref<SceneObject>& fog : {StartFog, EndFog})
        if (fog)
            fog->SetPivot(pivot);
}

void AScrollerFogController::OnEnable()
{
    Component::OnEnable();
    Listen(_scrollRect->OnValueChanged, &AScrollerFogController::OnScrollPosChanged);
    MergerGame::Instance()->DoOnEndOfFrame({this, &AScrollerFogController::OnScrollPosChanged});
}

void AScrollerFogController::OnScrollPosChanged()
{
    const SceneObject* content = _scrollRect->Content();
    if (!content)
        return;
    const float scrolled = GetPrimaryAxisComponent(content->AnchoredPosition());
    const float remaining = GetPrimaryAxisSizeComponent(*content) - scrolled -
                            GetPrimaryAxisSizeComponent(_scrollRect->Viewport());
    const auto show = [this](SceneObject* fog, float hidden) {
        if (fog)
            fog->SetLocalScale(
                GetScaleVectorAlongPrimaryAxis(std::clamp(hidden / _thresholdOverflow, 0.f, 1.f)));
    };
    show(StartFog, scrolled);
    show(EndFog, remaining);
}

} // namespace game
