#include "framework/effects/material/RendererWrapper.h"

#include <algorithm>

#include <fmt/format.h>

#include "engine/ui/Image.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Text.h"
#include "engine/world/SpriteRenderer.h"

namespace velk
{
namespace
{

std::string AppearanceKey(const Graphic& renderer)
{
    const draw::Color32 color = draw::Color32::From(renderer.GetColor().ToVector());
    const draw::TextureView view = renderer.TextureOfMesh();
    return fmt::format("{}{:02X}{:02X}{:02X}{:02X}:{}/{}/{}/{}{}",
                       static_cast<const void*>(renderer.GetMaterial()), color.R, color.G, color.B, color.A,
                       uint32_t(view.Texture), view.Page, view.Area.Min.x, view.Area.Min.y,
                       renderer.GetType().Name());
}

} // namespace

// ---- A single renderer ----------------------------------------------------------------------------------

void RendererWrapper::SetSceneObject(SceneObject* object)
{
    _object = object;
    Inicialize();
}

bool RendererWrapper::Inicialize()
{
    if (!_renderer && _object)
        _renderer = _object->Get<Image>();
    if (!_renderer && _object)
        _renderer = _object->Get<SpriteRenderer>();
    if (!_renderer && _object)
        _renderer = _object->Get<RawImage>();
    return IsRendererSupport();
}

std::string RendererWrapper::GetHasCodeWraper() const
{
    return _renderer ? AppearanceKey(*_renderer) : "null";
}

void RendererWrapper::SetActive(bool active)
{
    if (_renderer)
        _renderer->SetEnabled(active);
}

glm::vec4 RendererWrapper::GetTextureCoords() const
{
    const Sprite* sprite = GetSprite();
    const Rect area = sprite ? sprite->View().Area : Rect{0, 0, 1, 1};
    return {area.Min, area.Size};
}

Sprite* RendererWrapper::GetSprite() const
{
    if (auto* image = dynamic_cast<Image*>(_renderer.Get()))
        return image->GetSprite();
    if (auto* sprite = dynamic_cast<SpriteRenderer*>(_renderer.Get()))
        return sprite->GetSprite();
    return nullptr;
}

void RendererWrapper::SetSprite(Sprite* sprite)
{
    if (auto* image = dynamic_cast<Image*>(_renderer.Get()))
        image->SetSprite(sprite);
    else if (auto* spriteRenderer = dynamic_cast<SpriteRenderer*>(_renderer.Get()))
        spriteRenderer->SetSprite(sprite);
    else
        SetRawImageTexture(sprite ? sprite->AsTexture() : nullptr);
}

void RendererWrapper::SetRawImageTexture(Texture* texture)
{
    if (auto* raw = dynamic_cast<RawImage*>(_renderer.Get()))
        raw->SetTexture(texture);
}

void RendererWrapper::SetColor(const Color& color)
{
    if (_renderer)
        _renderer->SetColor(color);
}

Color RendererWrapper::GetColor() const
{
    return _renderer ? _renderer->GetColor() : Color();
}

void RendererWrapper::SetAlpha(float alpha)
{
    if (_renderer)
        _renderer->SetAlpha(alpha);
}

void RendererWrapper::SetMaterial(Material* material)
{
    if (_renderer)
        _renderer->SetMaterial(material);
}

Material* RendererWrapper::GetMaterial() const
{
    return _renderer ? _renderer->GetMaterial() : nullptr;
}

// ---- All renderers below an object ----------------------------------------------------------------------

void RendererWrapperGroup::RendererPair::Restore() const
{
    if (!Renderer)
        return;
    Renderer->SetMaterial(nullptr);
    Renderer->SetColor(DefaultColor);
}

void RendererWrapperGroup::SetSceneObject(SceneObject* object)
{
    _object = object;
    Inicialize();
}

bool RendererWrapperGroup::Inicialize()
{
    _renderers.clear();
    if (!_object)
        return false;
    const auto collect = [this](const auto& renderers, bool isText) {
        for (Graphic* renderer : renderers)
            _renderers.push_back({renderer->GetColor(), renderer, isText});
    };
    collect(_object->GetAllInChildren<AText>(true), true);
    collect(_object->GetAllInChildren<Image>(true), false);
    collect(_object->GetAllInChildren<RawImage>(true), false);
    collect(_object->GetAllInChildren<SpriteRenderer>(true), false);

    const auto ownRenderer = std::ranges::find(
        _renderers, _object.Get(), [](const RendererPair& pair) { return &pair.Renderer->Owner(); });
    if (ownRenderer != _renderers.end())
        std::swap(*ownRenderer, _renderers.front());

    std::erase_if(_renderers, [this](const RendererPair& pair) {
        const bool isIgnored = std::ranges::any_of(_ignored, [&](const Ref<SceneObject>& object) {
            return object && object == &pair.Renderer->Owner();
        });
        if (isIgnored)
            pair.Restore();
        return isIgnored;
    });
    return false;
}

std::string RendererWrapperGroup::GetHasCodeWraper() const
{
    return fmt::format("{}:{}", First() ? AppearanceKey(*First()) : "null", _renderers.size());
}

void RendererWrapperGroup::SetColor(const Color& color)
{
    for (const RendererPair& pair : _renderers)
        if (pair.Renderer)
            pair.Renderer->SetColor(color);
}

Color RendererWrapperGroup::GetColor() const
{
    return First() ? First()->GetColor() : Color();
}

void RendererWrapperGroup::SetAlpha(float alpha)
{
    for (const RendererPair& pair : _renderers)
        if (pair.Renderer)
            pair.Renderer->SetAlpha(alpha);
}

void RendererWrapperGroup::SetMaterial(Material* material)
{
    for (const RendererPair& pair : _renderers)
        if (pair.Renderer && !pair.IsText)
            pair.Renderer->SetMaterial(material);
}

Material* RendererWrapperGroup::GetMaterial() const
{
    for (const RendererPair& pair : _renderers)
        if (pair.Renderer && !pair.IsText)
            return pair.Renderer->GetMaterial();
    return nullptr;
}

void RendererWrapperGroup::SetMaterialDefault()
{
    for (const RendererPair& pair : _renderers)
        pair.Restore();
}

} // namespace velk
