#pragma once

#include "engine/sound/Audio.h"
#include "game/Framework.h"

namespace game
{

// The sounds of one game mode, named after what happens.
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
    std::vector<Ref<AudioClip>> AttachCarPart; // one is chosen at random

    // Only in some themes
    Ref<AudioClip> PickaxeHit, TankShoot, Explosion, PrepareFoodLoop, TossFood, FoodConveyorBeltImpact,
        GrabFood, BallKick, BallHitGoal, BallHitBar;
    Ref<AudioClip> MechanicMumble1, MechanicMumble2, MechanicMumble3, MechanicFreakOut, MechanicChangePose;

    // Plays one of the current mode's sounds, or nothing if the mode doesn't have it.
    static void Play(Ref<AudioClip> SoundModel::*sound, float pitch = 1, float volume = 1);
    static void PlayAny(std::vector<Ref<AudioClip>> SoundModel::*sounds);
    static void PlaySpeech(int bubble); // of the mechanic; consecutive bubbles sound different
};

} // namespace game
