#pragma once

#include "engine/ui/Button.h"
#include "game/meta/quests/Quest.h"

namespace game
{

// One list of the quests window and the button that chooses it.
class ATasksTab : public Tracked
{
public:
    static void Describe(TypeBuilder<ATasksTab>& type);

    Signal<ATasksTab*> SignalActiveTabChanged;

    int EntryCount() const { return _entryCount; }
    float EntryHeight() const { return _entryHeight; }
    bool IsActivated() const { return _isActivated; }

    void Initialize();
    void Terminate();
    void Activate();
    void Deactivate();

    virtual SceneObject& GetTemplate(int dataIndex) = 0;

protected:
    virtual int GetEntryCount() const = 0;

private:
    Ref<Button> _tabButton;
    Ref<SceneObject> _activeState; // visible while the tab is active
    int _entryCount = 0;
    float _entryHeight = 0;
    bool _isActivated = false;
};

// The board: its quests, then its free places.
class QuestsTab : public ATasksTab
{
public:
    static void Describe(TypeBuilder<QuestsTab>& type);

    SceneObject& GetTemplate(int dataIndex) override;
    // Null for a free place.
    Ref<Quest> QuestAt(int dataIndex) const;

protected:
    int GetEntryCount() const override;

private:
    Ref<SceneObject> _questEntryTemplate, _emptyQuestEntryTemplate;
};

// All units of the current mode, several in a row.
class CollectionTab : public ATasksTab
{
public:
    static void Describe(TypeBuilder<CollectionTab>& type);

    SceneObject& GetTemplate(int) override { return *_collectionEntryRow; }

protected:
    int GetEntryCount() const override;

private:
    Ref<SceneObject> _collectionEntryRow;
};

// Keeps one tab active.
class TabController : public Component
{
public:
    std::vector<Ref<ATasksTab>> Tabs;
    Signal<ATasksTab*> SignalActiveTabChanged;

    const Ref<ATasksTab>& ActiveTab() const { return _activeTab; }
    void Initialize(); // activates the first tab
    void Terminate();

private:
    void SetActiveTab(ATasksTab* tab);

    Ref<ATasksTab> _activeTab;
};

} // namespace game
