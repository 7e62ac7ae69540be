#include <algorithm>
#include <map>
#include <unordered_map>

#include <epoxy/gl.h>
#include <glm/gtc/type_ptr.hpp>

#include "engine/base/Errors.h"
#include "engine/base/Log.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Material.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/gl/GlMesh.h"
#include "engine/draw/gl/GlProgram.h"
#include "engine/draw/gl/GlTexture.h"

namespace engine::draw
{
namespace
{

constexpr int UnusedTargetFrames = 120; // after that its memory is given back

GLenum FactorOf(BlendFactor factor)
{
    switch (factor)
    {
    case BlendFactor::Zero:
        return GL_ZERO;
    case BlendFactor::One:
        return GL_ONE;
    case BlendFactor::DestinationColor:
        return GL_DST_COLOR;
    case BlendFactor::SourceColor:
        return GL_SRC_COLOR;
    case BlendFactor::SourceAlpha:
        return GL_SRC_ALPHA;
    case BlendFactor::OneMinusSourceAlpha:
        return GL_ONE_MINUS_SRC_ALPHA;
    }
    return GL_ONE;
}

class GlRenderer final : public IRenderer
{
public:
    explicit GlRenderer(glm::ivec2 windowSize);

    TextureId CreateTexture(const TextureSpec& spec, TextureLoader loader) override;
    void UpdateTexture(TextureId texture, const TextureRegion& region,
                       std::span<const uint8_t> pixels) override;
    void ResetTexture(TextureId texture, const TextureSpec& spec) override;
    void DestroyTexture(TextureId texture) override { _textures.erase(texture); }
    glm::ivec2 SizeOf(TextureId texture) const override;

    TextureId AcquireTarget(glm::ivec2 size) override;
    void ReleaseTarget(TextureId target) override;

    MeshId CreateMesh() override;
    void UpdateVertices(MeshId mesh, uint32_t first, std::span<const Vertex> vertices) override;
    void UpdateExtras(MeshId mesh, uint32_t first, std::span<const VertexExtras> extras) override;
    void UpdateIndices(MeshId mesh, uint32_t first, std::span<const uint32_t> indices) override;
    void DestroyMesh(MeshId mesh) override { _meshes.erase(mesh); }

    void BeginPass(const PassSetup& setup) override;
    void Draw(const DrawCall& call) override;
    void EndPass() override { _isInPass = false; }
    void Blit(TextureId source, TextureId target, const Material* material, int shaderPass) override;
    Picture ReadBack(TextureId target) override;

    glm::ivec2 WindowSize() const override { return _windowSize; }
    void SetWindowSize(glm::ivec2 size) override;
    void BeginFrame() override;
    const FrameStats& Stats() const override { return _stats; }

private:
    GlTexture& Get(TextureId id);
    GlMesh& Get(MeshId id);
    GLuint FramebufferOf(TextureId target);
    void BindTexture(TextureId texture, int unit);

    const GlMaterialProgram* ProgramOf(const Material& material, int pass);
    void UseStandard(const glm::mat4& transform);
    bool UseMaterial(const Material& material, int pass, const glm::mat4& transform, bool isBlit);
    void SetValues(const GlMaterialProgram& program, const Material& material);
    void CopyScreen();
    void SetScissor(const std::optional<Rect>& scissor);
    void DrawWholeTarget(TextureId source, const Material* material, int pass);

    glm::ivec2 _windowSize{0};
    bool _hasWindow = false; // else the picture goes into `_ownScreen`
    std::unique_ptr<GlTexture> _ownScreen;

    struct Texture
    {
        TextureSpec Spec;
        std::unique_ptr<GlTexture> Pixels; // null while a loader waits for its texture to be drawn
        TextureLoader Load;
        int LastFrame = 0;
    };
    std::unordered_map<TextureId, Texture> _textures;
    std::unordered_map<MeshId, std::unique_ptr<GlMesh>> _meshes;
    uint32_t _nextId = 1;
    struct SpareTarget
    {
        std::unique_ptr<GlTexture> Texture;
        int SinceFrame;
    };
    std::vector<SpareTarget> _spareTargets;
    int _frame = 0;

