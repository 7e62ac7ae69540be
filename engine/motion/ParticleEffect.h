#pragma once

#include <string>
#include <vector>

#include "engine/motion/Gradient.h"
#include "engine/ui/Sprite.h"

namespace engine
{

// A random value between the two. In content: a single number or `[from, to]`.
struct Spread
{
    float From = 0, To = 0;

    constexpr Spread() = default;
    constexpr Spread(float value) : From(value), To(value) {}
    constexpr Spread(float from, float to) : From(from), To(to) {}
    float At(float chance) const { return From + (To - From) * chance; }
    friend bool operator==(const Spread&, const Spread&) = default;
};

enum class EmitterShape : uint8_t
{
    Point,
    Circle, // from the part of it that lies in the direction, outwards
    Ring,   // the same, from its rim
    Box     // in one direction
};

// Particles that are all born together, at one time of the effect.
struct ParticleBurst
{
    float Time = 0;
    int Count = 0;
    friend bool operator==(const ParticleBurst&, const ParticleBurst&) = default;
};

// How particles are born, move and look. Lengths are in units of the object that shows them: canvas units on
// a canvas. Times are seconds, angles degrees.
class ParticleEffect : public Asset
{
public:
    static void Describe(TypeBuilder<ParticleEffect>& type);

    // ---- Birth ----
    float Duration = 1;
    bool Loops = true;
    float Rate = 10; // particles per second
    std::vector<ParticleBurst> Bursts;
    int Max = 500; // alive at once
    EmitterShape Shape = EmitterShape::Point;
    glm::vec2 Size{0.f};    // of a box; a circle's radius is half its width
    float Direction = 90;   // 0: to the right, 90: up
    float SpreadAngle = 20; // to both sides of the direction; 180: everywhere

    // ---- Life ----
    Spread Life{1.f};
    Spread Speed{100.f};
    Spread Width{32.f};
    Spread Rotation;
    Spread Spin; // degrees per second
    glm::vec2 Gravity{0.f};
    float Drag = 0;         // how fast it slows down: with 1, a third of its speed is left after a second
    bool InWorld = false;   // particles stay behind when the object moves
    Curve WidthOverLife;    // factor over 0..1; empty: constant
    Gradient ColorOverLife; // multiplied by the start colour
    Gradient StartColor;    // over the duration of the effect
    std::vector<Ref<Sprite>> Sprites; // one is picked at random; empty: squares
    float Trail = 0;                  // seconds of its path that a particle draws behind it
    Gradient TrailColor;              // from its head to its end
};

template <>
struct ValueIo<Spread>
{
    static bool Read(const Json& json, Spread& spread, ReadContext& context);
    static void Write(const Spread& spread, JsonWriter& writer, WriteContext& context);
    static void Copy(const Spread& from, Spread& to, CopyContext&) { to = from; }
    static std::string Name() { return "a number or [from, to]"; }
};

template <>
struct ValueIo<ParticleBurst>
{
    static bool Read(const Json& json, ParticleBurst& burst, ReadContext& context);
    static void Write(const ParticleBurst& burst, JsonWriter& writer, WriteContext& context);
    static void Copy(const ParticleBurst& from, ParticleBurst& to, CopyContext&) { to = from; }
    static std::string Name() { return "a burst: [time, count]"; }
};

} // namespace engine
