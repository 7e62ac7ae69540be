#pragma once

#include "engine/motion/Curve.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Button.h"
#include "framework/data/rewards/RewardPool.h"
#include "framework/view/lists/DynamicSceneObjectList.h"
#include "framework/view/window/IWorksWhileClosed.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/popups/RewardsHold.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/meta/wheel/LuckyWheelSegment.h"
#include "game/shell/windows/FeatureWindowController.h"
#include "game/skins/elements/GameModeElements.h"

namespace game
{

// Spins the wheel for a video, as long as there are free spins left, or for diamonds. A prize belongs to the
// player from the moment the wheel begins to turn.
class LuckyWheelWindowController : public FeatureWindowController, public IWorksWhileClosed
{
public:
    static void Describe(TypeBuilder<LuckyWheelWindowController>& type);

    void OnCreate() override;
    void OnShow() override;
    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosed(bool onPreload) override;
    void HandleBackKeyPress() override;

    int NumberOfSegments() const { return int(_rewardPool->Rewards.size()); }
    int ChooseReward() const; // returns the segment; the player's first spin wins the jackpot

private:
    bool IsSpinning() const { return _hold.has_value(); }
    float SegmentAngle() const { return 360.f / float(NumberOfSegments()); }

    void OnVideoWatched();
    void TrySpinTheWheelAd();
    void TrySpinTheWheelPaid();
    void Spin(bool adWatched, double gemsSpent);
    void AimAt(int segment);
    int GetRandomBonusOffset() const; // degrees
    Routine TurnWheel(int segment);
    void TurnTo(float angle);
    void PushPointer(float previousAngle, float angle);
    void EndSpin();

    void InitiateWheel();
    Color GetSegmentColor(int index) const;
    void UpdateButtons();
    Routine UpdateTimeToFreeTicket();

    Ref<WeightedRewardPool> _rewardPool; // in the order of the segments
    std::vector<Ref<GameModeColorID>> _segmentColorIds;
    std::vector<Color> _fallbackSegmentColors{{1, 0, 0}, {0, 0, 1}};

    Ref<game::VideoButton> _freeSpinButton;
    Ref<PurchaseWithDiamondsButton> _buySpin;
    Ref<SceneObject> _closeButton;
    Ref<AText> _freeSpinText, _timeUntilNextFreeTicket;
    Ref<SceneObject> _nextFreeSpinDisplay, _spinHint; // one of the two is shown

    Ref<SceneObject> _segmentTemplate, _segmentParent;
    Ref<SceneObject> _stickTemplate, _sticksParent; // the pegs between segments; may be null
    std::vector<Ref<SceneObject>> _wheelSpinners;   // turn together
    Ref<SceneObject> _wheelHead;                    // the pointer
    Ref<ParticleSystem> _confettiParticles;

    float _wheelSpinningDuration = 5;    // seconds
    std::vector<Curve> _rotationsCurves; // share of the way over share of the time
    Curve _bumpCurve;                    // the pointer's angle from the middle of a prize to that of the next
    float _maxFallDownAngleDeltaPerSecond = 90; // of the pointer, back to rest

    std::vector<Ref<RewardInstance>> _rewards; // what the segments show
    DynamicSceneObjectList<LuckyWheelSegment> _segments;
    DynamicSceneObjectList<Image> _sticks;
    float _totalAngleOffset = 0; // where the last spin began
    float _angleOffset = 0;      // how far it went, without the full turns
    float _pointerAngle = 0;
    RoutineHandle _turnRoutine, _countdown;
    std::optional<RewardsHold> _hold; // while the wheel turns
};

} // namespace game
