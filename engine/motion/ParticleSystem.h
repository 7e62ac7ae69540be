#pragma once

#include "engine/motion/MotionFrame.h"
#include "engine/motion/ParticleEffect.h"
#include "engine/ui/Graphic.h"

namespace engine
{

struct Particle
{
    glm::vec3 Position{0.f}; // in the object's space, or in the world for effects that stay there
    glm::vec3 Velocity{0.f};
    draw::Color32 Color; // at birth
    float Width = 1;     // at birth
    float Rotation = 0;  // degrees
    float Spin = 0;
    float Age = 0;
    float Life = 1;
    uint8_t Look = 0; // which of the sprites
};

// Shows a particle effect at its object. It also moves in headless games; without particles it costs nothing.
// Calls that take `withChildren` also reach the systems below the object.
class ParticleSystem : public Graphic, public AMotion
{
public:
    static void Describe(TypeBuilder<ParticleSystem>& type);

    ParticleSystem() { SetRaycastTarget(false); }

    ParticleEffect* Effect() const { return _effect; }
    void SetEffect(ParticleEffect* effect);

    void Play(bool withChildren = true);
    // Emits no new particles; those alive live on.
    void Stop(bool withChildren = true);
    void Clear(bool withChildren = true);
    // Emits particles immediately, even while it is stopped.
    void Emit(int count);
    // True until it is stopped, or until a single run has ended and its last particle is gone.
    bool IsPlaying() const { return _isPlaying; }

    void SetPlaysOnActivation(bool plays) { _playsOnActivation = plays; }
    // A looping effect begins as if it had been running already.
    bool Prewarms() const { return _prewarms; }
    void SetPrewarms(bool prewarms) { _prewarms = prewarms; }

    // These override the effect, for this system only.
    void SetStartColor(const Color& color) { SetStartColor(Gradient(color, color)); }
    void SetStartColor(Gradient colors);
    const Gradient& StartColor() const;
    void SetTrailColor(Gradient colors);
    const Gradient& TrailColor() const;
    void SetMaxCount(int count) { _maxCount = count; }
    int MaxCount() const;
    float LongestLife() const { return _effect ? _effect->Life.To : 0.f; }

    const std::vector<Particle>& Particles() const { return _particles; }
    void SetParticles(std::vector<Particle> particles);

    void OnEnable() override;
    void OnDisable() override;
    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

protected:
    bool Move(float seconds) override;

private:
    template <class Act>
    void ForAll(bool withChildren, Act act);
    void Restart();
    void Prewarm();
    void Simulate(float seconds);
    void Age(float seconds);
    void EmitOverTime(float seconds);
    void Add(float age);
    void Place(Particle& particle);
    float Chance(); // a random number from 0 to 1, from a sequence of its own
    void AddQuad(MeshBuffer& mesh, const Particle& particle, glm::vec3 center, float width,
                 draw::Color32 color) const;
    void AddTrail(MeshBuffer& mesh, glm::vec3 head, glm::vec3 velocity, float width,
                  draw::Color32 color) const;
    void PlayAll() { Play(); }
    void StopAll() { Stop(); }

    Ref<ParticleEffect> _effect;
    bool _playsOnActivation = true;
    bool _prewarms = false;
    int _maxCount = -1; // below 0: as set in the effect
    Gradient _startColor, _trailColor;

    bool _isPlaying = false;
    float _time = 0;              // within the current loop of the effect
    float _emissionRemainder = 0; // fraction of the next particle
    uint32_t _chance = 0;
    std::vector<Particle> _particles;
};

} // namespace engine
