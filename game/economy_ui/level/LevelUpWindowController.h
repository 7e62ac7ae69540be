#pragma once

#include "engine/ui/Button.h"
#include "game/economy_ui/level/LevelUpContext.h"
#include "game/economy_ui/level/LevelUpRewardDisplay.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Celebrates a new player level: what it brings, and how far the next diamonds are.
class LevelUpWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<LevelUpWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosing() override;
    void OnShow() override;

private:
    void OnCloseClicked() { CloseWindow(); }

    Ref<Button> _closeButton;
    Ref<AText> _levelText;
    std::vector<Ref<LevelUpRewardDisplay>> _displays;
    Ref<LevelUpProgressBar> _levelUpProgressBar;
    LevelUpContext _context;
};

} // namespace game
