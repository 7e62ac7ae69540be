#include "game/economy_ui/level/LevelUpWindowController.h"

#include "game/model/events/PlayerLevelEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/skins/SoundModel.h"

namespace game
{

void LevelUpWindowController::Describe(TypeBuilder<LevelUpWindowController>& type)
{
    using Self = LevelUpWindowController;
    type.Base<WindowControllerExtended>()
        .Field("close", &Self::_closeButton)
        .Field("level", &Self::_levelText)
        .Field("rewards", &Self::_displays)
        .Field("milestones", &Self::_levelUpProgressBar);
}

void LevelUpWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    if (const auto* typed = context.TryGet<LevelUpContext>())
        _context = *typed;
    if (!_context.GameMode)
        _context.GameMode = GameMode::Current();
}

void LevelUpWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    Listen(_closeButton->OnClick, &LevelUpWindowController::OnCloseClicked);
    _levelText->SetText(std::to_string(_context.Level));
    for (const Ref<LevelUpRewardDisplay>& display : _displays)
        display->Initialize(_context.Level, *_context.GameMode);
    _levelUpProgressBar->Initialize(*_context.GameMode, _context.Level);
    SoundModel::Play(&SoundModel::LevelUpStar);
}

void LevelUpWindowController::OnWindowClosing()
{
    WindowControllerExtended::OnWindowClosing();
    if (Ref<EventAggregator> events = MergerGame::EventAggregator()) // null while the game quits
        events->Trigger(EventPlayerProfileLevelUpClosing(_context.Level));
}

} // namespace game
