#include "game/meta/wheel/LuckyWheelSegment.h"

#include "engine/base/Euler.h"
#include "engine/motion/UiTweens.h"

namespace game
{

void LuckyWheelSegment::Describe(TypeBuilder<LuckyWheelSegment>& type)
{
    type.Base<Component>()
        .Field("image", &LuckyWheelSegment::_segmentImage)
        .Field("winGlow", &LuckyWheelSegment::_winGlowImages)
        .Field("rewardAnchor", &LuckyWheelSegment::_rewardRotationAnchor)
        .Field("reward", &LuckyWheelSegment::_rewardDisplay);
}

void LuckyWheelSegment::Initialize(int index, int count, const Ref<RewardInstance>& reward,
                                   const Color& color)
{
    const float share = 1.f / float(count);
    Owner().SetLocalRotation(FromEuler({0, 0, 360 * share * float(index)}));
    _segmentImage->SetColor(color);
    _segmentImage->SetFillAmount(share);
    for (const Ref<Image>& glow : _winGlowImages)
        glow->SetFillAmount(share);
    // The disc is filled clockwise from the bottom.
    _rewardRotationAnchor->SetLocalRotation(FromEuler({0, 0, 180 - 180 * share}));
    DisplayReward(reward);
}

void LuckyWheelSegment::KeepPrizeUpright()
{
    _rewardDisplay->Owner().SetRotation(glm::identity<glm::quat>());
}

void LuckyWheelSegment::PlayWinGlowAnim()
{
    constexpr float Seconds = 1, Flashes = 6;
    for (const Ref<Image>& glow : _winGlowImages)
        TweenFade(*glow, 1, Seconds).Ease(Ease::InOutFlash, Flashes);
}

} // namespace game
