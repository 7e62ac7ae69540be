#include "game/meta/quests/QuestsWindowController.h"

#include <algorithm>

#include "engine/motion/ObjectTweens.h"
#include "game/meta/quests/CollectionEntryDisplay.h"
#include "game/meta/quests/QuestEntryDisplay.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

void QuestsWindowController::Describe(TypeBuilder<QuestsWindowController>& type)
{
    using Self = QuestsWindowController;
    type.Base<FeatureWindowController>()
        .Field("scroller", &Self::_scroller)
        .Field("tabs", &Self::_tabController)
        .Field("quests", &Self::_questsTab)
        .Field("collection", &Self::_collectionTab);
}

void QuestsWindowController::OnCreate()
{
    FeatureWindowController::OnCreate();
    _scroller->SetSource(this);
    _tabController->SignalActiveTabChanged.Add({this, &QuestsWindowController::OnActiveTabChanged});
}

void QuestsWindowController::PrepareToOpenWindow(const Any& context)
{
    FeatureWindowController::PrepareToOpenWindow(context);
    _listeningWhileOpen.Add(GameMode::Current()->QuestsManager()->SignalOnQuestboardChanged, this,
                            &QuestsWindowController::OnQuestboardChanged);
    _tabController->Tabs = {_questsTab, _collectionTab};
    _tabController->Initialize();
}

void QuestsWindowController::OnWindowClosed(bool onPreload)
{
    _listeningWhileOpen.Clear();
    SaveCollectionPosition();
    _tabController->Terminate();
    FeatureWindowController::OnWindowClosed(onPreload);
}

// The shop keeps its place in the same number: both show the units in order. A look at the collection's top
// doesn't count as a place: a first visit to the shop still begins with the best unit.
void QuestsWindowController::SaveCollectionPosition()
{
    if (!std::exchange(_showsCollection, false))
        return;
    Economy& economy = GameMode::Current()->Economy();
    const float position = _scroller->NormalizedScrollPosition();
    if (position > 0 || economy.LastShopScrollerPos() >= 0)
        economy.SetLastShopScrollerPos(position);
}

void QuestsWindowController::OnActiveTabChanged(ATasksTab* tab)
{
    SaveCollectionPosition();
    _showsCollection = tab == _collectionTab.Get();
    _scroller->ReloadData(_showsCollection ? GameMode::Current()->Economy().LastShopScrollerPos() : 0.f);
}

// A quest that has left folds up, and those below it follow.
void QuestsWindowController::OnQuestboardChanged()
{
    if (_showsCollection)
        return;
    const std::vector<Ref<Quest>>& active = GameMode::Current()->QuestsManager()->ActiveQuests;
    Ref<QuestEntryDisplay> left;
    float placeAbove = 0;
    for (const Ref<ListCell>& cell : _scroller->VisibleCells())
    {
        const float place = cell->Owner().AnchoredPosition().y;
        if (left)
            TweenAnchoredPosition(cell->Owner(), Along::Y, placeAbove, QuestEntryDisplay::PopDuration)
                .Ease(Ease::InOutCubic);
        else if (const Ref<QuestEntryDisplay> row = cell->Get<QuestEntryDisplay>();
                 row && row->LinkedQuest() && std::ranges::find(active, row->LinkedQuest()) == active.end())
            left = row;
        placeAbove = place;
    }
    if (left)
        left->PopOutAnimation().OnComplete({this, &QuestsWindowController::ShowQuests});
    else
        ShowQuests();
}

void QuestsWindowController::ShowQuests()
{
    if (!_showsCollection)
        _scroller->ReloadData(_scroller->NormalizedScrollPosition());
}

// ---- For the list -------------------------------------------------------------------------------

int QuestsWindowController::GetNumberOfCells(RecyclingList&)
{
    return _tabController->ActiveTab() ? _tabController->ActiveTab()->EntryCount() : 0;
}

float QuestsWindowController::GetCellViewSize(RecyclingList&, int)
{
    return _tabController->ActiveTab()->EntryHeight();
}

ListCell* QuestsWindowController::GetCellView(RecyclingList& list, int dataIndex)
{
    ListCell* cell = list.GetCell(_tabController->ActiveTab()->GetTemplate(dataIndex));
    cell->Owner().SetName(std::to_string(dataIndex + 1)); // which one is it, in the tree?
    Tween::KillOf(&cell->Owner());
    if (auto* row = dynamic_cast<CollectionEntryDisplay*>(cell))
        row->SetEntries(dataIndex);
    else if (const Ref<Quest> quest = _questsTab->QuestAt(dataIndex))
        cell->Get<QuestEntryDisplay>()->DisplayQuest(*quest);
    return cell;
}

} // namespace game
