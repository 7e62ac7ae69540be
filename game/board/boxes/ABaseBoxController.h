#pragma once

#include "engine/motion/Animator.h"
#include "game/board/items/BaseSlotItemController.h"

namespace game
{

// A box in a slot, of any kind. T is its record.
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

    // Hidden boxes stand still.
    void OnShow() override { SetAnimatorSpeed(1); }
    void OnHide() override { SetAnimatorSpeed(0); }

    // Steps of its animations.
    void PlayArrivalSound();
    void PlayWindupSound();
    void PlayOpenSound();
    void Despawn();

protected:
    void OnInitialize(bool isOnLoad) override;
    void PlayOpening(bool immediately);
    float AnimatorSpeed() const { return _animatorSpeed; }
    // What only waits for the player stands still while a window, a tutorial or an ad covers the board.
    static bool IsBoardInFront();

    Ref<Image> _boxImage, _coverImage; // a box without a cover has none

private:
    void SetAnimatorSpeed(float speed);

    Ref<Animator> _animator;
    Ref<Sprite> _dragSprite; // closed, whatever its place shows
    float _opacityDuringDrag = 0.5f;
    float _animatorSpeed = 1;
};

template <class T>
using ABaseBoxController = ASlotItemController<T, ABoxController>;

} // namespace game
