#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "framework/data/variables/FloatRange.h"
#include "game/economy_ui/level/PlayerProgressDisplay.h"

namespace game
{

// A bit of experience that flies to the player's bar.
class XPChunkController : public Component
{
public:
    static void Describe(TypeBuilder<XPChunkController>& type);
    Ref<Image> ChunkImage;
    Ref<ParticleSystem> ParticleEmitter; // its trail; may be null
};

// Lets experience fly to the player's bar from the place where it was gained.
class XPChunksManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<XPChunksManager>& type);

protected:
    void Initialize() override;
    void ResetState() override;

private:
    void OnPlayerXPChanged(int newXP, int difference, std::optional<glm::vec3> position);
    Routine SpawnChunks(int xp, glm::vec3 position);
    void SpawnChunk(int xp, glm::vec3 position);
    void OnChunkArrived(XPChunkController& chunk, int xp, const Ref<Economy>& sourceEconomy);
    void PunchBar();

    Ref<PlayerProgressDisplay> _playerProgressDisplay;
    Ref<SceneObject> _tweenTargetPos;
    Ref<SceneObject> _punchedBar; // if null, the whole display
    Ref<XPChunkController> _xpChunkTemplate;
    Ref<SpawnPool> _pool;

    int _desiredChunkCount = 10;
    float _timeIntervalBetweenChunks = 0.06f; // seconds
    float _tweenDuration = 0.5f;
    float _maxParabolaAmplitude = 50;         // canvas units, to either side of the straight line
    FloatRange _punchPositionAngle{290, 350}; // degrees
};

} // namespace game
