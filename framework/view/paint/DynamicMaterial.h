#pragma once

#include "engine/ui/Graphic.h"
#include "framework/core/Engine.h"

namespace velk
{

// Tints the graphic on its object.
class DynamicMaterial : public Component
{
public:
    static void Describe(TypeBuilder<DynamicMaterial>& type)
    {
        type.Base<Component>().Field("color", &DynamicMaterial::_color, Field::Main);
    }

    const engine::Color& Color() const { return _color; }
    void SetColor(const engine::Color& color)
    {
        _color = color;
        if (auto* graphic = Get<Graphic>())
            graphic->SetColor(color);
    }
    void OnEnable() override { SetColor(_color); }

private:
    engine::Color _color;
};

} // namespace velk
