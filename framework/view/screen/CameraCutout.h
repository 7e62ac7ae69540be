#pragma once

#include "engine/ui/Camera.h"
#include "framework/core/Engine.h"

namespace velk
{

// Lets the camera beside it show a part of its picture in a part of the screen. Both are given from 0 to 1.
class CameraCutout : public Component
{
public:
    static void Describe(TypeBuilder<CameraCutout>& type);

    bool AutoUpdate = false; // applied every frame
    Rect CameraCutoutRect{0, 0, 1, 1};
    Rect ViewportCutoutRect{0, 0, 1, 1};

    // What the cut-out is worked out from, and what is restored.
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
