#pragma once

#include <memory>
#include <optional>

#include "framework/core/noise/Noise.h"
#include "framework/core/noise/NoiseSettings.h"

namespace velk
{

class INoiseFilter
{
public:
    virtual ~INoiseFilter() = default;

    virtual float Evaluate(glm::vec3 point) const = 0; // never negative
    virtual float MaxPossibleValue() const = 0;
};

// Reads its settings at every call, so that changes show at once.
class SimpleNoiseFilter : public INoiseFilter
{
public:
    explicit SimpleNoiseFilter(Ref<SimpleNoiseSettings> settings, std::optional<int> seed = {});

    float Evaluate(glm::vec3 point) const override;
    float MaxPossibleValue() const override;

private:
    Ref<SimpleNoiseSettings> _settings;
    Noise _noise;
};

class RigidNoiseFilter : public INoiseFilter
{
public:
    explicit RigidNoiseFilter(Ref<RigidNoiseSettings> settings, std::optional<int> seed = {});

    float Evaluate(glm::vec3 point) const override;
    float MaxPossibleValue() const override;

private:
    Ref<RigidNoiseSettings> _settings;
    Noise _noise;
};

namespace NoiseFilterFactory
{
// Creates the filter for this kind of settings, null if there is none. `seed` replaces the settings' seed.
std::unique_ptr<INoiseFilter> CreateNoiseFilter(const Ref<ABaseNoiseSettings>& settings,
                                                std::optional<int> seed = {});
} // namespace NoiseFilterFactory

// One layer of a landscape. The two flags are for the code that combines the layers.
struct NoiseLayer
{
    static void Describe(TypeBuilder<NoiseLayer>& type);

    std::unique_ptr<INoiseFilter> GetNoiseFilter(std::optional<int> seed = {}) const;

    bool Enabled = true;
    bool UseFirstLayerAsMask = false;
    Ref<ABaseNoiseSettings> NoiseSettings;
};

} // namespace velk
