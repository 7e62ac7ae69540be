#include "game/skins/SoundModel.h"

#include "framework/core/random/RandomHelper.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void SoundModel::Describe(TypeBuilder<SoundModel>& type)
{
    using Self = SoundModel;
    type.Base<Asset>()
        .Field("ButtonClick", &Self::ButtonClick)
        .Field("InsufficientFunds", &Self::InsufficientFunds)
        .Field("ToastIn", &Self::ToastIn)
        .Field("HighlightSlot", &Self::HighlightSlot)
        .Field("SwapEffect", &Self::SwapEffect)
        .Field("MergeEffect", &Self::MergeEffect)
        .Field("MergeEffectInWindow", &Self::MergeEffectInWindow)
        .Field("AttachCarPart", &Self::AttachCarPart)
        .Field("SprayPaint", &Self::SprayPaint)
        .Field("SuccessCelebration", &Self::SuccessCelebration)
        .Field("WheelSpin", &Self::WheelSpin)
        .Field("LuckyWheelBump", &Self::LuckyWheelBump)
        .Field("KeyTurn", &Self::KeyTurn)
        .Field("BoxUnlock", &Self::BoxUnlock)
        .Field("LevelUpStar", &Self::LevelUpStar)
        .Field("XPStarFly", &Self::XPStarFly)
        .Field("NewSlotArrivalAnim", &Self::NewSlotArrivalAnim)
        .Field("StartConstruction", &Self::StartConstruction)
        .Field("PickaxeHit", &Self::PickaxeHit)
        .Field("TurboEffect", &Self::TurboEffect)
        .Field("MechanicMumble1", &Self::MechanicMumble1)
        .Field("MechanicMumble2", &Self::MechanicMumble2)
        .Field("MechanicMumble3", &Self::MechanicMumble3)
        .Field("MechanicFreakOut", &Self::MechanicFreakOut)
        .Field("MechanicChangePose", &Self::MechanicChangePose)
        .Field("BoxArrival", &Self::BoxArrival)
        .Field("OpenBoxWindup", &Self::OpenBoxWindup)
        .Field("OpenBox", &Self::OpenBox)
        .Field("CoinSplash", &Self::CoinSplash)
        .Field("CashRegister", &Self::CashRegister)
        .Field("PutCarOnTrack", &Self::PutCarOnTrack)
        .Field("QuestDone", &Self::QuestDone)
        .Field("FeatureUnlocked", &Self::FeatureUnlocked)
        .Field("FigureLaugh", &Self::FigureLaugh)
        .Field("TankShoot", &Self::TankShoot)
        .Field("Explosion", &Self::Explosion)
        .Field("PrepareFoodLoop", &Self::PrepareFoodLoop)
        .Field("TossFood", &Self::TossFood)
        .Field("FoodConveyorBeltImpact", &Self::FoodConveyorBeltImpact)
        .Field("GrabFood", &Self::GrabFood)
        .Field("BallKick", &Self::BallKick)
        .Field("BallHitGoal", &Self::BallHitGoal)
        .Field("BallHitBar", &Self::BallHitBar);
}

namespace
{

Ref<SoundModel> OfCurrentMode()
{
    if (const Ref<AGameModeSkin> theme = AGameModeSkin::Current())
        return theme->SoundModel;
    return Assets::Load<SoundModel>("sounds"); // the first questions to the player come before any theme
}

} // namespace

void SoundModel::Play(Ref<AudioClip> SoundModel::*sound, float pitch, float volume)
{
    if (Ref<SoundModel> model = OfCurrentMode())
        Audio::PlayOnce((*model).*sound, volume, pitch);
}

void SoundModel::PlayAny(std::vector<Ref<AudioClip>> SoundModel::*sounds)
{
    if (Ref<SoundModel> model = OfCurrentMode(); model && !((*model).*sounds).empty())
        Audio::PlayOnce(RandomHelper::RandomItem((*model).*sounds));
}

void SoundModel::PlaySpeech(int bubble)
{
    constexpr Ref<AudioClip> SoundModel::*Voices[] = {
        &SoundModel::MechanicMumble1, &SoundModel::MechanicMumble2, &SoundModel::MechanicMumble3};
    Play(Voices[size_t(bubble) % std::size(Voices)]);
}

} // namespace game
