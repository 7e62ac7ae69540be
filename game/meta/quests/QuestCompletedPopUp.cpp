#include "game/meta/quests/QuestCompletedPopUp.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/quests/AQuestDefinition.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float BannerDuration = 4; // seconds

bool CanShowBanner()
{
    return QuestsManager::IsAllowedInCurrentGameMode() && Interruptions::CanInterrupt();
}

// Behind a window that the player opens, the banner continues; beneath an ad or a tutorial it can't have been
// read.
bool IsInSight()
{
    return QuestsManager::IsAllowedInCurrentGameMode() &&
           (Interruptions::IsBoardFree() || !MergerGame::WindowMgr()->OpenedWindows().empty());
}

} // namespace

void QuestCompletedPopUp::Describe(TypeBuilder<QuestCompletedPopUp>& type)
{
    type.Base<Component>()
        .Implements<IRaycastFilter>()
        .Field("animator", &QuestCompletedPopUp::_animator)
        .Field("button", &QuestCompletedPopUp::_button)
        .Field("line", &QuestCompletedPopUp::_line)
        .Field("lineParameters", &QuestCompletedPopUp::_lineParameters);
}

// The banner only takes taps: a drag belongs to the road beneath it.
bool QuestCompletedPopUp::IsRaycastLocationValid(glm::vec2, const Camera*) const
{
    return !Interruptions::IsPlayerDragging();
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
    if (IsActiveAndEnabled() && !_showRoutine.IsRunning())
        _showRoutine = Start(ShowWhenAllowed());
}

// A theme with buttons of its own switches the banner off, which ends its routine.
void QuestCompletedPopUp::OnEnable()
{
    Component::OnEnable();
    if (_isDue)
        _showRoutine = Start(ShowWhenAllowed());
}

Routine QuestCompletedPopUp::ShowWhenAllowed()
{
    while (_isDue)
    {
        for (QuietFrames quiet(QuietFrames::BeforeBanner); !quiet.HavePassed(CanShowBanner());)
            co_await NextFrame();
        _isDue = false;
        if (!IsStillClaimable())
            continue;
        Show();
        for (float shown = 0; shown < BannerDuration && !_isDue; shown += Time::DeltaTime())
        {
            co_await NextFrame();
            const bool isInSight = IsInSight();
            if (isInSight && IsStillClaimable())
                continue;
            _button->Owner().SetActive(false);
            _isDue |= !isInSight; // it hasn't been read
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
