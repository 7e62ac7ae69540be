#include "game/meta/quests/QuestTabs.h"

#include "game/meta/quests/CollectionEntryDisplay.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

// ---- All tabs -----------------------------------------------------------------------------------

void ATasksTab::Describe(TypeBuilder<ATasksTab>& type)
{
    type.Field("button", &ATasksTab::_tabButton).Field("activeState", &ATasksTab::_activeState);
}

void ATasksTab::Initialize()
{
    _tabButton->OnClick.Add({this, &ATasksTab::Activate});
}

void ATasksTab::Terminate()
{
    _tabButton->OnClick.Remove({this, &ATasksTab::Activate});
    Deactivate();
}

void ATasksTab::Activate()
{
    if (_isActivated)
        return;
    _isActivated = true;
    _entryCount = GetEntryCount();
    _entryHeight = GetTemplate(0).Size().y;
    _activeState->SetActive(true);
    SignalActiveTabChanged.Dispatch(this);
}

void ATasksTab::Deactivate()
{
    if (std::exchange(_isActivated, false))
        _activeState->SetActive(false);
}

// ---- Quests -------------------------------------------------------------------------------------

void QuestsTab::Describe(TypeBuilder<QuestsTab>& type)
{
    type.Base<ATasksTab>()
        .Field("entry", &QuestsTab::_questEntryTemplate)
        .Field("emptyEntry", &QuestsTab::_emptyQuestEntryTemplate);
}

int QuestsTab::GetEntryCount() const
{
    return GameMode::Current()->QuestsManager()->MaxActiveQuestCount();
}

Ref<Quest> QuestsTab::QuestAt(int dataIndex) const
{
    const Ref<QuestsManager> quests = GameMode::Current()->QuestsManager();
    const bool isThere = quests && quests->IsReady() && dataIndex < int(quests->ActiveQuests.size());
    return isThere ? quests->ActiveQuests[size_t(dataIndex)] : Ref<Quest>();
}

SceneObject& QuestsTab::GetTemplate(int dataIndex)
{
    return QuestAt(dataIndex) ? *_questEntryTemplate : *_emptyQuestEntryTemplate;
}

// ---- Collection ---------------------------------------------------------------------------------

void CollectionTab::Describe(TypeBuilder<CollectionTab>& type)
{
    type.Base<ATasksTab>().Field("row", &CollectionTab::_collectionEntryRow);
}

int CollectionTab::GetEntryCount() const
{
    const int width = _collectionEntryRow->Get<CollectionEntryDisplay>()->EntryCount();
    return (GameMode::Current()->Definition()->GetMaxUnitLevel() + width - 1) / width;
}

// ---- The active tab -----------------------------------------------------------------------------

void TabController::Initialize()
{
    for (const Ref<ATasksTab>& tab : Tabs)
    {
        tab->Initialize();
        tab->SignalActiveTabChanged.Add({this, &TabController::SetActiveTab});
    }
    Tabs.front()->Activate();
}

void TabController::Terminate()
{
    for (const Ref<ATasksTab>& tab : std::exchange(Tabs, {}))
    {
        tab->SignalActiveTabChanged.Remove({this, &TabController::SetActiveTab});
        tab->Terminate();
    }
    _activeTab = nullptr;
}

void TabController::SetActiveTab(ATasksTab* tab)
{
    _activeTab = tab;
    SignalActiveTabChanged.Dispatch(tab);
    for (const Ref<ATasksTab>& other : Tabs)
        if (other.Get() != tab)
            other->Deactivate();
}

} // namespace game
