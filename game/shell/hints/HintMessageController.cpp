#include "game/shell/hints/HintMessageController.h"

#include "framework/core/helpers/MathHelper.h"
#include "game/shell/hints/HintMessagesManager.h"

namespace game
{

void HintMessageController::Describe(TypeBuilder<HintMessageController>& type)
{
    using Self = HintMessageController;
    type.Base<Component>()
        .Field("localize", &Self::_messageLocalize)
        .Field("text", &Self::_messageText)
        .Field("canvas", &Self::_messageCanvas)
        .Field("moving", &Self::_messageTransform)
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
    const float middle = screen.Position().x;
    position.x += (middle - position.x) * MathHelper::Saturate(_lerpToCenterParameter);
    if (_messageTransform)
    {
        const float room =
            std::max(screen.Size().x - _messageTransform->Size().x, 0.f) / 2 * screen.LossyScale().x;
        position.x = std::clamp(position.x, middle - room, middle + room);
    }
    Owner().SetPosition(position);
}

} // namespace game
