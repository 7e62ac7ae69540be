#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/model/save/SlotItemSO.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/SlotItemTemplates.h"

namespace game
{

// The content of a slot: a unit or a box. A pooled object that shows its save record and knows what may be
// done with it.
class BaseSlotItemController : public ParentViewBehaviour, public ISlotItemTemplate, public ISpawnable
{
public:
    static void Describe(TypeBuilder<BaseSlotItemController>& type);

    // Asks the board's content manager to remove the item from its slot.
    static Signal<BaseSlotItemController&>& SignalRequestRemove();
    Signal<> SignalOnSpawned, SignalOnDespawned;

    void Initialize(Ref<ASlotItemSO> record, GameMode& mode, bool isOnLoad);
    ASlotItemSO* AData() const { return _record; }
    bool IsSpawned() const { return _isSpawned; }
    virtual bool IsBox() const { return false; }

    // ---- For the drag cursor ------------------------------------------------------------------------
    virtual Sprite* GetDragSprite() const { return nullptr; }
    virtual glm::vec2 GetDragSpriteSize() const = 0;
    virtual float GetScale() const { return 1; } // of the sprite, relative to other items
    virtual SceneObject& GetDragPivot() const { return Owner(); }
    virtual glm::vec2 GetDragPivotRelative() const { return glm::vec2(0.5f); } // within the sprite

    // The item can be touched within this image's outline; nowhere if it is null.
    virtual const Image* ColliderImage() const = 0;

    // ---- Possible actions ---------------------------------------------------------------------------
    // Whether it can merge into the other item when dragged there.
    virtual bool IsCompatibleWith(const BaseSlotItemController*) const { return false; }
    virtual bool IsCurrentlyDraggable() const = 0;
    virtual bool IsCurrentlyClickable() const = 0;
    virtual bool CanCurrentlyReceiveDragEvents() const = 0;
    virtual bool ProcessClick() { return false; } // true: the click was used

    virtual void OnPreDragStart() {}
    virtual void OnDragStart() {}
    virtual void OnAnySlotDragEnd() {}
    virtual void WillRemoveFromSlot() {}

    // ---- Motion and look ------------------------------------------------------------------------------
    virtual void TweenFrom(glm::vec3 worldPosition, float seconds);
    virtual void TweenScaleSwapAnim(float seconds);
    virtual int CompleteAllTweens();
    virtual void SetOpacity(float opacity);

    void OnSpawned() override;
    void OnDespawned() override;

protected:
    virtual void OnInitialize(bool isOnLoad) = 0;
    // Listens to a signal until the item leaves the board, even while it is hidden.
    template <class Signal, class Self, class R, class... Params>
    void ListenWhileSpawned(Signal&& signal, R (Self::*method)(Params...))
    {
        _listeningWhileSpawned.Add(signal, static_cast<Self*>(this), method);
    }
    void FlyFrom(SceneObject& object, glm::vec3 worldPosition, float seconds);
    static constexpr float SwapScale = 1.5f;
    void PulseScale(SceneObject& object, float seconds, float scale = SwapScale);

    Ref<GameMode> Mode;
    Ref<CanvasGroup> _canvasGroup;

private:
    Ref<ASlotItemSO> _record;
    Tween _moveTween, _pulseTween; // the latest ones
    bool _isSpawned = false;
    Listening _listeningWhileSpawned;
};

// An item that shows records of type T. `Kind` is the base that items of one kind share.
template <class T, class Kind = BaseSlotItemController>
class ASlotItemController : public Kind
{
public:
    static void Describe(TypeBuilder<ASlotItemController>& type)
    {
        type.template Base<Kind>().template Implements<ISlotItemTemplate>();
    }
    const Type& GetDataType() const override { return Type::Of<T>(); }
    T* LinkedData() const { return dynamic_cast<T*>(this->AData()); }
};

// Implemented by units and unit boxes.
class IHasUnitLevel
{
public:
    virtual ~IHasUnitLevel() = default;
    virtual int GetUnitLevel() const = 0;
};

} // namespace game
