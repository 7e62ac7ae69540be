#include "game/meta/quests/QuestBoard.h"

#include <algorithm>

#include "framework/core/random/RandomHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/storage/LoadingUtility.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/data/timers/TimerUtils.h"
#include "game/model/save/StorePasswords.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

constexpr int MaxVideoQuests = 2; // at the same time: a player who watches none keeps these, and needs others

bool TakesVideos(const Ref<Quest>& quest)
{
    return quest->Definition->TakesVideos;
}

// True if everything that a quest may need when it begins is loaded.
bool IsEverythingLoaded()
{
    const FetchState remote = RemoteConfigFetcher::CurrentState();
    return LoadingUtility::NumProcessesRunning() == 0 &&
           (remote == FetchState::Successful || remote == FetchState::Failed) && AGame::Service<IAds>();
}

} // namespace

void QuestBoard::Describe(TypeBuilder<QuestBoard>& type)
{
    type.Base<QuestsManager>()
        .Field("quests", &QuestBoard::QuestDefinitions)
        .Field("firstTimeQuests", &QuestBoard::FirstTimeQuests)
        .Field("refillTimer", &QuestBoard::_refillTimer)
        .Field("maxActiveQuestCount", &QuestBoard::_maxActiveQuestCount);
}

bool QuestBoard::IsQuestsUnlocked() const
{
    return GameMode && GameMode->SaveData().IsFeatureUnlocked("Quests");
}

// ---- Start and end ------------------------------------------------------------------------------

void QuestBoard::OnStart()
{
    QuestsManager::OnStart();
    RemoteConfigFetcher::GetValue("quest_refill_times", {this, [this](const RemoteConfigValue& value) {
                                                             ReadCredibleHours("quest_refill_times", value,
                                                                               RefillHours);
                                                         }});
}

Routine QuestBoard::InitializationRoutine()
{
    if (!IsAllowedInCurrentGameMode())
        co_return;
    if (!_isLoaded)
    {
        Load();
        co_await Until(&IsEverythingLoaded);
        _isLoaded = true;
    }
    PayForRemovedQuests();
    Data().InitializeLinks();
    if (IsQuestsUnlocked())
        FinishInitialization();
    else
        Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &QuestBoard::TryUnlock);
}

void QuestBoard::Load()
{
    // Saves refer to quests by their assets. If an asset was deleted but is still listed, only that quest is
    // lost.
    auto dictionary = Make<AssetDictionary>();
    for (auto* definitions : {&QuestDefinitions, &FirstTimeQuests})
    {
        std::erase(*definitions, nullptr);
        for (const Ref<AQuestDefinition>& definition : *definitions)
            dictionary->AddEntry(*definition);
    }
    _saveData = Make<JsonDataStorageDirty<QuestboardSO>>("quests", StorePasswords::Current()->Quests, false,
                                                         "dat", dictionary);
    LoadingUtility::Load(_saveData);
}

// An update may remove a quest that the player has finished but not claimed. A prize that was never shown has
// no amount yet.
void QuestBoard::PayForRemovedQuests()
{
    for (const Ref<QuestStateSO>& state : std::vector(Data().Quests()))
    {
        if (!state || state->QuestType())
            continue;
        if (state->TimeCompleted() && state->Reward())
            Currency::Instance()->AddCurrency(*state->Reward(), true);
        Data().RemoveQuest(*state);
    }
}

void QuestBoard::TryUnlock(const EventNewUnitLevelDiscovered& event)
{
    if (!_isReady && event.GameMode == game::GameMode::Main() && IsQuestsUnlocked())
        FinishInitialization();
}

