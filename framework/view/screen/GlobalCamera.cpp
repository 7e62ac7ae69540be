#include "framework/view/screen/GlobalCamera.h"

namespace velk
{

void GlobalCamera::Describe(TypeBuilder<GlobalCamera>& type)
{
    type.Base<AServiceManager<GlobalCamera>>().Field("default", &GlobalCamera::DefaultBaseCamera,
                                                     Field::Main);
}

void GlobalCamera::SetOverrideBaseCamera(Camera* camera)
{
    if (camera == _overrideBaseCamera.Get())
        return;
    if (DefaultBaseCamera)
        DefaultBaseCamera->SetEnabled(!camera);
    const Ref<Camera> previous = _overrideBaseCamera;
    _overrideBaseCamera = camera;
    OnOverrideBaseCameraChanged(*this, previous);
}

// ---- Listeners ----------------------------------------------------------------------------------

void AGlobalCameraChangeListener::OnStart()
{
    Component::OnStart();
    if (Ref<GlobalCamera> global = AGame::Service<GlobalCamera>())
    {
        global->OnOverrideBaseCameraChanged.Add(
            {this, &AGlobalCameraChangeListener::OnOverrideBaseCameraChanged});
        Initialize(*global);
    }
}

void GlobalCameraLayerBehaviour::Describe(TypeBuilder<GlobalCameraLayerBehaviour>& type)
{
    type.Base<AViewBehaviour>().Field("mask", &GlobalCameraLayerBehaviour::_mask, Field::Main);
}

void GlobalCameraLayerBehaviour::OnShow()
{
    AViewBehaviour::OnShow();
    const Ref<GlobalCamera> global = AGame::Service<GlobalCamera>();
    if (Camera* camera = global ? global->ActiveCamera() : nullptr)
        camera->SetCullingMask(camera->CullingMask() | _mask);
}

void GlobalCameraLayerBehaviour::OnHide()
{
    const Ref<GlobalCamera> global = AGame::Service<GlobalCamera>();
    if (Camera* camera = global ? global->ActiveCamera() : nullptr)
        camera->SetCullingMask(camera->CullingMask() & ~_mask);
    AViewBehaviour::OnHide();
}

void GlobalCameraLinkToCanvas::Initialize(GlobalCamera& global)
{
    Get<Canvas>()->SetWorldCamera(global.ActiveCamera());
}

// ---- Overlays -----------------------------------------------------------------------------------

void ARegisterOverlay::Describe(TypeBuilder<ARegisterOverlay>& type)
{
    type.Base<AGlobalCameraChangeListener>().Field("inDefault", &ARegisterOverlay::RegisterInDefaultCamera);
}

void ARegisterOverlay::Initialize(GlobalCamera& global)
{
    const Camera* base = global.ActiveCamera();
    if (!base || (!RegisterInDefaultCamera && !global.OverrideBaseCamera()))
        return;
    for (Camera* overlay : Overlays())
        if (overlay != base && overlay->Depth() <= base->Depth())
            overlay->SetDepth(base->Depth() + 1);
}

void GlobalCameraRegisterOverlay::Describe(TypeBuilder<GlobalCameraRegisterOverlay>& type)
{
    type.Base<ARegisterOverlay>().Field("deactivateOnNoOverride",
                                        &GlobalCameraRegisterOverlay::DeactivateOnNoOverride);
}

void GlobalCameraRegisterOverlay::Initialize(GlobalCamera& global)
{
    ARegisterOverlay::Initialize(global);
    if (DeactivateOnNoOverride)
        Get<Camera>()->SetEnabled(global.OverrideBaseCamera());
}

// ---- Override -----------------------------------------------------------------------------------

void GlobalCameraOverride::Describe(TypeBuilder<GlobalCameraOverride>& type)
{
    type.Base<Component>().Field("camera", &GlobalCameraOverride::TargetCamera, Field::Main);
}

void GlobalCameraOverride::OnEnable()
{
    Component::OnEnable();
    if (Ref<GlobalCamera> global = AGame::Service<GlobalCamera>())
        global->SetOverrideBaseCamera(TargetCamera);
}

void GlobalCameraOverride::OnDisable()
{
    // Another one may have taken over.
    if (Ref<GlobalCamera> global = AGame::Service<GlobalCamera>();
        global && global->OverrideBaseCamera() == TargetCamera.Get())
        global->SetOverrideBaseCamera(nullptr);
    Component::OnDisable();
}

// ---- Translators --------------------------------------------------------------------------------

void AShownPositionTranslator::OnShow()
{
    AViewBehaviour::OnShow();
    AGame::RegisterService(typeid(*this), this);
}

void AShownPositionTranslator::OnHide()
{
    AGame::UnregisterService(typeid(*this), this);
    AViewBehaviour::OnHide();
}

glm::vec3 AShownPositionTranslator::WorldToViewport(glm::vec3 position) const
{
    const Camera* camera = GetCamera();
    return camera ? camera->WorldToViewport(position) : glm::vec3(0.f);
}

glm::vec3 AShownPositionTranslator::ViewportToWorld(glm::vec3 position) const
{
    const Camera* camera = GetCamera();
    return camera ? camera->ViewportToWorld(position) : glm::vec3(0.f);
}

glm::vec3 AShownPositionTranslator::WorldToScreen(glm::vec3 position) const
{
    const Camera* camera = GetCamera();
    return camera ? camera->WorldToScreen(position) : glm::vec3(0.f);
}

glm::vec3 AShownPositionTranslator::ScreenToWorld(glm::vec3 position) const
{
    const Camera* camera = GetCamera();
    return camera ? camera->ScreenToWorld(position) : glm::vec3(0.f);
}

void TopUIPositionTranslator::Describe(TypeBuilder<TopUIPositionTranslator>& type)
{
    type.Base<AShownPositionTranslator>().Field("canvas", &TopUIPositionTranslator::_canvas);
}

Camera* TopUIPositionTranslator::GetCamera() const
{
    const Canvas* canvas = _canvas ? _canvas.Get() : Get<Canvas>();
    return canvas ? canvas->WorldCamera() : nullptr;
}

void ViewCameraPositionTranslator::Describe(TypeBuilder<ViewCameraPositionTranslator>& type)
{
    type.Base<AShownPositionTranslator>().Field("camera", &ViewCameraPositionTranslator::_camera);
}

} // namespace velk
