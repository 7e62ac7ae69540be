#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include <glm/vec2.hpp>
#include <glm/vec4.hpp>

#include "engine/draw/Shader.h"
#include "engine/draw/Texture.h"

namespace engine::draw
{

struct SpriteImage;

// A shader with values of its own. Copying one gives an independent instance. Setting a property that the
// shader doesn't have is harmless: the value is kept, but has no effect.
class Material
{
public:
    explicit Material(std::shared_ptr<const Shader> shader);
    // An unknown name is logged once and draws as a plain picture.
    explicit Material(std::string_view shaderName);

    const std::string& ShaderName() const;
    const std::shared_ptr<const Shader>& GetShader() const { return _shader; }
    bool Has(PropertyId id) const; // whether the shader declares it

    int Int(PropertyId id) const { return int(Float(id)); }
    float Float(PropertyId id) const { return Vector(id).x; }
    glm::vec4 Vector(PropertyId id) const; // colours too; the shader's default until set
    TextureView Texture(PropertyId id) const;
    glm::vec2 TextureOffset(PropertyId id) const;
    glm::vec2 TextureScale(PropertyId id) const;

    void SetInt(PropertyId id, int value) { SetFloat(id, float(value)); }
    void SetFloat(PropertyId id, float value) { SetVector(id, {value, 0.f, 0.f, 0.f}); }
    void SetVector(PropertyId id, glm::vec4 value);
    void SetTexture(PropertyId id, const TextureView& texture);
    void SetTexture(PropertyId id, const SpriteImage& art); // looked up again after the renderer has changed
    void SetTextureOffset(PropertyId id, glm::vec2 offset);

    // Call before the upload of a frame that draws it, so that the pages of its art are sent along.
    void UseArt() const;

    void SetKeyword(std::string_view keyword, bool on);
    bool IsKeywordOn(std::string_view keyword) const;
    const std::vector<std::string>& Keywords() const { return _keywords; } // sorted

    BlendMode Blend() const; // "MySrcMode" and "MyDstMode" if the shader has them

    // Counts every write of any material, for tests of code that should avoid them.
    struct Writes
    {
        int Properties = 0;
        int Keywords = 0;
    };
    static Writes& AllWrites();

private:
    struct Value
    {
        PropertyId Id;
        glm::vec4 Number{0.f};
        TextureView Picture;
        const SpriteImage* Art = nullptr; // if set, it is used instead of `Picture`
        glm::vec4 OffsetScale{0.f, 0.f, 1.f, 1.f};
    };
    const Value* Find(PropertyId id) const;
    Value& FindOrAdd(PropertyId id);

    std::shared_ptr<const Shader> _shader;
    std::vector<Value> _values;
    std::vector<std::string> _keywords;
};

} // namespace engine::draw