    std::unique_ptr<GlProgram> _standard;
    std::map<std::string, std::unique_ptr<GlMaterialProgram>> _programs;
    std::unique_ptr<GlTexture> _white;
    std::unique_ptr<GlMesh> _wholeTarget;

    PassSetup _pass;
    glm::ivec2 _targetSize{0};
    bool _isInPass = false;
    std::unique_ptr<GlTexture> _screenCopy;
    bool _isScreenCopied = false; // valid for a run of draws that read the screen
    FrameStats _stats;
};

GlRenderer::GlRenderer(glm::ivec2 windowSize)
{
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glDisable(GL_DITHER);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    _hasWindow = glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE;
    SetWindowSize(windowSize);

    _standard = MakeStandardProgram();
    _white = std::make_unique<GlTexture>(TextureSpec{});
    constexpr uint8_t white[] = {255, 255, 255, 255};
    _white->Write({.Size = glm::ivec2(1)}, white);

    _wholeTarget = std::make_unique<GlMesh>();
    const Vertex corners[] = {{{-1.f, -1.f, 0.f}, {0.f, 0.f}},
                              {{1.f, -1.f, 0.f}, {1.f, 0.f}},
                              {{1.f, 1.f, 0.f}, {1.f, 1.f}},
                              {{-1.f, 1.f, 0.f}, {0.f, 1.f}}};
    constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
    _wholeTarget->WriteVertices(0, corners);
    _wholeTarget->WriteIndices(0, triangles);
}

// ---- Textures -------------------------------------------------------------------------------------------

GlTexture& GlRenderer::Get(TextureId id)
{
    const auto found = _textures.find(id);
    if (found == _textures.end())
        throw ArgumentError("The texture was destroyed or never made");
    Texture& texture = found->second;
    texture.LastFrame = _frame;
    if (!texture.Pixels)
    {
        texture.Pixels = std::make_unique<GlTexture>(texture.Spec);
        if (texture.Load)
            texture.Load(id);
    }
    return *texture.Pixels;
}

TextureId GlRenderer::CreateTexture(const TextureSpec& spec, TextureLoader loader)
{
    const auto id = TextureId(_nextId++);
    _textures[id] = {spec, nullptr, std::move(loader)};
    return id;
}

void GlRenderer::UpdateTexture(TextureId texture, const TextureRegion& region,
                               std::span<const uint8_t> pixels)
{
    Get(texture).Write(region, pixels);
    _stats.UploadedBytes += int(pixels.size());
}

void GlRenderer::ResetTexture(TextureId texture, const TextureSpec& spec)
{
    const auto found = _textures.find(texture);
    if (found == _textures.end())
        throw ArgumentError("The texture was destroyed or never made");
    found->second.Spec = spec;
    found->second.Pixels.reset();
}

glm::ivec2 GlRenderer::SizeOf(TextureId texture) const
{
    const auto found = _textures.find(texture);
    return found == _textures.end() ? _windowSize : found->second.Spec.Size;
}

void GlRenderer::BindTexture(TextureId texture, int unit)
{
    (_textures.contains(texture) ? Get(texture) : *_white).Bind(unit);
}

// Nothing tests depth, since canvases sort what they draw, so a depth buffer would only cost memory.
TextureId GlRenderer::AcquireTarget(glm::ivec2 size)
{
    const auto spare = std::ranges::find_if(
        _spareTargets, [&](const SpareTarget& target) { return target.Texture->Spec().Size == size; });
    if (spare == _spareTargets.end())
        return CreateTexture({.Size = size}, {});
    const auto id = TextureId(_nextId++);
    _textures[id] = {spare->Texture->Spec(), std::move(spare->Texture), {}, _frame};
    _spareTargets.erase(spare);
    return id;
}

void GlRenderer::ReleaseTarget(TextureId target)
{
    const auto found = _textures.find(target);
    if (found == _textures.end())
        return;
    if (found->second.Pixels)
        _spareTargets.push_back({std::move(found->second.Pixels), _frame});
    _textures.erase(found);
}

// ---- Meshes ---------------------------------------------------------------------------------------------

GlMesh& GlRenderer::Get(MeshId id)
{
    const auto found = _meshes.find(id);
    if (found == _meshes.end())
        throw ArgumentError("The mesh was destroyed or never made");
    return *found->second;
}

MeshId GlRenderer::CreateMesh()
{
    const auto id = MeshId(_nextId++);
    _meshes[id] = std::make_unique<GlMesh>();
    return id;
}

void GlRenderer::UpdateVertices(MeshId mesh, uint32_t first, std::span<const Vertex> vertices)
{
    Get(mesh).WriteVertices(first, vertices);
    _stats.UploadedBytes += int(vertices.size_bytes());
}

void GlRenderer::UpdateExtras(MeshId mesh, uint32_t first, std::span<const VertexExtras> extras)
{
    Get(mesh).WriteExtras(first, extras);
    _stats.UploadedBytes += int(extras.size_bytes());
}

void GlRenderer::UpdateIndices(MeshId mesh, uint32_t first, std::span<const uint32_t> indices)
{
    Get(mesh).WriteIndices(first, indices);
    _stats.UploadedBytes += int(indices.size_bytes());
}

// ---- Passes ---------------------------------------------------------------------------------------------

GLuint GlRenderer::FramebufferOf(TextureId target)
{
    if (target != TextureId::None)
        return Get(target).Framebuffer();
    return _hasWindow ? 0 : _ownScreen->Framebuffer();
}

void GlRenderer::SetWindowSize(glm::ivec2 size)
{
    size = glm::max(size, glm::ivec2(1));
    if (!_hasWindow && size != _windowSize)
    {
        _ownScreen.reset();
        _ownScreen = std::make_unique<GlTexture>(TextureSpec{.Size = size});
    }
    _windowSize = size;
}

void GlRenderer::BeginFrame()
{
    _stats = {};
    ++_frame;
    std::erase_if(_spareTargets, [this](const SpareTarget& target) {
        return _frame - target.SinceFrame > UnusedTargetFrames;
    });
    for (auto& [id, texture] : _textures)
        if (texture.Load && _frame - texture.LastFrame > FramesUntilEviction(texture.Spec.Size))
            texture.Pixels.reset();
}

void GlRenderer::BeginPass(const PassSetup& setup)
{
    if (_isInPass)
        throw Error("A pass began inside another");
    _isInPass = true;
    _isScreenCopied = false;
    _pass = setup;
    _targetSize = SizeOf(setup.Target);
    ++_stats.Passes;

    glBindFramebuffer(GL_FRAMEBUFFER, FramebufferOf(setup.Target));
    const Rect view = setup.Viewport.value_or(Rect({0.f, 0.f}, glm::vec2(_targetSize)));
    glViewport(GLint(view.Min.x), GLint(view.Min.y), GLsizei(view.Size.x), GLsizei(view.Size.y));
    glEnable(GL_BLEND);
    if (setup.Clear)
    {
        SetScissor(setup.Viewport);
        const glm::vec4 color = *setup.Clear;
        glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
        glClear(GL_COLOR_BUFFER_BIT);
    }
}

void GlRenderer::SetScissor(const std::optional<Rect>& scissor)
{
    if (!scissor)
        return glDisable(GL_SCISSOR_TEST);
    glEnable(GL_SCISSOR_TEST);
    const glm::ivec2 min(glm::round(scissor->Min)), size = glm::ivec2(glm::round(scissor->Max())) - min;
    glScissor(min.x, min.y, std::max(size.x, 0), std::max(size.y, 0));
}

void GlRenderer::Draw(const DrawCall& call)
{
    if (!_isInPass)
        throw Error("Drawing outside a pass");
    if (call.IndexCount == 0)
        return;
    const glm::mat4 transform =
        call.Transform ? _pass.ViewProjection * *call.Transform : _pass.ViewProjection;
    if (!call.Material || !UseMaterial(*call.Material, call.ShaderPass, transform, false))
    {
        UseStandard(transform);
        _isScreenCopied = false;
    }
    SetScissor(call.Scissor);
    BindTexture(call.Texture, 0);
    Get(call.Mesh).Bind();
    glDrawElements(GL_TRIANGLES, GLsizei(call.IndexCount), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(size_t(call.FirstIndex) * sizeof(uint32_t)));
    ++_stats.DrawCalls;
    _stats.Triangles += int(call.IndexCount / 3);
}

void GlRenderer::UseStandard(const glm::mat4& transform)
{
    _standard->Use();
    glUniformMatrix4fv(_standard->Transform, 1, GL_FALSE, glm::value_ptr(transform));
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

// ---- Materials ------------------------------------------------------------------------------------------

const GlMaterialProgram* GlRenderer::ProgramOf(const Material& material, int pass)
{
    const Shader& shader = *material.GetShader();
    if (pass < 0 || size_t(pass) >= shader.Passes.size())
        throw ArgumentOutOfRange("shaderPass", std::to_string(pass));
    std::vector<std::string> keywords;
    std::string key = fmt::format("{}/{}", static_cast<const void*>(&shader), pass);
    for (const std::string& keyword : shader.Keywords)
        if (material.IsKeywordOn(keyword) || Shaders::IsGlobalKeyword(keyword))
        {
            keywords.push_back(keyword);
            key += "/" + keyword;
        }
    std::unique_ptr<GlMaterialProgram>& program = _programs[key];
    if (!program)
        program = std::make_unique<GlMaterialProgram>(shader, pass, keywords);
    return program->IsValid() ? program.get() : nullptr;
}

bool GlRenderer::UseMaterial(const Material& material, int pass, const glm::mat4& transform, bool isBlit)
{
    const GlMaterialProgram* program = ProgramOf(material, pass);
    if (!program)
        return false;
    const bool readsScreen = material.GetShader()->ReadsScreen;
    if (readsScreen && !_isScreenCopied)
        CopyScreen();
    _isScreenCopied = readsScreen;

    program->Use();
    glUniformMatrix4fv(program->Transform, 1, GL_FALSE, glm::value_ptr(transform));
    glUniform1f(program->IsBlit, isBlit ? 1.f : 0.f);
    const float screenWidth = float(_windowSize.x) / Graphics::PixelScale();
    glUniform1f(program->ScreenPixel, screenWidth / float(_targetSize.x));
    if (readsScreen)
    {
        _screenCopy->Bind(1);
        glUniform2f(program->ScreenSize, float(_targetSize.x), float(_targetSize.y));
    }
    SetValues(*program, material);
    const BlendMode blend = material.Blend();
    glBlendFuncSeparate(FactorOf(blend.Source), FactorOf(blend.Destination), GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    return true;
}

void GlRenderer::SetValues(const GlMaterialProgram& program, const Material& material)
{
    constexpr PropertyId mainTexture = PropertyIdOf("_MainTex");
    const TextureView picture = material.Texture(mainTexture);
    const glm::vec2 offset = material.TextureOffset(mainTexture), scale = material.TextureScale(mainTexture);
    const bool hasOwnPicture =
        picture.Texture != TextureId::None || offset != glm::vec2(0.f) || scale != glm::vec2(1.f);
    const Rect area = hasOwnPicture ? picture.Area : Rect{};
    glUniform4f(program.MainArea, area.Min.x, area.Min.y, area.Size.x, area.Size.y);
    glUniform4f(program.MainOffsetScale, offset.x, offset.y, scale.x, scale.y);
    for (const GlMaterialProgram::Slot& slot : program.Slots())
        switch (slot.Kind)
        {
        case PropertyKind::Int:
            glUniform1i(slot.Value, material.Int(slot.Id));
            break;
        case PropertyKind::Float:
            glUniform1f(slot.Value, material.Float(slot.Id));
            break;
        case PropertyKind::Color:
        case PropertyKind::Vector:
            glUniform4fv(slot.Value, 1, glm::value_ptr(material.Vector(slot.Id)));
            break;
        case PropertyKind::Texture:
        {
            const TextureView view = material.Texture(slot.Id);
            const glm::vec2 offset = material.TextureOffset(slot.Id), scale = material.TextureScale(slot.Id);
            BindTexture(view.Texture, slot.Value);
            glUniform4f(slot.Area, view.Area.Min.x, view.Area.Min.y, view.Area.Size.x, view.Area.Size.y);
            glUniform4f(slot.OffsetScale, offset.x, offset.y, scale.x, scale.y);
            glUniform1f(slot.Page, float(view.Page));
            break;
        }
        }
}

void GlRenderer::CopyScreen()
{
    if (!_screenCopy || _screenCopy->Spec().Size != _targetSize)
        _screenCopy = std::make_unique<GlTexture>(TextureSpec{.Size = _targetSize});
    _screenCopy->Bind(1);
    glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, 0, 0, 0, _targetSize.x, _targetSize.y);
}

// ---- Whole pictures -------------------------------------------------------------------------------------

void GlRenderer::Blit(TextureId source, TextureId target, const Material* material, int shaderPass)
{
    if (_isInPass)
        throw Error("A blit inside a pass");
    _isScreenCopied = false;
    if (source == TextureId::None && _hasWindow)
    {
        // The window's own picture can't be bound as a texture.
        const TextureId copy = AcquireTarget(_windowSize);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
        Get(copy).Bind(0);
        glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, 0, 0, 0, _windowSize.x, _windowSize.y);
        Blit(copy, target, material, shaderPass);
        return ReleaseTarget(copy);
    }

    _targetSize = SizeOf(target);
    glBindFramebuffer(GL_FRAMEBUFFER, FramebufferOf(target));
    glViewport(0, 0, _targetSize.x, _targetSize.y);
    SetScissor({});
    glDisable(GL_BLEND);
    DrawWholeTarget(source, material, shaderPass);
}

void GlRenderer::DrawWholeTarget(TextureId source, const Material* material, int pass)
{
    const glm::mat4 identity(1.f);
    if (!material || !UseMaterial(*material, pass, identity, true))
        UseStandard(identity);
    if (source == TextureId::None)
        _ownScreen->Bind(0);
    else
        BindTexture(source, 0);
    _wholeTarget->Bind();
    glDrawElements(GL_TRIANGLES, 6, GL_UNSIGNED_INT, nullptr);
    ++_stats.DrawCalls;
}

Picture GlRenderer::ReadBack(TextureId target)
{
    const glm::ivec2 size = SizeOf(target);
    Picture picture{size, std::vector<uint8_t>(size_t(size.x) * size_t(size.y) * 4)};
    glBindFramebuffer(GL_FRAMEBUFFER, FramebufferOf(target));
    glReadPixels(0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, picture.Pixels.data());
    return picture;
}

} // namespace

std::unique_ptr<IRenderer> CreateGlRenderer(glm::ivec2 windowSize)
{
    if (epoxy_is_desktop_gl() || epoxy_gl_version() < 30)
    {
        log::Error("[GlRenderer] OpenGL ES 3 is needed, but this is \"{}\"; nothing will be drawn",
                   reinterpret_cast<const char*>(glGetString(GL_VERSION)));
        return nullptr;
    }
    return std::make_unique<GlRenderer>(windowSize);
}

} // namespace engine::draw
