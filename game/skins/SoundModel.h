#pragma once

#include "engine/sound/Audio.h"
#include "game/Framework.h"

namespace game
{

// The sounds of one game mode, by what happens.
class SoundModel : public Asset
{
public:
    static void Describe(TypeBuilder<SoundModel>& type);

    Ref<AudioClip> ButtonClick, InsufficientFunds, ToastIn;

    // Board
    Ref<AudioClip> HighlightSlot, SwapEffect, MergeEffect, PutCarOnTrack, NewSlotArrivalAnim,
        StartConstruction, BoxArrival, OpenBoxWindup, OpenBox;

    // Progress and rewards
    Ref<AudioClip> MergeEffectInWindow, SprayPaint, SuccessCelebration, WheelSpin, LuckyWheelBump, KeyTurn,
        BoxUnlock, LevelUpStar, XPStarFly, CoinSplash, CashRegister, TurboEffect, QuestDone, FeatureUnlocked,
        FigureLaugh;
    std::vector<Ref<AudioClip>> AttachCarPart; // any of them

    // What only some themes have
    Ref<AudioClip> PickaxeHit, TankShoot, Explosion, PrepareFoodLoop, TossFood, FoodConveyorBeltImpact,
        GrabFood, BallKick, BallHitGoal, BallHitBar;
    Ref<AudioClip> MechanicMumble1, MechanicMumble2, MechanicMumble3, MechanicFreakOut, MechanicChangePose;

    // Plays one of the current mode's sounds; nothing where it has none.
    static void Play(Ref<AudioClip> SoundModel::*sound, float pitch = 1, float volume = 1);
    static void PlayAny(std::vector<Ref<AudioClip>> SoundModel::*sounds);
    static void PlaySpeech(int bubble); // of the mechanic; each bubble sounds unlike the one before
};

} // namespace game
