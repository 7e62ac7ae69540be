#include "engine/draw/gl/GlProgram.h"

#include <algorithm>

#include <epoxy/gl.h>

#include "engine/base/Log.h"
#include "engine/draw/FontChain.h"
#include "engine/draw/SharedPages.h"

namespace engine::draw
{
namespace
{

GLuint Compile(GLenum stage, const std::string& code, const std::string& name)
{
    const GLuint shader = glCreateShader(stage);
    const char* text = code.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    GLint succeeded = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &succeeded);
    if (succeeded)
        return shader;
    char reason[1024] = "";
    glGetShaderInfoLog(shader, sizeof reason, nullptr, reason);
    log::Error("[GlProgram] The shader \"{}\" doesn't compile; drawing a plain picture: {}", name, reason);
    glDeleteShader(shader);
    return 0;
}

// ---- The standard shader --------------------------------------------------------------------------------

constexpr const char* StandardVertex = R"(#version 300 es
layout(location = 0) in vec3 a_position;
layout(location = 1) in vec2 a_uv;
layout(location = 2) in vec4 a_color;
layout(location = 3) in vec4 a_fill; // page, kind, edge, softness
uniform mat4 u_transform;
out vec4 v_color;
out vec3 v_uv;
flat out vec4 v_fill; // gain, offset, is a distance field, softness
void main()
{
    gl_Position = u_transform * vec4(a_position, 1.0);
    v_color = vec4(a_color.rgb * a_color.a, a_color.a);
    float kind = floor(a_fill.y * 255.0 + 0.5);
    v_uv = vec3(a_uv, floor(a_fill.x * 255.0 + 0.5));
    v_fill = kind == 0.0 ? vec4(1.0, 0.0, 0.0, 0.0)
           : kind == 1.0 ? vec4(0.0, 1.0, 0.0, 0.0)
                         : vec4(0.0, a_fill.z, 1.0, a_fill.w);
}
)";

// One texture read without a branch handles all three kinds: software renderers run both sides of a branch.
constexpr const char* StandardFragment = R"(#version 300 es
precision highp float;
precision highp sampler2DArray;
in vec4 v_color;
in vec3 v_uv;
flat in vec4 v_fill;
uniform sampler2DArray _MainTex;
out vec4 o_color;
void main()
{
    vec4 texel = texture(_MainTex, v_uv);
    vec2 step = fwidth(v_uv.xy);
    float edgeWidth = max((step.x + step.y) * FIELD_PER_UV, v_fill.w);
    float gain = v_fill.z > 0.0 ? 1.0 / edgeWidth : v_fill.x;
    float offset = v_fill.z > 0.0 ? 0.5 - v_fill.y * gain : v_fill.y;
    o_color = v_color * clamp(texel * gain + offset, 0.0, 1.0);
}
)";

// ---- Materials ------------------------------------------------------------------------------------------

constexpr const char* MaterialVertex = R"(
layout(location = 0) in vec3 a_position;
layout(location = 1) in vec2 a_uv;
layout(location = 2) in vec4 a_color;
layout(location = 3) in vec4 a_fill;
uniform mat4 u_transform;
out vec4 v_color;
out vec3 v_uv;
flat out float v_isPlain;
#ifdef EXTRAS
layout(location = 4) in vec3 a_normal;
layout(location = 5) in vec4 a_tangent;
layout(location = 6) in vec4 a_uv1;
layout(location = 7) in vec4 a_uv2;
layout(location = 8) in vec4 a_uv3;
out vec3 v_normal;
out vec4 v_tangent, v_uv1, v_uv2, v_uv3;
#endif
)";

constexpr const char* MaterialFragment = R"(
in vec4 v_color;
in vec3 v_uv;
flat in float v_isPlain;
#ifdef EXTRAS
in vec3 v_normal;
in vec4 v_tangent, v_uv1, v_uv2, v_uv3;
#define Normal v_normal
#define Tangent v_tangent
#define Uv1 v_uv1
#define Uv2 v_uv2
#define Uv3 v_uv3
#endif
#define Tint v_color
#define Uv v_uv.xy
out vec4 o_color;
uniform sampler2DArray _MainTex;
uniform vec4 _MainTex_Area, _MainTex_ST;
uniform float u_screenPixel;

