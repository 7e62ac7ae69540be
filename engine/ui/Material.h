#pragma once

#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Material.h"

namespace engine
{

class Texture;

// A shader with its values, shared by everything that refers to it. `Make<Material>(*other)` gives an
// independent copy.
class Material : public Asset, public draw::Material
{
public:
    static void Describe(TypeBuilder<Material>& type);

    Material();
    explicit Material(std::string_view shader) : draw::Material(shader) {}

    using draw::Material::SetTexture;
    void SetTexture(draw::PropertyId id, const engine::Texture* texture);
};

// Fills the target with the source through a material's pass. A null target means the screen.
void Blit(const Texture* source, Texture* target, const Material* material = nullptr, int shaderPass = 0);

} // namespace engine
