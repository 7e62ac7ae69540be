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
    virtual SceneObject* DragSubject() const = 0; // may be none
};

// Points the way. Where remote configuration says so it carries a picture of the item that it drags.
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
    Ref<SmoothDamper> _stretchComponent; // lets the picture lag behind; may be none
    Ref<ABaseSlotController> _currentlyDraggedSlot;
};

// Taps on one place for as long as it is enabled.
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
