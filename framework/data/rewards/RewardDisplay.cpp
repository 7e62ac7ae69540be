#include "framework/data/rewards/RewardDisplay.h"

#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/core/scene/ImageExtensionMethods.h"

namespace velk
{

void RewardDisplay::OnDataLinked(const Ref<ARewardSimple>& reward)
{
    if (reward)
        reward->SignalRewardChanged.Add({this, &RewardDisplay::OnRewardChanged});
}

void RewardDisplay::OnDataWillUnlink(const Ref<ARewardSimple>& reward)
{
    reward->SignalRewardChanged.Remove({this, &RewardDisplay::OnRewardChanged});
}

// ---- Amount --------------------------------------------------------------------------------------

void RewardAmountDisplay::Describe(TypeBuilder<RewardAmountDisplay>& type)
{
    type.Base<AModularDisplayElement>().Field("AmountText", &RewardAmountDisplay::_amountText);
}

void RewardAmountDisplay::OnLinkedDataChanged(const Ref<ARewardSimple>& reward)
{
    const bool hasType = reward && reward->RewardType;
    _amountText->SetText(hasType ? reward->GetFormattedAmount() : "");
    if (hasType && reward->RewardType->Skin)
        _amountText->SetColor(reward->RewardType->Skin->GetTextColor());
}

// ---- Glow ----------------------------------------------------------------------------------------

void RewardGlowDisplay::Describe(TypeBuilder<RewardGlowDisplay>& type)
{
    type.Base<AModularDisplayElement>()
        .Field("Glow", &RewardGlowDisplay::_glow)
        .Field("GlowShines", &RewardGlowDisplay::_glowShines)
        .Field("Particles", &RewardGlowDisplay::_particles)
        .Field("DisableLocally", &RewardGlowDisplay::_disableLocally);
}

void RewardGlowDisplay::OnLinkedDataChanged(const Ref<ARewardSimple>& reward)
{
    ApplySkin(reward && reward->RewardType ? reward->RewardType->Skin.Get() : nullptr);
}

void RewardGlowDisplay::SetIsDisabledLocally(bool disabled)
{
    _disableLocally = disabled;
    if (auto* display = ParentModularDisplay(); display && display->LinkedData())
        OnLinkedDataChanged(display->LinkedData());
}

void RewardGlowDisplay::ApplySkin(const ARewardSkin* skin)
{
    const bool isOff = !skin || _disableLocally;
    const Color transparent(0, 0, 0, 0);
    if (_glow)
        _glow->SetColor(isOff ? transparent : skin->GetGlowColor());
    for (const Ref<Image>& shine : _glowShines)
        if (shine)
            shine->SetColor(isOff ? transparent : skin->GetGlowShinesColor());
    if (_particles)
        _particles->SetStartColor(isOff ? transparent : skin->GetParticlesColor());
}

// ---- Icon ----------------------------------------------------------------------------------------

void RewardIconTemplate::Describe(TypeBuilder<RewardIconTemplate>& type)
{
    type.Base<Component>().Field("IconImage", &RewardIconTemplate::_iconImage);
}

void RewardIconTemplate::SetSprite(Sprite* sprite)
{
    velk::SetSprite(*_iconImage, sprite);
}

} // namespace velk
