#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/ABaseSlotController.h"

namespace game
{

// Two old units collide over the target slot and the new one appears. The animation calls ShowNewUnitSprite,
// ShowNewUnitInstance and Finish.
class SlotUnitMergeAnim : public Component, public ISpawnable
{
public:
    static void Describe(TypeBuilder<SlotUnitMergeAnim>& type);

    void OnCreate() override { _pictureSize = _unit1->Owner().Size(); }
    void Initialize(AUnitSkinDefinition& oldSkin, AUnitSkinDefinition& newSkin,
                    ABaseSlotController& parentSlot, SlotUnitController* newUnit);
    void ShowNewUnitSprite();
    void ShowNewUnitInstance();
    void Finish();
    void OnDespawned() override;

private:
    void OnPreDragStart(ABaseSlotController& slot, PointerRecord& pointer);
    void ReleaseNewUnit();
    void ShowPictures(bool visible);
    void ForgetNewUnit();
    void ShowXP();
    void Show(Image& picture, const AUnitSkinDefinition& skin);

    Ref<Image> _unit1, _unit2;
    glm::vec2 _pictureSize{0.f};
    Ref<ABaseSlotController> _parentSlot;
    Ref<SlotUnitController> _newUnit;
    Ref<AUnitSkinDefinition> _newUnitSkin;
};

} // namespace game
