#pragma once

#include <string>
#include <vector>

#include <glm/vec4.hpp>

#include "engine/ui/Graphic.h"
#include "engine/ui/Material.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/Texture.h"
#include "framework/core/Engine.h"

namespace velk
{

// The properties that effects change, whatever draws the object.
class IRendererWrapper
{
public:
    virtual ~IRendererWrapper() = default;

    virtual void SetSceneObject(SceneObject* object) = 0;
    virtual bool Inicialize() = 0; // looks for renderers
    virtual bool IsRendererSupport() const = 0;
    // Changes with the picture, its colour or its material.
    virtual std::string GetHasCodeWraper() const = 0;
    virtual void SetActive(bool active) = 0;
    // Where the picture lies on its texture: x, y, width, height.
    virtual glm::vec4 GetTextureCoords() const = 0;
    virtual Sprite* GetSprite() const = 0;
    virtual void SetRawImageTexture(Texture* texture) = 0;
    virtual void SetColor(const Color& color) = 0;
    virtual Color GetColor() const = 0; // white without a renderer
    virtual void SetMaterial(Material* material) = 0;
    virtual Material* GetMaterial() const = 0;
    virtual void SetSprite(Sprite* sprite) = 0;
    virtual void SetMaterialDefault() = 0;
};

// The image, the sprite or the raw image on one object, in this order.
class RendererWrapper : public IRendererWrapper
{
public:
    void SetSceneObject(SceneObject* object) override;
    bool Inicialize() override;
    bool IsRendererSupport() const override { return _renderer != nullptr; }
    bool IsEmpty() const { return !_renderer; }
    std::string GetHasCodeWraper() const override;
    void SetActive(bool active) override;
    glm::vec4 GetTextureCoords() const override;
    Sprite* GetSprite() const override;
    void SetRawImageTexture(Texture* texture) override;
    void SetColor(const Color& color) override;
    Color GetColor() const override;
    float GetAlpha() const { return _renderer ? _renderer->GetColor().A : 0.f; }
    void SetAlpha(float alpha);
    void SetMaterial(Material* material) override;
    Material* GetMaterial() const override;
    void SetSprite(Sprite* sprite) override;
    void SetMaterialDefault() override { SetMaterial(nullptr); }

private:
    Ref<SceneObject> _object;
    Ref<Graphic> _renderer;
};

// Every text, image, raw image and sprite on an object and below it, as last found by `Inicialize`.
class RendererWrapperGroup : public IRendererWrapper
{
public:
    void SetSceneObject(SceneObject* object) override;
    bool Inicialize() override;
    // These objects keep their own look. Takes effect with the next `Inicialize`.
    void SetIgnoreListSceneObjects(std::vector<Ref<SceneObject>> objects) { _ignored = std::move(objects); }
    bool IsRendererSupport() const override { return !_renderers.empty(); }
    std::string GetHasCodeWraper() const override;
    void SetActive(bool) override {}
    glm::vec4 GetTextureCoords() const override { return {0, 0, 1, 1}; }
    Sprite* GetSprite() const override { return nullptr; }
    void SetRawImageTexture(Texture*) override {}
    void SetColor(const Color& color) override;
    Color GetColor() const override; // of the object's own renderer, else of the first
    void SetAlpha(float alpha);
    void SetMaterial(Material* material) override; // texts keep theirs
    Material* GetMaterial() const override;        // of the first that isn't a text
    void SetSprite(Sprite*) override {}
    void SetMaterialDefault() override; // also restores their colours

private:
    struct RendererPair
    {
        Color DefaultColor;
        Ref<Graphic> Renderer;
        bool IsText = false;
        void Restore() const;
    };
    const Graphic* First() const { return _renderers.empty() ? nullptr : _renderers.front().Renderer; }

    std::vector<RendererPair> _renderers;
    Ref<SceneObject> _object;
    std::vector<Ref<SceneObject>> _ignored;
};

} // namespace velk
