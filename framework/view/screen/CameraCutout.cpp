#include "framework/view/screen/CameraCutout.h"

namespace velk
{
namespace
{

constexpr float MinCutoutSize = 0.0001f; // a cut-out without any area has no aspect

} // namespace

void CameraCutout::Describe(TypeBuilder<CameraCutout>& type)
{
    type.Base<Component>()
        .Field("autoUpdate", &CameraCutout::AutoUpdate)
        .Field("picture", &CameraCutout::CameraCutoutRect)
        .Field("screen", &CameraCutout::ViewportCutoutRect);
}

void CameraCutout::OnFrame()
{
    if (AutoUpdate)
        Apply();
}

void CameraCutout::TakeSettingsSnapshot()
{
    _camera = Get<Camera>();
    if (_camera)
        _snapshot = {_camera->OrthographicSize(), _camera->Aspect(), Owner().Position(), Owner().Rotation()};
}

void CameraCutout::Apply()
{
    if (!_camera)
        return;
    const glm::vec2 size = glm::max(CameraCutoutRect.Size, glm::vec2(MinCutoutSize));
    _camera->SetViewport(ViewportCutoutRect);
    _camera->SetOrthographicSize(size.y * _snapshot.OrthographicSize);
    _camera->SetAspect(size.x / size.y * _snapshot.AspectRatio);

    // The camera moves to the middle of the part that it shows.
    const glm::vec2 halfPicture = _snapshot.OrthographicSize * glm::vec2(_snapshot.AspectRatio, 1);
    const glm::vec2 shift = halfPicture * (CameraCutoutRect.Min * 2.f + CameraCutoutRect.Size - 1.f);
    Owner().SetPosition(_snapshot.Position + _snapshot.Rotation * glm::vec3(shift, 0));
}

void CameraCutout::RestoreSettingsSnapshot()
{
    if (!_camera)
        return;
    _camera->SetViewport({0, 0, 1, 1});
    _camera->SetOrthographicSize(_snapshot.OrthographicSize);
    _camera->SetAspect(_snapshot.AspectRatio);
    Owner().SetPosition(_snapshot.Position);
    Owner().SetRotation(_snapshot.Rotation);
}

} // namespace velk
