#pragma once

#include "engine/ui/Localize.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

struct InfoMessageContext
{
    std::string MessageTerm;
    std::vector<std::pair<std::string, std::string>> MessageParameters; // name and value
};

// Tells the player something, and waits until it is read.
class InfoMessageWindowController : public WindowControllerExtendedOf<InfoMessageContext>
{
public:
    static void Describe(TypeBuilder<InfoMessageWindowController>& type);

    using WindowControllerExtendedOf<InfoMessageContext>::PrepareToOpenWindow;
    void PrepareToOpenWindow(const InfoMessageContext& context) override;

private:
    Ref<Localize> _messageLocalize;
    Ref<LocalizationParameters> _messageParams;
};

} // namespace game
