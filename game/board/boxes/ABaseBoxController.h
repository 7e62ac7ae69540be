#pragma once

#include "engine/motion/Animator.h"
#include "game/board/items/BaseSlotItemController.h"

namespace game
{

// A box of any kind in a slot. `ABaseBoxController<T>` shows records of type T.
class ABoxController : public BaseSlotItemController
{
public:
    static void Describe(TypeBuilder<ABoxController>& type);

    bool IsBox() const override { return true; }
    virtual int GetBoxQuality() const = 0; // chooses its look

    Sprite* GetDragSprite() const override
    {
        return _dragSprite ? _dragSprite.Get() : _boxImage->GetSprite();
    }
    glm::vec2 GetDragSpriteSize() const override { return _boxImage->Owner().Size(); }
    SceneObject& GetDragPivot() const override { return _boxImage->Owner(); }
    const Image* ColliderImage() const override { return _boxImage; }
    void OnDragStart() override { SetOpacity(_opacityDuringDrag); }
    void OnAnySlotDragEnd() override { SetOpacity(1); }

    // Hidden boxes pause their animation.
    void OnShow() override { SetAnimatorSpeed(1); }
    void OnHide() override { SetAnimatorSpeed(0); }

    // Called by the box's animations.
    void PlayArrivalSound();
    void PlayWindupSound();
    void PlayOpenSound();
    void Despawn();

protected:
    void OnInitialize(bool isOnLoad) override;
    void PlayOpening(bool immediately);
    float AnimatorSpeed() const { return _animatorSpeed; }
    // Timers that wait for the player pause while a window, a tutorial or an ad covers the board.
    static bool IsBoardInFront();

    Ref<Image> _boxImage, _coverImage; // the cover may be null

private:
    void SetAnimatorSpeed(float speed);

    Ref<Animator> _animator;
    Ref<Sprite> _dragSprite; // the closed box, whatever the slot shows
    float _opacityDuringDrag = 0.5f;
    float _animatorSpeed = 1;
};

template <class T>
using ABaseBoxController = ASlotItemController<T, ABoxController>;

} // namespace game
