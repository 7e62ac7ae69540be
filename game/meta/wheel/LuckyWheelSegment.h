#pragma once

#include "engine/ui/Image.h"
#include "framework/data/rewards/RewardDisplay.h"
#include "game/Framework.h"

namespace game
{

// One prize on the lucky wheel, with its share of the disc.
class LuckyWheelSegment : public Component
{
public:
    static void Describe(TypeBuilder<LuckyWheelSegment>& type);

    void Initialize(int index, int count, const Ref<RewardInstance>& reward, const Color& color);
    void DisplayReward(const Ref<RewardInstance>& reward) { _rewardDisplay->LinkData(reward); }
    void KeepPrizeUpright(); // wherever the wheel has turned it
    void PlayWinGlowAnim();

private:
    Ref<Image> _segmentImage;
    std::vector<Ref<Image>> _winGlowImages;
    Ref<SceneObject> _rewardRotationAnchor;
    Ref<RewardDisplay> _rewardDisplay;
};

} // namespace game
