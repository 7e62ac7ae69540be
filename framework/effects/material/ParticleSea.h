#pragma once

#include "engine/motion/Gradient.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/motion/Tween.h"
#include "framework/effects/core/FastUpdate.h"

namespace velk
{

// A grid of particles that rolls like a sea. Their effect must emit none by itself and let them live for
// ever, as `sea` does.
class ParticleSea : public UpdateInEditorCore
{
public:
    static void Describe(TypeBuilder<ParticleSea>& type);

    // Lets the waves rise to these sizes, or flattens them. Returns the tween of the noise.
    Tween DOPlay(bool start, float noise, float height, float duration);

    void Setup();
    void CreateParticles(); // moves all to their places, without colours

    void OnStart() override;
    void OnUpdate() override;

private:
    float HeightAt(int row, int column, float shiftX, float shiftY) const; // 0 to 1
    glm::vec3 PositionOf(int row, int column, float height) const;

    Ref<ParticleSystem> _particleSystem; // if null, the one on its object
    std::vector<Particle> _particles;
    int _seaResolution = 25; // particles on each side
    float _spacing = 0.25f;
    float _noiseScale = 0.2f; // how closely the waves follow each other
    float _heightScale = 3;
    Gradient _colorGradient; // from the valleys to the crests
    float _perlinNoiseAnimX = 0.01f, _perlinNoiseAnimY = 0.01f;
    bool _isInitialised = false;
};

} // namespace velk
