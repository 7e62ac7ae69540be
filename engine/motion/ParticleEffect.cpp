#include "engine/motion/ParticleEffect.h"

#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"

namespace engine
{

void ParticleEffect::Describe(TypeBuilder<ParticleEffect>& type)
{
    type.Base<Asset>()
        .Field("duration", &ParticleEffect::Duration)
        .Field("loop", &ParticleEffect::Loops)
        .Field("rate", &ParticleEffect::Rate)
        .Field("bursts", &ParticleEffect::Bursts)
        .Field("max", &ParticleEffect::Max)
        .Field("shape", &ParticleEffect::Shape)
        .Field("size", &ParticleEffect::Size)
        .Field("direction", &ParticleEffect::Direction)
        .Field("spread", &ParticleEffect::SpreadAngle)
        .Field("life", &ParticleEffect::Life)
        .Field("speed", &ParticleEffect::Speed)
        .Field("width", &ParticleEffect::Width)
        .Field("rotation", &ParticleEffect::Rotation)
        .Field("spin", &ParticleEffect::Spin)
        .Field("gravity", &ParticleEffect::Gravity)
        .Field("drag", &ParticleEffect::Drag)
        .Field("inWorld", &ParticleEffect::InWorld)
        .Field("widthOverLife", &ParticleEffect::WidthOverLife)
        .Field("colorOverLife", &ParticleEffect::ColorOverLife)
        .Field("color", &ParticleEffect::StartColor)
        .Field("sprites", &ParticleEffect::Sprites)
        .Field("trail", &ParticleEffect::Trail)
        .Field("trailColor", &ParticleEffect::TrailColor);
}

bool ValueIo<Spread>::Read(const Json& json, Spread& spread, ReadContext&)
{
    if (json.TryGet(spread.From))
    {
        spread.To = spread.From;
        return true;
    }
    return json.Size() == 2 && json[0].TryGet(spread.From) && json[1].TryGet(spread.To);
}

void ValueIo<Spread>::Write(const Spread& spread, JsonWriter& writer, WriteContext&)
{
    writer.BeginArray();
    writer.Value(spread.From);
    writer.Value(spread.To);
    writer.EndArray();
}

bool ValueIo<ParticleBurst>::Read(const Json& json, ParticleBurst& burst, ReadContext&)
{
    return json.Size() == 2 && json[0].TryGet(burst.Time) && json[1].TryGet(burst.Count);
}

void ValueIo<ParticleBurst>::Write(const ParticleBurst& burst, JsonWriter& writer, WriteContext&)
{
    writer.BeginArray();
    writer.Value(burst.Time);
    writer.Value(burst.Count);
    writer.EndArray();
}

} // namespace engine
