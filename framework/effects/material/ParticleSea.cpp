#include "framework/effects/material/ParticleSea.h"

#include "engine/base/PerlinNoise.h"

namespace velk
{
namespace
{
constexpr float NoiseStep = 0.01f; // in each frame
} // namespace

void ParticleSea::Describe(TypeBuilder<ParticleSea>& type)
{
    type.Base<UpdateInEditorCore>()
        .Field("particles", &ParticleSea::_particleSystem)
        .Field("resolution", &ParticleSea::_seaResolution)
        .Field("spacing", &ParticleSea::_spacing)
        .Field("noiseScale", &ParticleSea::_noiseScale)
        .Field("heightScale", &ParticleSea::_heightScale)
        .Field("colors", &ParticleSea::_colorGradient, Field::Main);
}

void ParticleSea::OnStart()
{
    UpdateInEditorCore::OnStart();
    if (!_particleSystem)
        _particleSystem = Get<ParticleSystem>();
    if (_particleSystem)
        Setup();
}

void ParticleSea::Setup()
{
    const int count = _seaResolution * _seaResolution;
    _particleSystem->SetMaxCount(count);
    _particleSystem->Emit(count);
    _particles = _particleSystem->Particles();
    _isInitialised = int(_particles.size()) == count;
}

float ParticleSea::HeightAt(int row, int column, float shiftX, float shiftY) const
{
    return PerlinNoise(_noiseScale * float(row) + shiftX, _noiseScale * float(column) + shiftY);
}

glm::vec3 ParticleSea::PositionOf(int row, int column, float height) const
{
    return {_spacing * float(row), height * _heightScale, _spacing * float(column)};
}

void ParticleSea::CreateParticles()
{
    if (!_isInitialised)
        return;
    for (int row = 0; row < _seaResolution; ++row)
        for (int column = 0; column < _seaResolution; ++column)
            _particles[size_t(row * _seaResolution + column)].Position =
                PositionOf(row, column, HeightAt(row, column, 0, 0));
    _particleSystem->SetParticles(_particles);
}

void ParticleSea::OnUpdate()
{
    if (!_isInitialised || !_particleSystem)
        return;
    for (int row = 0; row < _seaResolution; ++row)
        for (int column = 0; column < _seaResolution; ++column)
        {
            const float height = HeightAt(row, column, _perlinNoiseAnimX, _perlinNoiseAnimY);
            Particle& particle = _particles[size_t(row * _seaResolution + column)];
            // A flat sea has the colour of its valleys.
            const Color color = _colorGradient.Evaluate(_heightScale == 0 ? 0 : height);
            particle.Color = draw::Color32::From(color.ToVector());
            particle.Position = PositionOf(row, column, height);
        }
    _perlinNoiseAnimX += NoiseStep;
    _perlinNoiseAnimY += NoiseStep;
    _particleSystem->SetParticles(_particles);
}

Tween ParticleSea::DOPlay(bool start, float noise, float height, float duration)
{
    Tween::To([this] { return _heightScale; }, [this](float value) { _heightScale = value; },
              start ? height : 0.f, duration)
        .Target(this);
    return Tween::To([this] { return _noiseScale; }, [this](float value) { _noiseScale = value; },
                     start ? noise : 0.f, duration)
        .Target(this);
}

} // namespace velk
