#pragma once

#include "engine/base/Color.h"
#include "engine/core/Component.h"

namespace engine
{

// Values that effects read and animate. It lights nothing.
class Light : public Component
{
public:
    static void Describe(TypeBuilder<Light>& type)
    {
        type.Base<Component>()
            .Field("color", &Light::_color)
            .Field("intensity", &Light::_intensity)
            .Field("shadowStrength", &Light::_shadowStrength);
    }

    const Color& GetColor() const { return _color; }
    void SetColor(const Color& color) { _color = color; }
    float Intensity() const { return _intensity; }
    void SetIntensity(float intensity) { _intensity = intensity; }
    float ShadowStrength() const { return _shadowStrength; }
    void SetShadowStrength(float strength) { _shadowStrength = strength; }

private:
    Color _color;
    float _intensity = 1;
    float _shadowStrength = 1;
};

} // namespace engine
