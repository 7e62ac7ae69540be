#include "game/track/effects/CoinEmitter.h"

#include <cmath>

#include "framework/core/random/RandomHelper.h"
#include "framework/core/scene/ParticleSystemExtensions.h"
#include "framework/view/screen/ScreenManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/displays/CurrencyAddDisplay.h"
#include "game/shell/screen/ScreenIDs.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float AmountHeight = 36; // canvas units
constexpr size_t MaxAmounts = 6;   // more would hide the road
constexpr float MinPitch = 0.9f, MaxPitch = 1.5f;

} // namespace

void CoinEmitter::Describe(TypeBuilder<CoinEmitter>& type)
{
    type.Base<AViewBehaviour>()
        .Field("coins", &CoinEmitter::ParticleSystem)
        .Field("coinCount", &CoinEmitter::ParticleEmitCount)
        .Field("soundCount", &CoinEmitter::SoundEmitCount)
        .Field("duration", &CoinEmitter::ParticleEmitDuration)
        .Field("amountParent", &CoinEmitter::CurrencyAddDisplayParent);
}

void CoinEmitter::OnCreate()
{
    AViewBehaviour::OnCreate();
    if (!CurrencyAddDisplayParent)
        CurrencyAddDisplayParent = &Owner();
}

void CoinEmitter::DisplayEarnings(const CurrencyAmount& amount)
{
    if (!IsActiveAndEnabled())
        return;
    if (ParticleSystem)
        Start(EmitParticlesOverTime(ParticleSystem, ParticleEmitCount, ParticleEmitDuration));
    Start(PlayCoinSounds(SoundEmitCount, ParticleEmitDuration));
    if (IsVisible() && MakeRoomForAmount(amount.Value))
        CurrencyAddDisplay::Spawn(amount, *CurrencyAddDisplayParent, {});
}

// Moves up the amounts of earlier payouts that are still rising, so that each can be read. If there are too
// many, the smallest disappears, and those above it stay. Returns false if the new one is no larger: it would
// be gone again after a few frames.
bool CoinEmitter::MakeRoomForAmount(double amount)
{
    auto rising = CurrencyAddDisplayParent->GetAllInChildren<CurrencyAddDisplay>();
    if (rising.size() >= MaxAmounts)
    {
        const auto smallest = std::ranges::min_element(rising, {}, &CurrencyAddDisplay::Amount);
        if (amount <= (*smallest)->Amount())
            return false;
        (*smallest)->Despawn();
        rising.erase(rising.begin(), smallest + 1);
    }
    for (const CurrencyAddDisplay* earlier : rising)
        earlier->Owner().SetLocalPosition(earlier->Owner().LocalPosition() + glm::vec3(0, AmountHeight, 0));
    return true;
}

Routine PlayCoinSounds(int count, float duration)
{
    int emitted = 0;
    for (float progress = 0; progress < 1; progress += Time::DeltaTime() / duration)
    {
        const auto due = int(std::nearbyint(progress * float(count)));
        for (; emitted < due; ++emitted)
            if (MergerGame::ScreenMgr()->CurrentScreenID() == ScreenIDs::MAIN_SCREEN)
                SoundModel::Play(&SoundModel::CoinSplash,
                                 RandomHelper::GlobalRng().NextFloat(MinPitch, MaxPitch));
        co_await NextFrame();
    }
}

} // namespace game
