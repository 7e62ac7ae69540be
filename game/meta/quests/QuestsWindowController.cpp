#include "game/meta/quests/QuestsWindowController.h"

#include <algorithm>

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/CanvasGroup.h"
#include "game/meta/quests/CollectionEntryDisplay.h"
#include "game/meta/quests/QuestEntryDisplay.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{
namespace
{

bool IsQuestGone(const Ref<ListCell>& cell)
{
    const auto* row = cell->Get<QuestEntryDisplay>();
    const std::vector<Ref<Quest>>& active = GameMode::Current()->QuestsManager()->ActiveQuests;
    return row && std::ranges::find(active, row->LinkedQuest()) == active.end();
}

// A row's position and height when the list changes: the previous change may still be moving it.
struct Pose
{
    explicit Pose(const SceneObject& row) : Position(row.AnchoredPosition()), Height(row.LocalScale().y) {}

    glm::vec2 Position;
    float Height;
};

void AnimateFrom(const Pose& pose, SceneObject& row)
{
    const glm::vec2 target(row.AnchoredPosition());
    row.SetAnchoredPosition(pose.Position);
    TweenAnchoredPosition(row, target, QuestEntryDisplay::PopDuration).Ease(Ease::InOutCubic);
    if (pose.Height >= 1)
        return;
    row.SetLocalScale({1, pose.Height, 1});
    TweenScale(row, Along::Y, 1, QuestEntryDisplay::PopDuration).Ease(Ease::InOutCubic);
}

} // namespace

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

// The shop shares this scroll position, since both lists show the units in order. The top of the collection
// doesn't count as a first position: the first visit to the shop still begins with the best unit.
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
    for (const Ref<SceneObject>& row : std::exchange(_foldingRows, {}))
        Destroy(row);
    _scroller->ReloadData(_showsCollection ? GameMode::Current()->Economy().LastShopScrollerPos() : 0.f);
}

// The row of a removed quest folds up, those below it follow, and a free place unfolds at the end.
void QuestsWindowController::OnQuestboardChanged()
{
    if (_showsCollection)
        return;
    const std::vector<Ref<ListCell>>& rows = _scroller->VisibleCells();
    std::vector<Pose> poses;
    for (const Ref<ListCell>& row : rows)
        poses.emplace_back(row->Owner());
    if (const auto removed = std::ranges::find_if(rows, IsQuestGone); removed != rows.end())
    {
        Pose last = poses.back();
        last.Position.y -= (*removed)->Owner().Size().y + _scroller->Spacing();
        last.Height = 0;
        poses.erase(poses.begin() + (removed - rows.begin()));
        poses.push_back(last);
        FoldUp(**removed);
    }
    _scroller->ReloadData(_scroller->NormalizedScrollPosition());
    for (size_t i = 0; i < std::min(rows.size(), poses.size()); ++i)
        AnimateFrom(poses[i], rows[i]->Owner());
}

// The list makes another row in its place.
void QuestsWindowController::FoldUp(ListCell& cell)
{
    const Ref<SceneObject> row = &cell.Owner();
    _scroller->Release(cell);
    _foldingRows.push_back(row);
    row->SetName("Folding");                               // another row gets its number
    row->GetOrAdd<CanvasGroup>().SetBlocksRaycasts(false); // or it would offer its prize again
    cell.Get<QuestEntryDisplay>()->PopOutAnimation().OnComplete({this, [row] { Destroy(row); }});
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
    if (!_tabController->ActiveTab())
        return nullptr; // the list was still rolling when its window closed
    ListCell* cell = list.GetCell(_tabController->ActiveTab()->GetTemplate(dataIndex));
    cell->Owner().SetName(std::to_string(dataIndex + 1)); // to tell the rows apart in the scene tree
    Tween::KillOf(&cell->Owner());
    cell->Owner().SetLocalScale(1);
    if (auto* row = dynamic_cast<CollectionEntryDisplay*>(cell))
        row->SetEntries(dataIndex);
    else if (const Ref<Quest> quest = _questsTab->QuestAt(dataIndex))
        cell->Get<QuestEntryDisplay>()->DisplayQuest(*quest);
    return cell;
}

} // namespace game
