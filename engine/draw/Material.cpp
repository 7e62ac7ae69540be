#include "engine/draw/Material.h"

#include <algorithm>
#include <set>

#include "engine/base/Log.h"
#include "engine/draw/SpriteImage.h"

namespace engine::draw
{
namespace
{

std::shared_ptr<const Shader> FindOrPlain(std::string_view name)
{
    if (auto shader = Shaders::Find(name))
        return shader;
    static std::set<std::string, std::less<>> reported;
    if (reported.emplace(name).second)
        log::Error("[Material] There is no shader \"{}\"; drawing a plain picture", name);
    return Shaders::Find("Picture");
}

} // namespace

Material::Material(std::shared_ptr<const Shader> shader)
    : _shader(shader ? std::move(shader) : Shaders::Find("Picture"))
{
}

Material::Material(std::string_view shaderName) : _shader(FindOrPlain(shaderName)) {}

const std::string& Material::ShaderName() const
{
    return _shader->Name;
}

bool Material::Has(PropertyId id) const
{
    return std::ranges::find(_shader->Properties, id, &ShaderProperty::Id) != _shader->Properties.end();
}

const Material::Value* Material::Find(PropertyId id) const
{
    const auto found = std::ranges::find(_values, id, &Value::Id);
    return found == _values.end() ? nullptr : &*found;
}

Material::Value& Material::FindOrAdd(PropertyId id)
{
    ++AllWrites().Properties;
    const auto found = std::ranges::find(_values, id, &Value::Id);
    if (found != _values.end())
        return *found;
    Value value;
    value.Id = id;
    const auto property = std::ranges::find(_shader->Properties, id, &ShaderProperty::Id);
    if (property != _shader->Properties.end())
        value.Number = property->Default;
    return _values.emplace_back(value);
}

glm::vec4 Material::Vector(PropertyId id) const
{
    if (const Value* value = Find(id))
        return value->Number;
    const auto property = std::ranges::find(_shader->Properties, id, &ShaderProperty::Id);
    return property == _shader->Properties.end() ? glm::vec4(0.f) : property->Default;
}

TextureView Material::Texture(PropertyId id) const
{
    const Value* value = Find(id);
    if (!value)
        return {};
    return value->Art ? value->Art->View() : value->Picture;
}

glm::vec2 Material::TextureOffset(PropertyId id) const
{
    const Value* value = Find(id);
    return value ? glm::vec2(value->OffsetScale) : glm::vec2(0.f);
}

glm::vec2 Material::TextureScale(PropertyId id) const
{
    const Value* value = Find(id);
    return value ? glm::vec2(value->OffsetScale.z, value->OffsetScale.w) : glm::vec2(1.f);
}

void Material::SetVector(PropertyId id, glm::vec4 value)
{
    FindOrAdd(id).Number = value;
}

void Material::SetTexture(PropertyId id, const TextureView& texture)
{
    Value& value = FindOrAdd(id);
    value.Picture = texture;
    value.Art = nullptr;
}

void Material::SetTexture(PropertyId id, const SpriteImage& art)
{
    FindOrAdd(id).Art = &art;
}

void Material::UseArt() const
{
    for (const Value& value : _values)
        if (value.Art)
            value.Art->View();
}

void Material::SetTextureOffset(PropertyId id, glm::vec2 offset)
{
    Value& value = FindOrAdd(id);
    value.OffsetScale.x = offset.x;
    value.OffsetScale.y = offset.y;
}

void Material::SetKeyword(std::string_view keyword, bool on)
{
    ++AllWrites().Keywords;
    const auto position = std::ranges::lower_bound(_keywords, keyword);
    const bool isOn = position != _keywords.end() && *position == keyword;
    if (on && !isOn)
        _keywords.emplace(position, keyword);
    else if (!on && isOn)
        _keywords.erase(position);
}

bool Material::IsKeywordOn(std::string_view keyword) const
{
    return std::ranges::binary_search(_keywords, keyword);
}

BlendMode Material::Blend() const
{
    constexpr PropertyId source = PropertyIdOf("MySrcMode"), destination = PropertyIdOf("MyDstMode");
    BlendMode blend = _shader->Blend;
    if (Find(source) || Has(source))
        blend.Source = BlendFactor(Int(source));
    if (Find(destination) || Has(destination))
        blend.Destination = BlendFactor(Int(destination));
    return blend;
}

Material::Writes& Material::AllWrites()
{
    static Writes writes;
    return writes;
}

} // namespace engine::draw
