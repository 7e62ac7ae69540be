#include "game/shell/hints/HintMessageController.h"

#include "framework/core/helpers/MathHelper.h"
#include "game/shell/hints/HintMessagesManager.h"

namespace game
{
namespace
{

constexpr float DistanceFromEdge = 60; // canvas units, including the end of the pill

} // namespace

void HintMessageController::Describe(TypeBuilder<HintMessageController>& type)
{
    using Self = HintMessageController;
    type.Base<Component>()
        .Field("localize", &Self::_messageLocalize)
        .Field("text", &Self::_messageText)
        .Field("canvas", &Self::_messageCanvas)
        .Field("driftToCenter", &Self::_lerpToCenterParameter)
        .Operation("Despawn", &Self::Despawn);
}

void HintMessageController::SetTerm(const std::string& term)
{
    if (_messageLocalize)
        _messageLocalize->SetTerm(term);
}

void HintMessageController::SetColor(const Color& color)
{
    if (_messageText)
        _messageText->SetColor(color);
}

void HintMessageController::SetSortingLayer(int layer)
{
    if (_messageCanvas)
        _messageCanvas->SetSortingLayer(layer);
}

void HintMessageController::Despawn()
{
    HintMessagesManager::Despawn(Owner());
}

void HintMessageController::OnLateFrame()
{
    const Canvas* canvas = Canvas::Of(Owner());
    if (!canvas)
        return;
    const SceneObject& screen = canvas->Root().Owner();
    glm::vec3 position = Owner().Position();
    float offsetX = (position.x - screen.Position().x) * (1 - MathHelper::Saturate(_lerpToCenterParameter));
    if (_messageText) // keep all of it on the screen
    {
        const float textWidth = _messageText->PreferredTextSize(_messageText->Owner().Size().x).x;
        const float margin = (screen.Size().x - textWidth) / 2 - DistanceFromEdge;
        const float maxOffset = std::max(0.f, margin) * screen.LossyScale().x;
        offsetX = std::clamp(offsetX, -maxOffset, maxOffset);
    }
    position.x = screen.Position().x + offsetX;
    Owner().SetPosition(position);
}

} // namespace game