void QuestBoard::FinishInitialization()
{
    for (const Ref<QuestStateSO>& state : std::vector(Data().Quests()))
        LoadQuest(*state);

    // Called before all other listeners: if one of them failed and a claimed quest were still there, it would
    // pay again.
    Listen(MergerGame::Events<EventQuestClaimed>(HandlerPriority::High), &QuestBoard::OnQuestClaimed);
    Listen(MergerGame::Events<EventQuestCanceled>(HandlerPriority::High), &QuestBoard::OnQuestCanceled);
    Listen(_refillTimer->SignalOnTimerStateChange(), &QuestBoard::OnRefillTimerStateChanged);
    OnRefillTimerStateChanged(_refillTimer->State());
    _isReady = true;
    SignalOnQuestboardChanged.Dispatch();
}

void QuestBoard::ResetState()
{
    if (!_isLoaded)
        return;
    Data().TerminateLinks();
    for (const Ref<Quest>& quest : std::exchange(ActiveQuests, {}))
        quest->Terminate();
    _isReady = false;
}

// ---- Refills ------------------------------------------------------------------------------------

void QuestBoard::OnRefillTimerStateChanged(TimerState state)
{
    if (state == TimerState::Running)
        return;
    if (state == TimerState::Expired)
        RefillQuests();
    else // a new player has no such timer yet
        SetupFirstTimeQuests();
    _refillTimer->StartTimer(TimerUtils::SecondsToNextHour(RefillHours));
}

void QuestBoard::SetupFirstTimeQuests()
{
    if (FirstTimeQuests.empty() || !ActiveQuests.empty()) // only the timer was lost
    {
        RefillQuests();
        return;
    }
    for (const Ref<AQuestDefinition>& definition : FirstTimeQuests)
        StartQuest(*definition);
    for (const Ref<Quest>& quest : ActiveQuests)
        quest->State->SetIsNew(false);
}

// Cancels quests that can't be finished any more, and untouched ones for videos if there are too many.
void QuestBoard::CancelObsoleteQuests()
{
    for (const Ref<Quest>& quest : std::vector(ActiveQuests))
    {
        const bool isOverVideoLimit = TakesVideos(quest) && quest->CurrentCount() == 0 &&
                                      std::ranges::count_if(ActiveQuests, &TakesVideos) > MaxVideoQuests;
        if (!quest->IsClaimable() && (quest->Definition->HasLapsed() || isOverVideoLimit))
            quest->Cancel(QuestCancelSourceType::DefinitionNotValid);
    }
}

void QuestBoard::RefillQuests()
{
    CancelObsoleteQuests();

    std::vector<Ref<AQuestDefinition>> pool;
    for (const Ref<AQuestDefinition>& definition : QuestDefinitions)
    {
        const bool isActive = std::ranges::any_of(
            ActiveQuests, [&](const auto& quest) { return quest->Definition == definition; });
        if (!isActive && definition->IsValid() && definition->IsViable() && !definition->HasLapsed())
            pool.push_back(definition);
    }
    while (int(ActiveQuests.size()) < _maxActiveQuestCount && !pool.empty())
    {
        const auto chosen = pool.begin() + RandomHelper::RandomRange(0, int(pool.size()));
        if (!(*chosen)->TakesVideos || std::ranges::count_if(ActiveQuests, &TakesVideos) < MaxVideoQuests)
            StartQuest(**chosen);
        pool.erase(chosen);
    }
    SignalOnQuestboardChanged.Dispatch();
}

// ---- Quests -------------------------------------------------------------------------------------

void QuestBoard::StartQuest(AQuestDefinition& definition)
{
    auto quest = Make<Quest>(definition);
    if (!quest->Initialize(true))
        return;
    ActiveQuests.push_back(quest);
    Data().AddQuest(*quest->State);
}

void QuestBoard::LoadQuest(QuestStateSO& state)
{
    if (auto quest = Make<Quest>(state); quest->Initialize(false))
        ActiveQuests.push_back(quest);
}

void QuestBoard::RemoveQuest(Quest& quest)
{
    if (std::erase(ActiveQuests, Ref(&quest)) == 0)
        return;
    Data().RemoveQuest(*quest.State);
    SignalOnQuestboardChanged.Dispatch();
}

} // namespace game
