#pragma once

#include "engine/base/Color.h"
#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

// The paint of one part of a unit.
struct UnitMaterial
{
    static void Describe(TypeBuilder<UnitMaterial>& type);

    UnitMaterial() = default;
    UnitMaterial(const engine::Color& color, float shininess, float glossiness, float midtoneBoost)
        : Color(color), Shininess(shininess), Glossiness(glossiness), MidtoneBoost(midtoneBoost)
    {
    }

    engine::Color Color;
    float Shininess = 0, Glossiness = 0, MidtoneBoost = 0;

    friend bool operator==(const UnitMaterial&, const UnitMaterial&) = default;
};

} // namespace velk
