#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/model/economy/Economy.h"
#include "game/track/SpeedMultiplier.h"

namespace game
{

// Marks the part of the gauge in which nitro runs. A higher nitro upgrade makes it larger.
class NitroDisplayController : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<NitroDisplayController>& type);

    void PrepareFor(SpeedMultiplier& speedEffect);
    void OnShow() override;
    void OnHide() override;

private:
    void OnUpgradePurchased(UpgradeType type, int level);
    void UpdateFill();

    Ref<Image> _nitroFillImage;
    float _rangeMin = 0, _rangeMax = 1; // of the fill
    Ref<SpeedMultiplier> _speedEffect;
    Ref<Economy> _economy; // while it is shown
};

// The gauge of banked turbo time.
class SpeedUpDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<SpeedUpDisplay>& type);

    void PrepareFor(SpeedMultiplier& speedEffect);
    void UpdateTimeDisplay(double secondsLeft);
    bool IsNitroActive() const { return _nitroActive; }

private:
    void ForgetEndedNitro();
    void SetAnimatorBool(const char* name, bool value);

    Ref<AText> _timeRemainingDisplay;
    Ref<AText> _nitroTimeRemainingDisplay; // may be null, like all below
    Ref<Image> _timeRemainingBar;
    Ref<Animator> _bottleAnimator;
    Ref<NitroDisplayController> _nitroDisplay;
    Ref<SceneObject> _arrow;
    float _rangeMin = 0, _rangeMax = 1;                 // of the bar's fill
    float _arrowRotationMin = 0, _arrowRotationMax = 1; // degrees

    Ref<SpeedMultiplier> _speedEffect;
    bool _speedActive = false;
    bool _nitroActive = false;
};

} // namespace game
