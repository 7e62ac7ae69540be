#pragma once

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/core/AServiceManager.h"
#include "framework/core/scene/PositionTranslators.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// The camera that screens and windows share: the default one, unless it is temporarily overridden.
class GlobalCamera : public AServiceManager<GlobalCamera>
{
public:
    static void Describe(TypeBuilder<GlobalCamera>& type);

    Ref<Camera> DefaultBaseCamera;
    // Passes the previous override.
    Event<GlobalCamera&, Camera*> OnOverrideBaseCameraChanged;

    Camera* OverrideBaseCamera() const { return _overrideBaseCamera; }
    void SetOverrideBaseCamera(Camera* camera); // null restores the default one
    Camera* ActiveCamera() const
    {
        return _overrideBaseCamera ? _overrideBaseCamera.Get() : DefaultBaseCamera.Get();
    }

private:
    Ref<Camera> _overrideBaseCamera;
};

class AGlobalCameraChangeListener : public Component
{
public:
    static void Describe(TypeBuilder<AGlobalCameraChangeListener>& type) { type.Base<Component>(); }
    void OnStart() override;

protected:
    virtual void Initialize(GlobalCamera& global) = 0;
    virtual void OnOverrideBaseCameraChanged(GlobalCamera& global, Camera* previous) = 0;
};

// Makes the active camera see some more layers while this view is shown.
class GlobalCameraLayerBehaviour : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<GlobalCameraLayerBehaviour>& type);
    void OnShow() override;
    void OnHide() override;

private:
    uint32_t _mask = 0; // one bit per layer
};

// Renders the canvas next to it through the active camera.
class GlobalCameraLinkToCanvas : public AGlobalCameraChangeListener
{
protected:
    void Initialize(GlobalCamera& global) override;
    void OnOverrideBaseCameraChanged(GlobalCamera& global, Camera*) override { Initialize(global); }
};

// Keeps other cameras drawn on top of the active one, whichever that is.
class ARegisterOverlay : public AGlobalCameraChangeListener
{
public:
    static void Describe(TypeBuilder<ARegisterOverlay>& type);

    bool RegisterInDefaultCamera = false; // otherwise only while the default one is overridden

protected:
    void Initialize(GlobalCamera& global) override;
    void OnOverrideBaseCameraChanged(GlobalCamera& global, Camera*) override { Initialize(global); }
    virtual std::vector<Camera*> Overlays() const = 0;
};

// Registers the camera next to it.
class GlobalCameraRegisterOverlay : public ARegisterOverlay
{
public:
    static void Describe(TypeBuilder<GlobalCameraRegisterOverlay>& type);

    bool DeactivateOnNoOverride = false;

protected:
    void Initialize(GlobalCamera& global) override;
    std::vector<Camera*> Overlays() const override { return {Get<Camera>()}; }
};

// Registers every camera of the windows below it.
class WindowCamerasRegisterOverlay : public ARegisterOverlay
{
protected:
    std::vector<Camera*> Overlays() const override { return Owner().GetAllInChildren<Camera>(true); }
};

// Makes its camera the global one while it is enabled.
class GlobalCameraOverride : public Component
{
public:
    static void Describe(TypeBuilder<GlobalCameraOverride>& type);
    void OnEnable() override;
    void OnDisable() override;

    Ref<Camera> TargetCamera;
};

// ---- Position translators that are services only while they are shown -------------------------------------

class AShownPositionTranslator : public AViewBehaviour, public IWorldPositionTranslator
{
public:
    static void Describe(TypeBuilder<AShownPositionTranslator>& type) { type.Base<AViewBehaviour>(); }

    void OnShow() override;
    void OnHide() override;
    // Without a camera, each returns zero.
    glm::vec3 WorldToViewport(glm::vec3 position) const override;
    glm::vec3 ViewportToWorld(glm::vec3 position) const override;
    glm::vec3 WorldToScreen(glm::vec3 position) const override;
    glm::vec3 ScreenToWorld(glm::vec3 position) const override;

protected:
    virtual Camera* GetCamera() const = 0;
};

class TopUIPositionTranslator : public AShownPositionTranslator
{
public:
    static void Describe(TypeBuilder<TopUIPositionTranslator>& type);

protected:
    Camera* GetCamera() const override;

private:
    Ref<Canvas> _canvas; // if null, the canvas on its own object
};

class ViewCameraPositionTranslator : public AShownPositionTranslator
{
public:
    static void Describe(TypeBuilder<ViewCameraPositionTranslator>& type);

protected:
    Camera* GetCamera() const override { return _camera ? _camera.Get() : Get<Camera>(); }

private:
    Ref<Camera> _camera; // if null, the camera on its own object
};

} // namespace velk
