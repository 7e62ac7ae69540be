#pragma once

#include <glm/vec3.hpp>

#include "engine/core/Component.h"
#include "framework/core/AGame.h"

namespace engine
{
class Camera;
class Canvas;
} // namespace engine

// Conversions between the world, the screen (pixels) and the viewport (0 to 1) for callers that don't
// know which camera or canvas is meant: each translator is a service of the game object.
namespace velk
{

class IPositionTranslator
{
public:
    virtual ~IPositionTranslator() = default;
    virtual glm::vec3 WorldToViewport(glm::vec3 position) const = 0;
    virtual glm::vec3 ViewportToWorld(glm::vec3 position) const = 0;
    virtual glm::vec3 WorldToScreen(glm::vec3 position) const = 0;
    virtual glm::vec3 ScreenToWorld(glm::vec3 position) const = 0;
};

// Marks a translator of the game's world.
class IWorldPositionTranslator : public virtual IPositionTranslator
{
};

class IScreenPositionTranslator
{
public:
    virtual ~IScreenPositionTranslator() = default;
    virtual glm::vec3 ViewportToScreen(glm::vec3 position) const = 0;
    virtual glm::vec3 ScreenToViewport(glm::vec3 position) const = 0;
};

// A component that can be registered as a service under its own class.
class ATranslatorService : public Component
{
public:
    static void Describe(TypeBuilder<ATranslatorService>& type);

    bool RegisterAsService() const { return _registerAsService; }
    void SetRegisterAsService(bool value);

    void OnCreate() override { UpdateRegistration(_registerAsService); }
    void OnDestroy() override { UpdateRegistration(false); }

protected:
    bool _registerAsService = false;

private:
    void UpdateRegistration(bool registered);
};

// Converts through a camera: the one on its own object unless another is set.
class ACameraPositionTranslator : public ATranslatorService, public virtual IPositionTranslator
{
public:
    static void Describe(TypeBuilder<ACameraPositionTranslator>& type);

    glm::vec3 WorldToViewport(glm::vec3 position) const override;
    glm::vec3 ViewportToWorld(glm::vec3 position) const override;
    glm::vec3 WorldToScreen(glm::vec3 position) const override;
    glm::vec3 ScreenToWorld(glm::vec3 position) const override;
    void OnCreate() override;

private:
    Ref<Camera> _camera;
};

// Converts through a canvas's camera. Without a camera every conversion returns zero.
class ACanvasPositionTranslator : public ATranslatorService, public virtual IPositionTranslator
{
public:
    static void Describe(TypeBuilder<ACanvasPositionTranslator>& type);

    bool ClampToPlane = true; // points converted to the world lie on the canvas, whatever their depth

    glm::vec3 WorldToViewport(glm::vec3 position) const override;
    glm::vec3 WorldToScreen(glm::vec3 position) const override;
    glm::vec3 ViewportToWorld(glm::vec3 position) const override
    {
        return ViewportToWorld(ClampToPlane, position);
    }
    glm::vec3 ScreenToWorld(glm::vec3 position) const override
    {
        return ScreenToWorld(ClampToPlane, position);
    }
    glm::vec3 ViewportToWorld(bool clampToPlane, glm::vec3 position) const;
    glm::vec3 ScreenToWorld(bool clampToPlane, glm::vec3 position) const;
    void OnCreate() override;

private:
    Camera* WorldCamera() const;
    glm::vec3 ClampToCanvasPlane(bool clampToPlane, glm::vec3 position) const;
    Ref<Canvas> _canvas;
};

// Always registered; the latest one counts.
class CameraPositionTranslator : public ACameraPositionTranslator, public IWorldPositionTranslator
{
public:
    CameraPositionTranslator() { _registerAsService = true; }
};

class WorldPositionTranslator : public ACameraPositionTranslator, public IWorldPositionTranslator
{
public:
    WorldPositionTranslator() { _registerAsService = true; }
};

// Screen positions are relative to the centre of its own rectangle.
class ScreenPositionTranslator : public Component, public IScreenPositionTranslator
{
public:
    glm::vec3 ViewportToScreen(glm::vec3 position) const override;
    glm::vec3 ScreenToViewport(glm::vec3 position) const override;
    void OnCreate() override { AGame::RegisterService<IScreenPositionTranslator>(this); }
    void OnDestroy() override { AGame::UnregisterService<IScreenPositionTranslator>(this); }
};

// Converts a world position that one camera sees to a position on a canvas with its own camera.
glm::vec3 TransformPositionToUISpace(glm::vec3 worldPosition, const Camera& worldCamera,
                                     const Canvas& canvas);

} // namespace velk
