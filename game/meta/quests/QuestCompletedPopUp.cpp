#include "game/meta/quests/QuestCompletedPopUp.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/quests/AQuestDefinition.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/SoundModel.h"
#include "services/ads/IAds.h"

namespace game
{

namespace
{

constexpr float BannerDuration = 4; // seconds

// No ad lies over it, and no splash.
bool IsRoadInSight()
{
    const Ref<MainScreenController> screen = MainScreenController::Instance();
    const Ref<IAds> ads = AGame::Service<IAds>();
    return screen && screen->Ready() && QuestsManager::IsAllowedInCurrentGameMode() &&
           !(ads && (ads->IsInterstitialVisible() || ads->IsRewardedVideoVisible()));
}

bool IsNothingElseGoingOn()
{
    return IsRoadInSight() && MergerGame::WindowMgr()->OpenedWindows().empty() &&
           !AGame::Service<ISequencer>()->IsPlaying();
}

} // namespace

void QuestCompletedPopUp::Describe(TypeBuilder<QuestCompletedPopUp>& type)
{
    type.Base<Component>()
        .Field("animator", &QuestCompletedPopUp::_animator)
        .Field("button", &QuestCompletedPopUp::_button)
        .Field("line", &QuestCompletedPopUp::_line)
        .Field("lineParameters", &QuestCompletedPopUp::_lineParameters);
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
    _isDue = true;
    if (IsActiveAndEnabled() && !_showing.IsRunning())
        _showing = Start(ShowInTurn());
}

Routine QuestCompletedPopUp::ShowInTurn()
{
    while (_isDue)
    {
        co_await Until(&IsNothingElseGoingOn);
        _isDue = false;
        if (!IsStillClaimable())
            continue;
        Show();
        for (float shown = 0; shown < BannerDuration && !_isDue; shown += Time::DeltaTime())
        {
            co_await NextFrame();
            const bool isInSight = IsRoadInSight();
            if (isInSight && IsStillClaimable())
                continue;
            _button->Owner().SetActive(false);
            _isDue |= !isInSight; // nobody has read it
            break;
        }
    }
}

bool QuestCompletedPopUp::IsStillClaimable()
{
    const auto& quests = GameMode::Current()->QuestsManager()->ActiveQuests;
    const auto found = std::ranges::find(quests, _lastCompletedQuest->Definition, &Quest::Definition);
    if (found == quests.end() || !(*found)->IsClaimable())
        return false;
    _lastCompletedQuest = *found;
    return true;
}

void QuestCompletedPopUp::Show()
{
    _lineParameters->SetParameterValue("PARAM1", std::to_string(_lastCompletedQuest->RequiredCount()), false);
    _line->SetTerm(_lastCompletedQuest->Definition->DescTerm.Term());
    _button->Owner().SetActive(true);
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
