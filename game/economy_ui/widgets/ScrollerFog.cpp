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
        .Field("start", &Self::_startFog)
        .Field("end", &Self::_endFog);
}

void AScrollerFogController::OnCreate()
{
    Component::OnCreate();
    if (!_scrollRect)
        _scrollRect = Get<ScrollView>();
    if (_startFog)
        _startFog->SetPivot(StartPivot());
    if (_endFog)
        _endFog->SetPivot(glm::vec2(1) - StartPivot());
}

void AScrollerFogController::OnEnable()
{
    Component::OnEnable();
    _scrollRect->OnValueChanged.Add({this, &AScrollerFogController::OnScrollPosChanged});
    MergerGame::Instance()->DoOnEndOfFrame({this, &AScrollerFogController::OnScrollPosChanged});
}

void AScrollerFogController::OnDisable()
{
    if (_scrollRect)
        _scrollRect->OnValueChanged.Remove({this, &AScrollerFogController::OnScrollPosChanged});
    Component::OnDisable();
}

void AScrollerFogController::OnScrollPosChanged()
{
    const SceneObject* content = _scrollRect->Content();
    if (!content)
        return;
    const float scrolled = GetScrolled(*content);
    const float left = GetPrimaryAxisSizeComponent(*content) - scrolled -
                       GetPrimaryAxisSizeComponent(_scrollRect->Viewport());
    const auto show = [this](SceneObject* fog, float hidden)
    {
        if (fog)
            fog->SetLocalScale(
                GetScaleVectorAlongPrimaryAxis(std::clamp(hidden / _thresholdOverflow, 0.f, 1.f)));
    };
    show(_startFog, scrolled);
    show(_endFog, left);
}

} // namespace game
