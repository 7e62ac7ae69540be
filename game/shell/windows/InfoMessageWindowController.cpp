#include "game/shell/windows/InfoMessageWindowController.h"

namespace game
{

void InfoMessageWindowController::Describe(TypeBuilder<InfoMessageWindowController>& type)
{
    type.Base<WindowControllerExtendedOf<InfoMessageContext>>()
        .Field("message", &InfoMessageWindowController::_messageLocalize)
        .Field("parameters", &InfoMessageWindowController::_messageParams);
}

void InfoMessageWindowController::PrepareToOpenWindow(const InfoMessageContext& context)
{
    _messageLocalize->SetTerm(context.MessageTerm);
    for (const auto& [name, value] : context.MessageParameters)
        _messageParams->SetParameterValue(name, value);
}

} // namespace game
