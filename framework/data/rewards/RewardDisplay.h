#pragma once

#include "framework/data/rewards/Reward.h"
#include "framework/view/displays/AModularDisplay.h"
#include "framework/view/state/StatePreset.h"

namespace engine
{
class AText;
class Image;
class ParticleSystem;
} // namespace engine

namespace velk
{

// Shows one reward: link it with `LinkData`. The elements below it follow its changes too.
class RewardDisplay : public AModularDisplay<Ref<ARewardSimple>>
{
public:
    void OnDataLinked(const Ref<ARewardSimple>& reward) override;
    void OnDataWillUnlink(const Ref<ARewardSimple>& reward) override;

private:
    void OnRewardChanged() { SignalLinkedDataChanged.Dispatch(LinkedData()); }
};

class RewardAmountDisplay : public AModularDisplayElement<Ref<ARewardSimple>>
{
public:
    static void Describe(TypeBuilder<RewardAmountDisplay>& type);
    void OnLinkedDataChanged(const Ref<ARewardSimple>& reward) override;

private:
    Ref<AText> _amountText;
};

// Glow, shines and particles in the colours of the reward's type.
class RewardGlowDisplay : public AModularDisplayElement<Ref<ARewardSimple>>
{
public:
    static void Describe(TypeBuilder<RewardGlowDisplay>& type);
    void OnLinkedDataChanged(const Ref<ARewardSimple>& reward) override;

    bool IsDisabledLocally() const { return _disableLocally; }
    void SetIsDisabledLocally(bool disabled);

private:
    void ApplySkin(const ARewardSkin* skin);

    Ref<Image> _glow;
    std::vector<Ref<Image>> _glowShines;
    Ref<ParticleSystem> _particles;
    bool _disableLocally = false;
};

class RewardGlowDisplayDisableLocallyPreset : public AStateValuePreset<RewardGlowDisplay, bool>
{
public:
    using AStateValuePreset::AStateValuePreset;
    void Write(RewardGlowDisplay& target) const override { target.SetIsDisabledLocally(PresetState()); }
};

// The root of a reward type's icon template.
class RewardIconTemplate : public Component
{
public:
    static void Describe(TypeBuilder<RewardIconTemplate>& type);
    void SetSprite(Sprite* sprite);

private:
    Ref<Image> _iconImage;
};

} // namespace velk
