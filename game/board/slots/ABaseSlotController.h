#pragma once

#include "engine/ui/Pointer.h"
#include "game/board/items/BaseSlotItemController.h"
#include "game/model/save/SlotsSO.h"

namespace game
{

class MultiTemplateSwitcher;

class ISlotController
{
public:
    virtual ~ISlotController() = default;
    virtual SceneObject& SlotObject() = 0;
};

// One cell of the merge board. It holds at most one item, a unit or a box, and keeps its save record up to
// date.
class ABaseSlotController : public AViewBehaviour, public ISlotController
{
public:
    static void Describe(TypeBuilder<ABaseSlotController>& type);

    // The content of some slot changed.
    static Signal<ABaseSlotController&>& SignalOnContentChanged();
    Signal<> SignalOnSlotContentChanged;

    SceneObject& SlotObject() override { return Owner(); }
    void Initialize(SlotDataSO& data);
    SlotDataSO& Data() const { return *_data; }

    BaseSlotItemController* Content() const { return _content; }
    bool IsOccupied() const { return _content || _keepsRecord; }
    // Null empties the slot. Listeners run before this returns.
    void SetContent(BaseSlotItemController* item);
    // Forgets the item and leaves the record: the whole board is put away.
    void ResetContent()
    {
        _content = nullptr;
        _keepsRecord = false;
    }
    // What is saved here can't be shown today: it keeps its place for a game that can.
    void KeepRecord() { _keepsRecord = true; }
    // The item as a T; null when it is something else.
    template <class T>
    T* ContentAs() const
    {
        return dynamic_cast<T*>(Content());
    }

    // Can the item dragged from `origin` merge into ours?
    bool IsCompatibleWith(const ABaseSlotController& origin) const;
    bool IsCurrentlyDraggable() const { return _content && _content->IsCurrentlyDraggable(); }
    bool IsCurrentlyClickable() const;
    virtual bool CanCurrentlyReceiveDragEvents() const;
    virtual bool AllowsSwapping() const { return true; }
    bool RaycastTarget() const { return _canvasGroup && _canvasGroup->BlocksRaycasts(); }

    void OnClicked(PointerRecord& pointer);
    // Where a finger would take hold of the content, in the world.
    glm::vec3 GetDragPivotWorldPos() const;

    Ref<SceneObject> ContentParent, BoxContentParent;
    Ref<SceneObject> EmptyMark; // painted on the floor while nothing stands there; may be none

    void OnShow() override;

protected:
    virtual void SetCompatibilityHighlightActive(bool active) = 0;
    virtual void SetHoverHighlightActive(bool active) = 0;
    static void Glow(CanvasGroup* highlight, bool active);
    void Hover(SceneObject* highlight, bool active);

    virtual void OnContentChanged() {} // before anybody else hears of it
    virtual void OnAnySlotDragStart(ABaseSlotController& dragged, PointerRecord& pointer);
    virtual void OnAnySlotDragContinue(ABaseSlotController& dragged, PointerRecord& pointer);
    virtual void OnAnySlotDragEnd(ABaseSlotController& dragged, PointerRecord& pointer);
    void SetRaycastTarget(bool target);

private:
    void OnAnySlotPreDragStart(ABaseSlotController& dragged, PointerRecord& pointer);

    Ref<SlotDataSO> _data;
    Ref<BaseSlotItemController> _content; // belongs to the item pool
    Ref<CanvasGroup> _canvasGroup;
    bool _keepsRecord = false;
    bool _isHovered = false;
};

// A slot with one look.
class SlotController : public ABaseSlotController
{
public:
    static void Describe(TypeBuilder<SlotController>& type);

protected:
    void SetCompatibilityHighlightActive(bool active) override;
    void SetHoverHighlightActive(bool active) override;

private:
    Ref<CanvasGroup> _compatibilityHighlight;
    Ref<SceneObject> _hoverHighlight;
};

// One of several looks of a slot.
class SlotView : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<SlotView>& type);

    Ref<CanvasGroup> CompatibilityHighlight;
    Ref<SceneObject> HoverHighlight;
};

// A slot that looks another way as the player gets on.
class MultiViewSlotController : public ABaseSlotController
{
public:
    static void Describe(TypeBuilder<MultiViewSlotController>& type);

    void OnCreate() override;

protected:
    void SetCompatibilityHighlightActive(bool active) override;
    void SetHoverHighlightActive(bool active) override;

private:
    void TakeCurrentView();

    Ref<MultiTemplateSwitcher> _viewSwitcher;
    Ref<SlotView> _currentSlotViewInstance;
};

} // namespace game
