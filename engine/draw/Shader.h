#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include <glm/vec4.hpp>

namespace engine::draw
{

// A property's identity: a hash of its name that never changes.
using PropertyId = uint32_t;

constexpr PropertyId PropertyIdOf(std::string_view name)
{
    uint32_t hash = 2166136261u;
    for (char c : name)
        hash = (hash ^ uint8_t(c)) * 16777619u;
    return hash;
}

enum class BlendFactor : int
{
    Zero = 0,
    One = 1,
    DestinationColor = 2,
    SourceColor = 3,
    SourceAlpha = 5,
    OneMinusSourceAlpha = 10
};

struct BlendMode
{
    BlendFactor Source = BlendFactor::SourceAlpha;
    BlendFactor Destination = BlendFactor::OneMinusSourceAlpha;
    friend bool operator==(BlendMode, BlendMode) = default;
};

enum class PropertyKind : uint8_t
{
    Int,
    Float,
    Color,
    Vector,
    Texture
};

struct ShaderProperty
{
    std::string Name;
    PropertyId Id = 0;
    PropertyKind Kind = PropertyKind::Float;
    glm::vec4 Default{0.f};
};

// A shader as content describes it, see README. Headless games know it too, so that materials give the same
// answers everywhere; only the GL renderer compiles it, one variant for each set of keywords in use.
struct Shader
{
    std::string Name;
    std::vector<ShaderProperty> Properties;
    std::vector<std::string> Keywords;
    BlendMode Blend;          // without "MySrcMode" and "MyDstMode"
    bool ReadsScreen = false; // samples a copy of the target, taken once per run of such draws
    std::string Vertex;       // optional: changes the vertex before it is projected
    std::vector<std::string> Passes;
};

class Shaders
{
public:
    // Null if there is none.
    static std::shared_ptr<const Shader> Find(std::string_view name);

    // The folder of the game's *.glsl files. They are read when the first one is asked for; bad ones are
    // logged and left out.
    static void SetFolder(std::string folder);
    // Adds the shaders in a file's text, which may hold several. Returns the last one.
    static std::shared_ptr<const Shader> Add(std::string_view text, std::string_view file);

    static std::vector<std::string> Names(); // sorted

    // Keywords that apply to every material.
    static void SetGlobalKeyword(std::string_view keyword, bool on);
    static bool IsGlobalKeyword(std::string_view keyword);
};

} // namespace engine::draw
