#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "framework/view/ViewTypes.h"
#include "framework/view/screen/GlobalCamera.h"

using namespace velk;

namespace
{

class GlobalCameraTest : public TestWorld
{
protected:
    static Camera& NewCamera(const char* name, float depth)
    {
        auto& camera = SceneObject::New(name).Add<Camera>();
        camera.SetDepth(depth);
        return camera;
    }
};

} // namespace

TEST_F(GlobalCameraTest, OverlaysStayAboveWhicheverCameraIsActive)
{
    auto& global = SceneObject::New("Global").Add<GlobalCamera>();
    global.DefaultBaseCamera = &NewCamera("Default", 0);
    Camera& overlay = NewCamera("Overlay", -1);
    overlay.Owner().Add<GlobalCameraRegisterOverlay>().DeactivateOnNoOverride = true;
    Frame();
    EXPECT_FALSE(overlay.IsEnabled());
    EXPECT_EQ(overlay.Depth(), -1);

    global.SetOverrideBaseCamera(&NewCamera("Override", 5));
    EXPECT_FALSE(global.DefaultBaseCamera->IsEnabled());
    EXPECT_TRUE(overlay.IsEnabled());
    EXPECT_GT(overlay.Depth(), 5);

    global.SetOverrideBaseCamera(nullptr);
    EXPECT_TRUE(global.DefaultBaseCamera->IsEnabled());
    EXPECT_FALSE(overlay.IsEnabled());
}
