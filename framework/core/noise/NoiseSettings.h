#pragma once

#include <glm/vec3.hpp>

#include "engine/core/Object.h"
#include "framework/core/Engine.h"

namespace velk
{

// Each layer is finer (`Roughness`) and weaker (`Persistence`) than the one before.
class ABaseNoiseSettings : public Asset
{
public:
    static void Describe(TypeBuilder<ABaseNoiseSettings>& type);
    virtual ~ABaseNoiseSettings() = 0;

    int Seed = 1234;
    float Strength = 1;
    int NumLayers = 1;
    float BaseRoughness = 1;
    float Roughness = 2;
    float Persistence = 0.5f;
    glm::vec3 Center{0.f};
    float MinValue = 0; // lower values are cut off
};

class SimpleNoiseSettings : public ABaseNoiseSettings
{
};

// Ridges: each layer counts only where the one before was high.
class RigidNoiseSettings : public ABaseNoiseSettings
{
public:
    static void Describe(TypeBuilder<RigidNoiseSettings>& type)
    {
        type.Base<ABaseNoiseSettings>().Field("WeightMultiplier", &RigidNoiseSettings::WeightMultiplier);
    }

    float WeightMultiplier = 0.8f;
};

} // namespace velk
