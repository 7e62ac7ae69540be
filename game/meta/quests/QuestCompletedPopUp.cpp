#include "game/meta/quests/QuestCompletedPopUp.h"

#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/quests/AQuestDefinition.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"
#include "game/shell/sound/SoundModel.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

void QuestCompletedPopUp::Describe(TypeBuilder<QuestCompletedPopUp>& type)
{
    type.Base<Component>()
        .Field("animator", &QuestCompletedPopUp::_animator)
        .Field("button", &QuestCompletedPopUp::_button);
}

void QuestCompletedPopUp::OnStart()
{
    Component::OnStart();
    MergerGame::EventAggregator()->Register<EventQuestCompleted>(
        {this, &QuestCompletedPopUp::OnQuestCompleted});
    _button->OnClick.Add({this, &QuestCompletedPopUp::OpenQuests});
}

void QuestCompletedPopUp::OnQuestCompleted(EventQuestCompleted& event)
{
    if (event.Quest->Definition->SuppressQuestCompletedPopUp())
        return;
    _lastCompletedQuest = event.Quest;
    if (IsActiveAndEnabled() && !_waiting.IsRunning())
        _waiting = Start(ShowInTurn());
}

Routine QuestCompletedPopUp::ShowInTurn()
{
    co_await Until(
        [] {
            return MergerGame::WindowMgr()->OpenedWindows().empty() &&
                   !AGame::Service<ISequencer>()->IsPlaying();
        });
    _animator->SetTrigger("QuestCompleted");
    SoundModel::Play(&SoundModel::QuestDone);
}

void QuestCompletedPopUp::OpenQuests()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!QuestsManager::IsAllowedInCurrentGameMode() || !mode->QuestsManager() ||
        !mode->QuestsManager()->IsReady())
        return;
    MergerGame::WindowMgr()->CloseWindowImmediately(WindowID::Quests);
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::Quests, _lastCompletedQuest);
}

} // namespace game
