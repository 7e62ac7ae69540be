#include "engine/ui/Material.h"

#include <map>

#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/ui/Texture.h"

namespace engine
{

void Material::Describe(TypeBuilder<Material>& type)
{
    // A material without values of its own is named by its shader alone. Content may also set textures and
    // numbers:
    // { "shader": "UI/MatCap", "textures": { "_MatCap": "matcap_clay" } }
    type.Base<Asset>()
        .Property("shader", &Material::ShaderName,
                  [](Material& self, const std::string& name) {
                      static_cast<draw::Material&>(self) = draw::Material(name);
                  })
        .Property(
            "textures", [](const Material&) { return std::map<std::string, Ref<engine::Texture>>(); },
            [](Material& self, const std::map<std::string, Ref<engine::Texture>>& textures) {
                for (const auto& [property, texture] : textures)
                    self.SetTexture(draw::PropertyIdOf(property), texture);
            })
        .Property(
            "values", [](const Material&) { return std::map<std::string, glm::vec4>(); },
            [](Material& self, const std::map<std::string, glm::vec4>& values) {
                for (const auto& [property, value] : values)
                    self.SetVector(draw::PropertyIdOf(property), value);
            });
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
    const auto id = [](const Texture* texture) {
        return texture ? texture->View().Texture : draw::TextureId::None;
    };
    draw::Graphics::Renderer().Blit(id(source), id(target), material, shaderPass);
}

} // namespace engine
