#include "framework/core/scene/PositionTranslators.h"

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"

namespace velk
{

// ---- ATranslatorService --------------------------------------------------------------------------

void ATranslatorService::Describe(TypeBuilder<ATranslatorService>& type)
{
    type.Base<Component>().Field("registerAsService", &ATranslatorService::_registerAsService);
}

void ATranslatorService::SetRegisterAsService(bool value)
{
    _registerAsService = value;
    UpdateRegistration(value);
}

void ATranslatorService::UpdateRegistration(bool registered)
{
    TypeKey type = typeid(*this);
    if (!registered)
        AGame::UnregisterService(type, this);
    else if (AGame::Service(type).Get() != this)
        AGame::RegisterService(type, this);
}

// ---- Cameras -------------------------------------------------------------------------------------

void ACameraPositionTranslator::Describe(TypeBuilder<ACameraPositionTranslator>& type)
{
    type.Base<ATranslatorService>().Field("Camera", &ACameraPositionTranslator::_camera);
}

void ACameraPositionTranslator::OnCreate()
{
    if (!_camera)
        _camera = Get<Camera>();
    ATranslatorService::OnCreate();
}

glm::vec3 ACameraPositionTranslator::WorldToViewport(glm::vec3 position) const
{
    return _camera->WorldToViewport(position);
}

glm::vec3 ACameraPositionTranslator::ViewportToWorld(glm::vec3 position) const
{
    return _camera->ViewportToWorld(position);
}

glm::vec3 ACameraPositionTranslator::WorldToScreen(glm::vec3 position) const
{
    return _camera->WorldToScreen(position);
}

glm::vec3 ACameraPositionTranslator::ScreenToWorld(glm::vec3 position) const
{
    return _camera->ScreenToWorld(position);
}

// ---- Canvases ------------------------------------------------------------------------------------

void ACanvasPositionTranslator::Describe(TypeBuilder<ACanvasPositionTranslator>& type)
{
    type.Base<ATranslatorService>()
        .Field("Canvas", &ACanvasPositionTranslator::_canvas)
        .Field("ClampToPlane", &ACanvasPositionTranslator::ClampToPlane);
}

void ACanvasPositionTranslator::OnCreate()
{
    if (!_canvas)
        _canvas = Get<Canvas>();
    ATranslatorService::OnCreate();
}

Camera* ACanvasPositionTranslator::WorldCamera() const
{
    return _canvas->WorldCamera();
}

glm::vec3 ACanvasPositionTranslator::ClampToCanvasPlane(bool clampToPlane, glm::vec3 position) const
{
    if (clampToPlane)
        position.z = _canvas->Owner().LocalPosition().z;
    return position;
}

glm::vec3 ACanvasPositionTranslator::WorldToViewport(glm::vec3 position) const
{
    Camera* camera = WorldCamera();
    return camera ? camera->WorldToViewport(position) : glm::vec3(0.f);
}

glm::vec3 ACanvasPositionTranslator::WorldToScreen(glm::vec3 position) const
{
    Camera* camera = WorldCamera();
    return camera ? camera->WorldToScreen(position) : glm::vec3(0.f);
}

glm::vec3 ACanvasPositionTranslator::ViewportToWorld(bool clampToPlane, glm::vec3 position) const
{
    Camera* camera = WorldCamera();
    return camera ? camera->ViewportToWorld(ClampToCanvasPlane(clampToPlane, position)) : glm::vec3(0.f);
}

glm::vec3 ACanvasPositionTranslator::ScreenToWorld(bool clampToPlane, glm::vec3 position) const
{
    Camera* camera = WorldCamera();
    return camera ? camera->ScreenToWorld(ClampToCanvasPlane(clampToPlane, position)) : glm::vec3(0.f);
}

glm::vec3 TransformPositionToUISpace(glm::vec3 worldPosition, const Camera& worldCamera, const Canvas& canvas)
{
    glm::vec3 screen = worldCamera.WorldToScreen(worldPosition);
    screen.z = canvas.Owner().LocalPosition().z;
    return canvas.WorldCamera()->ScreenToWorld(screen);
}

// ---- Rectangles ----------------------------------------------------------------------------------

glm::vec3 ScreenPositionTranslator::ViewportToScreen(glm::vec3 position) const
{
    glm::vec2 size = Owner().Size();
    return {position.x * size.x - size.x * 0.5f, position.y * size.y - size.y * 0.5f, position.z};
}

glm::vec3 ScreenPositionTranslator::ScreenToViewport(glm::vec3 position) const
{
    glm::vec2 size = Owner().Size();
    return {(position.x + size.x * 0.5f) / size.x, (position.y + size.y * 0.5f) / size.y, position.z};
}

} // namespace velk
