#pragma once

#include "engine/ui/Camera.h"
#include "framework/core/Engine.h"

namespace velk
{

// Makes the camera next to it show part of its picture in part of the screen, both given from 0 to 1.
class CameraCutout : public Component
{
public:
    static void Describe(TypeBuilder<CameraCutout>& type);

    bool AutoUpdate = false; // applied every frame
    Rect CameraCutoutRect{0, 0, 1, 1};
    Rect ViewportCutoutRect{0, 0, 1, 1};

    // Stores the camera settings that the cut-out is computed from and that are restored later.
    void TakeSettingsSnapshot();
    void Apply();
    void RestoreSettingsSnapshot();

    void OnCreate() override { TakeSettingsSnapshot(); }
    void OnFrame() override;

private:
    struct Settings
    {
        float OrthographicSize = 0;
        float AspectRatio = 0;
        glm::vec3 Position{0};
        glm::quat Rotation{1, 0, 0, 0};
    };
    Settings _snapshot;
    Ref<Camera> _camera;
};

} // namespace velk
