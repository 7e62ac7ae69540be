#include "framework/core/noise/NoiseFilter.h"

#include <algorithm>
#include <cmath>

namespace velk
{
namespace
{

// Calls `layer(frequency, amplitude)` for each layer, from the coarsest to the finest.
template <class Layer>
void ForEachLayer(const ABaseNoiseSettings& settings, Layer layer)
{
    float frequency = settings.BaseRoughness;
    float amplitude = 1;
    for (int i = 0; i < settings.NumLayers; ++i)
    {
        layer(frequency, amplitude);
        frequency *= settings.Roughness;
        amplitude *= settings.Persistence;
    }
}

float ApplyMinAndStrength(float value, const ABaseNoiseSettings& settings)
{
    return std::max(0.f, value - settings.MinValue) * settings.Strength;
}

float Sample(const Noise& noise, glm::vec3 point, float frequency, const ABaseNoiseSettings& settings)
{
    const auto at = point * frequency + settings.Center;
    return noise.Evaluate(at.x, at.y, at.z);
}

} // namespace

ABaseNoiseSettings::~ABaseNoiseSettings() = default;

void ABaseNoiseSettings::Describe(TypeBuilder<ABaseNoiseSettings>& type)
{
    type.Base<Asset>()
        .Field("Seed", &ABaseNoiseSettings::Seed)
        .Field("Strength", &ABaseNoiseSettings::Strength)
        .Field("NumLayers", &ABaseNoiseSettings::NumLayers)
        .Field("BaseRoughness", &ABaseNoiseSettings::BaseRoughness)
        .Field("Roughness", &ABaseNoiseSettings::Roughness)
        .Field("Persistence", &ABaseNoiseSettings::Persistence)
        .Field("Center", &ABaseNoiseSettings::Center)
        .Field("MinValue", &ABaseNoiseSettings::MinValue);
}

SimpleNoiseFilter::SimpleNoiseFilter(Ref<SimpleNoiseSettings> settings, std::optional<int> seed)
    : _settings(std::move(settings)), _noise(seed.value_or(_settings->Seed))
{
}

float SimpleNoiseFilter::Evaluate(glm::vec3 point) const
{
    float value = 0;
    const auto add = [&](float frequency, float amplitude) {
        value += (Sample(_noise, point, frequency, *_settings) + 1) * 0.5f * amplitude;
    };
    ForEachLayer(*_settings, add);
    return ApplyMinAndStrength(value, *_settings);
}

float SimpleNoiseFilter::MaxPossibleValue() const
{
    float value = 0;
    ForEachLayer(*_settings, [&](float, float amplitude) { value += amplitude; });
    return ApplyMinAndStrength(value, *_settings);
}

RigidNoiseFilter::RigidNoiseFilter(Ref<RigidNoiseSettings> settings, std::optional<int> seed)
    : _settings(std::move(settings)), _noise(seed.value_or(_settings->Seed))
{
}

float RigidNoiseFilter::Evaluate(glm::vec3 point) const
{
    float value = 0;
    float weight = 1;
    const auto add = [&](float frequency, float amplitude) {
        const float ridge = 1 - std::fabs(Sample(_noise, point, frequency, *_settings));
        const float height = ridge * ridge * weight;
        weight = std::clamp(height * _settings->WeightMultiplier, 0.f, 1.f);
        value += height * amplitude;
    };
    ForEachLayer(*_settings, add);
    return ApplyMinAndStrength(value, *_settings);
}

float RigidNoiseFilter::MaxPossibleValue() const
{
    float value = 0;
    float weight = 1;
    const auto add = [&](float, float amplitude) {
        value += weight * amplitude;
        weight = std::clamp(weight * _settings->WeightMultiplier, 0.f, 1.f);
    };
    ForEachLayer(*_settings, add);
    return ApplyMinAndStrength(value, *_settings);
}

std::unique_ptr<INoiseFilter> NoiseFilterFactory::CreateNoiseFilter(const Ref<ABaseNoiseSettings>& settings,
                                                                    std::optional<int> seed)
{
    if (auto* simple = dynamic_cast<SimpleNoiseSettings*>(settings.Get()))
        return std::make_unique<SimpleNoiseFilter>(simple, seed);
    if (auto* rigid = dynamic_cast<RigidNoiseSettings*>(settings.Get()))
        return std::make_unique<RigidNoiseFilter>(rigid, seed);
    return nullptr;
}

void NoiseLayer::Describe(TypeBuilder<NoiseLayer>& type)
{
    type.Field("Enabled", &NoiseLayer::Enabled)
        .Field("UseFirstLayerAsMask", &NoiseLayer::UseFirstLayerAsMask)
        .Field("NoiseSettings", &NoiseLayer::NoiseSettings);
}

std::unique_ptr<INoiseFilter> NoiseLayer::GetNoiseFilter(std::optional<int> seed) const
{
    return NoiseFilterFactory::CreateNoiseFilter(NoiseSettings, seed);
}

} // namespace velk
