#include "engine/motion/ParticleSystem.h"

#include <algorithm>
#include <cmath>

#include <glm/trigonometric.hpp>

#include "engine/core/RunStatic.h"
#include "engine/draw/SpriteImage.h"
#include "engine/world/Ribbon.h"

namespace engine
{
namespace
{

constexpr float PrewarmStep = 1 / 20.f; // seconds

// Gives each system its own random sequence, the same in every run.
RunStatic<uint32_t> SystemsMade;

glm::vec3 Towards(float degrees)
{
    float angle = glm::radians(degrees);
    return {std::cos(angle), std::sin(angle), 0.f};
}

// Whether a single run is over, except for particles that are still alive.
bool HasEmittedAll(const ParticleEffect& effect, float time)
{
    return !effect.Loops && time >= effect.Duration;
}

draw::Color32 Multiply(draw::Color32 a, const Color& b)
{
    return draw::Color32::From(a.ToFloats() * b.ToVector());
}

} // namespace

void ParticleSystem::Describe(TypeBuilder<ParticleSystem>& type)
{
    type.Base<Graphic>()
        .Property(
            "effect", [](const ParticleSystem& self) { return self._effect; }, &ParticleSystem::SetEffect,
            Field::Main)
        .Field("playsOnActivation", &ParticleSystem::_playsOnActivation)
        .Field("prewarms", &ParticleSystem::_prewarms)
        .Field("startColor", &ParticleSystem::_startColor)
        .Field("trailColor", &ParticleSystem::_trailColor)
        .Operation("Play", &ParticleSystem::PlayAll)
        .Operation("Stop", &ParticleSystem::StopAll)
        .Operation("Emit", &ParticleSystem::Emit);
}

// ---- Commands ------------------------------------------------------------------------------------------

template <class Act>
void ParticleSystem::ForAll(bool withChildren, Act act)
{
    act(*this);
    if (withChildren && OwnerOrNull())
        for (ParticleSystem* system : Owner().GetAllInChildren<ParticleSystem>(true))
            if (system != this)
                act(*system);
}

void ParticleSystem::SetEffect(ParticleEffect* effect)
{
    _effect = effect;
    if (_effect && _isPlaying)
        Restart();
}

void ParticleSystem::Play(bool withChildren)
{
    ForAll(withChildren, [](ParticleSystem& system) {
        // Its last particles may just have been cleared.
        const bool isOver =
            system._particles.empty() && system._effect && HasEmittedAll(*system._effect, system._time);
        if (!system._isPlaying || isOver)
            system.Restart();
    });
}

void ParticleSystem::Stop(bool withChildren)
{
    ForAll(withChildren, [](ParticleSystem& system) { system._isPlaying = false; });
}

void ParticleSystem::Clear(bool withChildren)
{
    ForAll(withChildren, [](ParticleSystem& system) {
        system._particles.clear();
        if (system.IsActiveAndEnabled())
            system.MarkVerticesDirty();
    });
}

void ParticleSystem::Restart()
{
    _isPlaying = true;
    _time = 0;
    _emissionRemainder = 1; // the first particle is emitted immediately
    if (!IsActiveAndEnabled())
        return;
    if (_prewarms && _effect && _effect->Loops)
        Prewarm();
    Wake(*this);
}

void ParticleSystem::Prewarm()
{
    for (float left = _effect->Duration + _effect->Life.To; left > 0; left -= PrewarmStep)
        Simulate(PrewarmStep);
    MarkVerticesDirty();
}

void ParticleSystem::SetStartColor(Gradient colors)
{
    _startColor = std::move(colors);
}

const Gradient& ParticleSystem::StartColor() const
{
    return _startColor.IsEmpty() && _effect ? _effect->StartColor : _startColor;
}

void ParticleSystem::SetTrailColor(Gradient colors)
{
    _trailColor = std::move(colors);
}

const Gradient& ParticleSystem::TrailColor() const
{
    return _trailColor.IsEmpty() && _effect ? _effect->TrailColor : _trailColor;
}

int ParticleSystem::MaxCount() const
{
    return _maxCount >= 0 ? _maxCount : _effect ? _effect->Max : 0;
}

void ParticleSystem::SetParticles(std::vector<Particle> particles)
{
    _particles = std::move(particles);
    if (!IsActiveAndEnabled())
        return;
    MarkVerticesDirty();
    Wake(*this);
}

void ParticleSystem::OnEnable()
{
    Graphic::OnEnable();
    if (_playsOnActivation)
        Restart();
    Wake(*this);
}

void ParticleSystem::OnDisable()
{
    Graphic::OnDisable();
    _particles.clear();
    MarkVerticesDirty(); // or the old ones would show when it is enabled again
}

// ---- Life ----------------------------------------------------------------------------------------------

bool ParticleSystem::Move(float seconds)
{
    if (!_effect)
        return false;
    bool wasEmpty = _particles.empty();
    Simulate(seconds);
    if (!wasEmpty || !_particles.empty())
        MarkVerticesDirty();
    if (_particles.empty() && HasEmittedAll(*_effect, _time))
        _isPlaying = false;
    return _isPlaying || !_particles.empty();
}

void ParticleSystem::Simulate(float seconds)
{
    Age(seconds);
    if (_isPlaying)
        EmitOverTime(seconds);
}

void ParticleSystem::Age(float seconds)
{
    const ParticleEffect& effect = *_effect;
    glm::vec3 pull = glm::vec3(effect.Gravity, 0.f) * seconds;
    float speedFactor = std::exp(-effect.Drag * seconds);
    for (Particle& particle : _particles)
    {
        particle.Age += seconds;
        particle.Velocity = (particle.Velocity + pull) * speedFactor;
        particle.Position += particle.Velocity * seconds;
        particle.Rotation += particle.Spin * seconds;
    }
    std::erase_if(_particles, [](const Particle& particle) { return particle.Age >= particle.Life; });
}

// Particles born in the same long frame get different ages.
void ParticleSystem::EmitOverTime(float seconds)
{
    const ParticleEffect& effect = *_effect;
    while (seconds > 0.f)
    {
        float timeLeft = effect.Duration - _time;
        if (timeLeft <= 0.f)
        {
            if (!effect.Loops || effect.Duration <= 0.f)
                return;
            _time = 0.f;
            continue;
        }
        float step = std::min(seconds, timeLeft);
        for (const ParticleBurst& burst : effect.Bursts)
            if (burst.Time < _time + step && burst.Time >= _time)
                for (int i = 0; i < burst.Count; ++i)
                    Add(seconds - (burst.Time - _time));
        _time += step;
        seconds -= step;
        if (effect.Rate <= 0.f)
            continue;
        for (_emissionRemainder += step * effect.Rate; _emissionRemainder >= 1.f; --_emissionRemainder)
            Add(seconds + std::min(step, (_emissionRemainder - 1.f) / effect.Rate));
    }
}

void ParticleSystem::Emit(int count)
{
    if (!_effect || !IsActiveAndEnabled())
        return;
    for (int i = 0; i < count; ++i)
        Add(0.f);
    MarkVerticesDirty();
    Wake(*this);
}

void ParticleSystem::Add(float age)
{
    if (int(_particles.size()) >= MaxCount())
        return;
    const ParticleEffect& effect = *_effect;
    Particle particle;
    particle.Life = effect.Life.At(Chance());
    particle.Age = age;
    if (age >= particle.Life)
        return;
    particle.Width = effect.Width.At(Chance());
    particle.Rotation = effect.Rotation.At(Chance());
    particle.Spin = effect.Spin.At(Chance());
    float time = effect.Duration > 0.f ? std::min(1.f, _time / effect.Duration) : 0.f;
    particle.Color = draw::Color32::From(StartColor().Evaluate(time).ToVector());
    if (!effect.Sprites.empty())
        particle.Look = uint8_t(Chance() * float(std::min<size_t>(effect.Sprites.size(), 255)));
    Place(particle);
    particle.Position += particle.Velocity * age;
    _particles.push_back(particle);
}

void ParticleSystem::Place(Particle& particle)
{
    const ParticleEffect& effect = *_effect;
    float angle = effect.Direction + effect.SpreadAngle * (Chance() * 2.f - 1.f);
    float radius = effect.Size.x / 2.f;
    switch (effect.Shape)
    {
    case EmitterShape::Point:
        break;
    case EmitterShape::Circle:
        particle.Position = Towards(angle) * radius * std::sqrt(Chance());
        break;
    case EmitterShape::Ring:
        particle.Position = Towards(angle) * radius;
        break;
    case EmitterShape::Box:
        particle.Position = {(Chance() - 0.5f) * effect.Size.x, (Chance() - 0.5f) * effect.Size.y, 0.f};
        break;
    }
    particle.Velocity = Towards(angle) * effect.Speed.At(Chance());
    if (!effect.InWorld)
        return;
    const glm::mat4& toWorld = Owner().LocalToWorld();
    particle.Position = glm::vec3(toWorld * glm::vec4(particle.Position, 1.f));
    particle.Velocity = glm::vec3(toWorld * glm::vec4(particle.Velocity, 0.f));
}

float ParticleSystem::Chance()
{
    if (_chance == 0)
        _chance = ++*SystemsMade * 0x9E3779B9u | 1u;
    _chance ^= _chance << 13;
    _chance ^= _chance >> 17;
    _chance ^= _chance << 5;
    return float(_chance >> 8) / float(1 << 24);
}

// ---- Drawing -------------------------------------------------------------------------------------------

draw::TextureView ParticleSystem::TextureOfMesh() const
{
    if (_effect)
        for (const Ref<Sprite>& sprite : _effect->Sprites)
            if (sprite)
                return sprite->View();
    return Graphic::TextureOfMesh();
}

void ParticleSystem::Fill(MeshBuffer& mesh)
{
    if (!_effect)
        return;
    const ParticleEffect& effect = *_effect;
    glm::mat4 toLocal = effect.InWorld ? Owner().WorldToLocal() : glm::mat4(1.f);
    for (const Particle& particle : _particles)
    {
        float fraction = particle.Age / particle.Life;
        float width = particle.Width;
        if (!effect.WidthOverLife.IsEmpty())
            width *= effect.WidthOverLife.Evaluate(fraction);
        draw::Color32 color = Multiply(particle.Color, GetColor());
        if (!effect.ColorOverLife.IsEmpty())
            color = Multiply(color, effect.ColorOverLife.Evaluate(fraction));
        if (width <= 0.f || color.A == 0)
            continue;

        glm::vec3 center = glm::vec3(toLocal * glm::vec4(particle.Position, 1.f));
        if (effect.Trail > 0.f)
            AddTrail(mesh, center, glm::vec3(toLocal * glm::vec4(particle.Velocity, 0.f)), width, color);

        AddQuad(mesh, particle, center, width, color);
    }
}

void ParticleSystem::AddQuad(MeshBuffer& mesh, const Particle& particle, glm::vec3 center, float width,
                             draw::Color32 color) const
{
    const auto& sprites = _effect->Sprites;
    const Sprite* sprite = particle.Look < sprites.size() ? sprites[particle.Look].Get() : nullptr;
    float height = sprite ? width * sprite->Size().y / std::max(1.f, sprite->Size().x) : width;
    glm::vec3 right = Towards(particle.Rotation) * (width / 2.f);
    glm::vec3 up = Towards(particle.Rotation + 90.f) * (height / 2.f);
    const draw::TextureView view = sprite ? sprite->View() : draw::TextureView();
    draw::Vertex corners[4];
    for (int i = 0; i < 4; ++i)
    {
        glm::vec2 corner{i == 1 || i == 2, i >= 2};
        // Covers only the part of the picture that is stored.
        if (sprite)
        {
            const Rect& shown = sprite->Image().Trimmed;
            glm::vec2 inPicture = shown.Lerp(corner) / sprite->Image().Size * 2.f - 1.f;
            corners[i].Position = center + right * inPicture.x + up * inPicture.y;
        }
        else
            corners[i].Position = center + right * (corner.x * 2.f - 1.f) + up * (corner.y * 2.f - 1.f);
        corners[i].UV = view.Area.Lerp(corner);
        corners[i].Page = view.Page;
        corners[i].Color = color;
        corners[i].Kind = sprite ? draw::Fill::Picture : draw::Fill::Plain;
    }
    mesh.AddQuad(corners);
}

// The trail narrows towards its end and runs straight back along the path.
void ParticleSystem::AddTrail(MeshBuffer& mesh, glm::vec3 head, glm::vec3 velocity, float width,
                              draw::Color32 color) const
{
    constexpr int Pieces = 4;
    RibbonPoint points[Pieces + 1];
    for (int i = 0; i <= Pieces; ++i)
    {
        float fraction = float(i) / Pieces;
        Color tint = TrailColor().Evaluate(fraction) * Color(color.ToFloats());
        points[i] = {head - velocity * (_effect->Trail * fraction), width * (1.f - fraction), tint};
    }
    AddRibbon(mesh, points);
}

} // namespace engine