// The position on the screen, in the pixels that game code uses.
#define ScreenPosition (gl_FragCoord.xy * u_screenPixel)

// Textures hold premultiplied alpha; shaders see straight alpha.
vec4 Straight(vec4 color) { return vec4(color.rgb / max(color.a, 0.001), color.a); }

// Outside 0 to 1 a picture repeats, also when it is part of a larger page.
vec4 SampleArea(sampler2DArray map, vec2 uv, vec4 area, float page)
{
    vec2 inside = step(vec2(0.0), uv) * step(uv, vec2(1.0));
    uv = mix(fract(uv), uv, inside);
    return Straight(texture(map, vec3(area.xy + uv * area.zw, page)));
}

// `uv` is a position in the whole page, like `Uv`. A picture repeats only if the material names or moves it. A plain
// rectangle is white.
vec4 Sample_MainTex(vec2 uv)
{
    vec4 texel;
    if (_MainTex_Area.z == 0.0)
        texel = Straight(texture(_MainTex, vec3(uv, v_uv.z)));
    else
        texel = SampleArea(_MainTex, (uv - _MainTex_Area.xy) / _MainTex_Area.zw * _MainTex_ST.zw + _MainTex_ST.xy,
                           _MainTex_Area, v_uv.z);
    return mix(texel, vec4(1.0), v_isPlain);
}
)";

constexpr const char* ScreenFragment = R"(
uniform sampler2DArray _Screen;
uniform vec2 u_screenSize;
vec4 SampleScreen() { return texture(_Screen, vec3(gl_FragCoord.xy / u_screenSize, 0.0)); }
)";

const char* TypeName(PropertyKind kind)
{
    switch (kind)
    {
    case PropertyKind::Int:
        return "int";
    case PropertyKind::Float:
        return "float";
    case PropertyKind::Texture:
        return "sampler2DArray";
    default:
        return "vec4";
    }
}

bool UsesExtras(const Shader& shader, const std::string& pass)
{
    return std::ranges::any_of(std::array{"Uv1", "Uv2", "Uv3", "Normal", "Tangent"}, [&](const char* word) {
        return (shader.Vertex + pass).find(word) != std::string::npos;
    });
}

std::string Header(const Shader& shader, const std::string& pass, const std::vector<std::string>& keywords)
{
    std::string header = "#version 300 es\n";
    for (const std::string& keyword : keywords)
        header += "#define " + keyword + " 1\n";
    if (UsesExtras(shader, pass))
        header += "#define EXTRAS 1\n";
    return header + "precision highp float;\nprecision highp int;\nprecision highp sampler2DArray;\n";
}

std::string VertexCode(const Shader& shader, const std::string& pass,
                       const std::vector<std::string>& keywords)
{
    std::string code = Header(shader, pass, keywords) + MaterialVertex;
    for (const ShaderProperty& property : shader.Properties)
        if (property.Kind != PropertyKind::Texture)
            code += fmt::format("uniform {} {};\n", TypeName(property.Kind), property.Name);
    code += shader.Vertex;
    code += R"(
void main()
{
    vec4 position = vec4(a_position, 1.0);
    v_color = a_color;
    v_uv = vec3(a_uv, floor(a_fill.x * 255.0 + 0.5));
    v_isPlain = floor(a_fill.y * 255.0 + 0.5) == 1.0 ? 1.0 : 0.0;
#ifdef EXTRAS
    v_normal = a_normal;
    v_tangent = a_tangent;
    v_uv1 = a_uv1;
    v_uv2 = a_uv2;
    v_uv3 = a_uv3;
#endif
)";
    if (!shader.Vertex.empty())
        code += "    Place(position);\n";
    return code + "    gl_Position = u_transform * position;\n}\n";
}

