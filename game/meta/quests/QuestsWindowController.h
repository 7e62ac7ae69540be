#pragma once

#include "engine/ui/RecyclingList.h"
#include "game/meta/quests/QuestTabs.h"
#include "game/shell/windows/FeatureWindowController.h"

namespace game
{

// The quest board, and on its second tab the collection of units. Both fill the same list.
class QuestsWindowController : public FeatureWindowController, public IListSource
{
public:
    static void Describe(TypeBuilder<QuestsWindowController>& type);

    void OnCreate() override;
    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosed(bool onPreload) override;

    int GetNumberOfCells(RecyclingList& list) override;
    float GetCellViewSize(RecyclingList& list, int dataIndex) override;
    ListCell* GetCellView(RecyclingList& list, int dataIndex) override;

private:
    void OnActiveTabChanged(ATasksTab* tab);
    void OnQuestboardChanged();
    void FoldUp(ListCell& cell);
    void SaveCollectionPosition();

    Ref<RecyclingList> _scroller;
    Ref<TabController> _tabController;
    Ref<QuestsTab> _questsTab = Make<QuestsTab>();
    Ref<CollectionTab> _collectionTab = Make<CollectionTab>();
    bool _showsCollection = false;
    std::vector<Ref<SceneObject>> _foldingRows; // of quests that have been removed
    Listening _listeningWhileOpen;              // also while another window covers it
};

} // namespace game
