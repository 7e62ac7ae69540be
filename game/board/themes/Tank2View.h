#pragma once

#include "engine/motion/Animator.h"
#include "game/shell/daynight/DayNightCycle.h"
#include "game/skins/units/TankSkins.h"
#include "game/skins/views/PrerenderedUnitViews.h"
#include "game/skins/views/RelativeSize.h"

namespace game
{

// A machine drawn as a single picture, sized relative to the others.
class Tank2View : public PrerenderedUnitFrontView
{
public:
    static void Describe(TypeBuilder<Tank2View>& type);

    static constexpr glm::vec3 PunchDirection{1, 0, 0};

    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
    void ApplySkin(const Tanks2UnitSkinDefinition& skin, bool allowsDayNightTint);
    void PlayShootAnim();

    bool DayNightColorReceiverEnabled() const;
    void SetDayNightColorReceiverEnabled(bool enabled);

    void OnSpawned() override;
    void OnDespawned() override;
    void OnDestroy() override;

private:
    RelativeSize _size;
    Ref<Animator> _shootAnimator; // may be null, like all below
    Ref<SceneObject> _muzzleFlashParent;
    Ref<DayNightColorReceiver> _dayNightColorReceiver;
};

} // namespace game
