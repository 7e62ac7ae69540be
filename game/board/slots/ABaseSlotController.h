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

    // The content of any slot has changed.
    static Signal<ABaseSlotController&>& SignalOnContentChanged();
    Signal<> SignalOnSlotContentChanged;

    SceneObject& SlotObject() override { return Owner(); }
    void Initialize(SlotDataSO& data);
    SlotDataSO& Data() const { return *_data; }

    BaseSlotItemController* Content() const { return _content; }
    bool IsOccupied() const { return _content || _keepsRecord; }
    // Null empties the slot. Listeners run before this returns.
    void SetContent(BaseSlotItemController* item);
    // Forgets the item but leaves its record in the save, for example when the whole board is put away.
    void ResetContent()
    {
        _content = nullptr;
        _keepsRecord = false;
    }
    // For a saved item that can't be shown: it keeps its slot for a version of the game that can show it.
    void KeepRecord() { _keepsRecord = true; }
    // The item as a T; null when it is something else.
    template <class T>
    T* ContentAs() const
    {
        return dynamic_cast<T*>(Content());
    }

    // Whether the item dragged from `origin` can merge into this slot's item.
    bool IsCompatibleWith(const ABaseSlotController& origin) const;
    bool IsCurrentlyDraggable() const { return _content && _content->IsCurrentlyDraggable(); }
    bool IsCurrentlyClickable() const;
    virtual bool CanCurrentlyReceiveDragEvents() const;
    virtual bool AllowsSwapping() const { return true; }
    bool RaycastTarget() const { return _canvasGroup && _canvasGroup->BlocksRaycasts(); }

    void OnClicked(PointerRecord& pointer);
    // Where a finger would grab the content, in world space.
    glm::vec3 GetDragPivotWorldPos() const;

    Ref<SceneObject> ContentParent, BoxContentParent;
    Ref<SceneObject> EmptyMark; // floor mark, shown while the slot is empty; may be null

    void OnShow() override;

protected:
    virtual void SetCompatibilityHighlightActive(bool active) = 0;
    virtual void SetHoverHighlightActive(bool active) = 0;
    static void Glow(CanvasGroup* highlight, bool active);
    void Hover(SceneObject* highlight, bool active);

    virtual void OnContentChanged() {} // called before any listener
    virtual void OnAnySlotDragStart(ABaseSlotController& dragged, PointerRecord& pointer);
    virtual void OnAnySlotDragContinue(ABaseSlotController& dragged, PointerRecord& pointer);
    virtual void OnAnySlotDragEnd(ABaseSlotController& dragged, PointerRecord& pointer);
    void SetRaycastTarget(bool target);

private:
    void OnAnySlotPreDragStart(ABaseSlotController& dragged, PointerRecord& pointer);

    Ref<SlotDataSO> _data;
    Ref<BaseSlotItemController> _content; // owned by the item pool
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

// A slot whose look changes with the player's progress.
class MultiViewSlotController : public ABaseSlotController
{
public:
    static void Describe(TypeBuilder<MultiViewSlotController>& type);

    void OnCreate() override;

protected:
    void SetCompatibilityHighlightActive(bool active) override;
    void SetHoverHighlightActive(bool active) override;

private:
    void UpdateCurrentView();

    Ref<MultiTemplateSwitcher> _viewSwitcher;
    Ref<SlotView> _currentSlotViewInstance;
};

} // namespace game
