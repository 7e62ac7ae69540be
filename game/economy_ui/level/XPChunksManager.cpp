#include "game/economy_ui/level/XPChunksManager.h"

#include <cmath>

#include "engine/base/Random.h"
#include "engine/motion/ObjectTweens.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Canvas.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float FadeInDuration = 0.5f; // seconds
constexpr float ReuseDelay = 2.5f;
constexpr float BarPunchDuration = 0.2f;
constexpr float PunchRotationAngle = 3; // degrees
constexpr float PunchStrength = 2;
constexpr int PunchRotationVibrato = 10;
constexpr int PunchPositionVibrato = 1;

} // namespace

void XPChunkController::Describe(TypeBuilder<XPChunkController>& type)
{
    type.Base<Component>()
        .Field("image", &XPChunkController::ChunkImage, Field::Main)
        .Field("trail", &XPChunkController::ParticleEmitter);
}

void XPChunksManager::Describe(TypeBuilder<XPChunksManager>& type)
{
    using Self = XPChunksManager;
    type.Base<AGameModeBehaviour>()
        .Field("display", &Self::_playerProgressDisplay)
        .Field("target", &Self::_tweenTargetPos)
        .Field("punched", &Self::_punchedBar)
        .Field("chunk", &Self::_xpChunkTemplate)
        .Field("pool", &Self::_pool)
        .Field("chunkCount", &Self::_desiredChunkCount)
        .Field("interval", &Self::_timeIntervalBetweenChunks)
        .Field("flight", &Self::_tweenDuration)
        .Field("maxHeight", &Self::_maxParabolaAmplitude)
        .Field("punchAngle", &Self::_punchPositionAngle);
}

void XPChunksManager::Initialize()
{
    Listen(GameMode->Economy().SignalOnPlayerXPChanged, &XPChunksManager::OnPlayerXPChanged);
}

void XPChunksManager::ResetState()
{
    StopAllRoutines();
}

void XPChunksManager::OnPlayerXPChanged(int, int difference, std::optional<glm::vec3> position)
{
    if (position)
        Start(SpawnChunks(difference, *position));
    else
        _playerProgressDisplay->AddXP(difference);
}

// The last chunk takes the rest if it isn't enough for two.
Routine XPChunksManager::SpawnChunks(int xp, glm::vec3 position)
{
    const int smallest = int(std::ceil(float(xp) / float(_desiredChunkCount)));
    while (xp > 0)
    {
        co_await Seconds(_timeIntervalBetweenChunks);
        const int size = xp < 2 * smallest ? xp : smallest;
        SpawnChunk(size, position);
        if (MergerGame::WindowMgr()->OpenedWindows().empty()) // otherwise they fly unseen
            SoundModel::Play(&SoundModel::XPStarFly);
        xp -= size;
    }
}

void XPChunksManager::SpawnChunk(int xp, glm::vec3 position)
{
    XPChunkController& chunk = _pool->Spawn(_xpChunkTemplate, &GameMode->OverlayCanvas()->Owner());
    chunk.Owner().SetPosition(position);
    chunk.ChunkImage->SetAlpha(0);
    TweenFade(*chunk.ChunkImage, 1, FadeInDuration);
    if (chunk.ParticleEmitter)
        chunk.ParticleEmitter->Play();
    const float amplitude = random::Range(-_maxParabolaAmplitude, _maxParabolaAmplitude);
    MoveParabola(chunk.Owner(), *_tweenTargetPos, {0, 0, 0}, {0, 0, 1},
                 amplitude * GameMode->OverlayCanvas()->Owner().LossyScale().x, _tweenDuration)
        .Ease(Ease::InCubic)
        .OnComplete({this, [this, &chunk, xp, economy = Ref(&GameMode->Economy())] {
                         OnChunkArrived(chunk, xp, economy);
                     }});
}

void XPChunksManager::OnChunkArrived(XPChunkController& chunk, int xp, const Ref<Economy>& sourceEconomy)
{
    Tween::KillOf(chunk.ChunkImage.Get());
    chunk.ChunkImage->SetAlpha(0);
    if (chunk.ParticleEmitter)
        chunk.ParticleEmitter->Stop();
    if (GameMode && &GameMode->Economy() == sourceEconomy.Get()) // otherwise the mode has changed meanwhile
    {
        _playerProgressDisplay->AddXP(xp);
        PunchBar();
    }
    const Action<> despawn{this, [this, &chunk] { _pool->Despawn(chunk.Owner()); }};
    Tween::Sequence().Interval(ReuseDelay).Target(&chunk).OnComplete(despawn);
}

void XPChunksManager::PunchBar()
{
    SceneObject& bar = _punchedBar ? *_punchedBar : _playerProgressDisplay->Owner();
    TweenPunchRotationBy(bar, {0, 0, PunchRotationAngle}, BarPunchDuration, PunchRotationVibrato);
    const float angle = glm::radians(-_punchPositionAngle.RandomValueWithinRange());
    const glm::vec3 direction(-std::sin(angle), std::cos(angle), 0);
    BlendablePunchLocalPosition(bar, PunchStrength * direction, BarPunchDuration, PunchPositionVibrato);
}

} // namespace game