std::string FragmentCode(const Shader& shader, const std::string& pass,
                         const std::vector<std::string>& keywords)
{
    std::string code = Header(shader, pass, keywords) + MaterialFragment;
    if (shader.ReadsScreen)
        code += ScreenFragment;
    for (const ShaderProperty& property : shader.Properties)
    {
        if (property.Name == "_MainTex")
            continue;
        code += fmt::format("uniform {} {};\n", TypeName(property.Kind), property.Name);
        if (property.Kind == PropertyKind::Texture)
            code +=
                fmt::format("uniform vec4 {0}_Area, {0}_ST;\nuniform float {0}_Page;\n"
                            "vec4 Sample{0}(vec2 uv) {{ return SampleArea({0}, uv * {0}_ST.zw + {0}_ST.xy, "
                            "{0}_Area, {0}_Page); }}\n",
                            property.Name);
    }
    // Blits replace what is there, so they write premultiplied alpha, as textures hold it.
    return code + pass +
           "\nuniform float u_isBlit;\nvoid main()\n{\n    vec4 color = Shade();\n"
           "    o_color = vec4(color.rgb * mix(1.0, color.a, u_isBlit), color.a);\n}\n";
}

} // namespace

GlProgram::GlProgram(const std::string& vertex, const std::string& fragment, const std::string& name)
{
    const GLuint vertexShader = Compile(GL_VERTEX_SHADER, vertex, name);
    const GLuint fragmentShader = vertexShader ? Compile(GL_FRAGMENT_SHADER, fragment, name) : 0;
    if (vertexShader && fragmentShader)
    {
        _id = glCreateProgram();
        glAttachShader(_id, vertexShader);
        glAttachShader(_id, fragmentShader);
        glLinkProgram(_id);
        GLint succeeded = 0;
        glGetProgramiv(_id, GL_LINK_STATUS, &succeeded);
        if (!succeeded)
        {
            char reason[1024] = "";
            glGetProgramInfoLog(_id, sizeof reason, nullptr, reason);
            log::Error("[GlProgram] The shader \"{}\" doesn't link; drawing a plain picture: {}", name,
                       reason);
            glDeleteProgram(_id);
            _id = 0;
        }
    }
    glDeleteShader(vertexShader);
    glDeleteShader(fragmentShader);
    if (!_id)
        return;
    Transform = Find("u_transform");
    glUseProgram(_id);
    glUniform1i(Find("_MainTex"), 0);
}

GlProgram::~GlProgram()
{
    if (_id)
        glDeleteProgram(_id);
}

void GlProgram::Use() const
{
    glUseProgram(_id);
}

int GlProgram::Find(const char* uniform) const
{
    return glGetUniformLocation(_id, uniform);
}

std::unique_ptr<GlProgram> MakeStandardProgram()
{
    // How much a distance field changes over the whole width of a page. Half of it, since the shader adds
    // both directions.
    constexpr float fieldPerUv = 0.5f * SharedPages::Size * 127.f / 255.f / FieldSpread;
    std::string fragment = StandardFragment;
    const std::string name = "FIELD_PER_UV";
    fragment.replace(fragment.find(name), name.size(), fmt::format("{:.4f}", fieldPerUv));
    return std::make_unique<GlProgram>(StandardVertex, fragment, "standard");
}

GlMaterialProgram::GlMaterialProgram(const Shader& shader, int pass, const std::vector<std::string>& keywords)
    : GlProgram(VertexCode(shader, shader.Passes[size_t(pass)], keywords),
                FragmentCode(shader, shader.Passes[size_t(pass)], keywords), shader.Name)
{
    if (!IsValid())
        return;
    ScreenSize = Find("u_screenSize");
    ScreenPixel = Find("u_screenPixel");
    IsBlit = Find("u_isBlit");
    MainArea = Find("_MainTex_Area");
    MainOffsetScale = Find("_MainTex_ST");
    int unit = 1;
    if (shader.ReadsScreen)
        glUniform1i(Find("_Screen"), unit++);
    for (const ShaderProperty& property : shader.Properties)
    {
        if (property.Name == "_MainTex")
            continue;
        const std::string& name = property.Name;
        Slot slot{property.Id, property.Kind, Find(name.c_str())};
        if (property.Kind == PropertyKind::Texture)
        {
            glUniform1i(slot.Value, unit);
            slot.Value = unit++;
            slot.Area = Find((name + "_Area").c_str());
            slot.Page = Find((name + "_Page").c_str());
            slot.OffsetScale = Find((name + "_ST").c_str());
        }
        _slots.push_back(slot);
    }
}

} // namespace engine::draw
