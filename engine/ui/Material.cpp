#include "engine/ui/Material.h"

#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/ui/Texture.h"

namespace engine
{

void Material::Describe(TypeBuilder<Material>& type)
{
    type.Base<Asset>();
}

Material::Material() : draw::Material("Picture") {}

void Material::SetTexture(draw::PropertyId id, const engine::Texture* texture)
{
    if (texture && texture->Art())
        draw::Material::SetTexture(id, *texture->Art());
    else
        SetTexture(id, texture ? texture->View() : draw::TextureView{});
}

void Blit(const Texture* source, Texture* target, const Material* material, int shaderPass)
{
    const auto id = [](const Texture* texture)
    {
        return texture ? texture->View().Texture : draw::TextureId::None;
    };
    draw::Graphics::Renderer().Blit(id(source), id(target), material, shaderPass);
}

} // namespace engine
