#pragma once

#include "game/board/hands/AHandController.h"

namespace game
{

class ABaseSlotController;
class SmoothDamper;

// Lies over an object and passes drags on to it.
class IHasDragSubject
{
public:
    virtual ~IHasDragSubject() = default;
    virtual SceneObject* DragSubject() const = 0; // may be null
};

// A hand that shows what to do. If remote configuration says so, it carries a picture of the item it drags.
class HelpHandController : public AHandController
{
public:
    static void Describe(TypeBuilder<HelpHandController>& type);

    void OnCreate() override;

protected:
    void SetInitialState(glm::vec3 position) override;
    Tween PressTouchCircle(Ref<SceneObject> target) override;

private:
    void ShowItemOf(const SceneObject* target);
    void ShowItem();

    Ref<Sprite> _touchCircleSprite;
    glm::vec2 _touchCircleSize{0.f};
    float _dragSpriteSizeMultiplier = 1.15f;
    Ref<SmoothDamper> _stretchComponent; // lets the picture lag behind; may be null
    Ref<ABaseSlotController> _currentlyDraggedSlot;
};

// Makes the hand tap on one place while this is enabled.
class HelpHandPlayTapAnim : public Component
{
public:
    static void Describe(TypeBuilder<HelpHandPlayTapAnim>& type);
    void OnEnable() override;
    void OnDisable() override;

private:
    Ref<HelpHandController> _handController;
    Ref<SceneObject> _tapTarget;
};

} // namespace game
