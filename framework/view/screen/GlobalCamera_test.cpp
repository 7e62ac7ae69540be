#include <array>

#include <gtest/gtest.h>

#include "framework/view/ViewWorld.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/screen/GlobalCamera.h"

using namespace velk;

namespace
{

class GlobalCameraTest : public ViewWorld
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

TEST_F(GlobalCameraTest, CanvasAndLayersFollowAnOverridingCamera)
{
    Open(R"({ "/Default": { "Camera": { "cullingMask": 1 } },
              "/Workshop": { "Camera": { "cullingMask": 1 } },
              "/Global": { "GlobalCamera": "Default" },
              "/Canvas": { "Canvas": {}, "GlobalCameraLinkToCanvas": {} },
              "/Override": { "active": false, "GlobalCameraOverride": "Workshop" },
              "/View": { "ParentViewBehaviour": {}, "GlobalCameraLayerBehaviour": 8 } })");
    auto* defaultCamera = Scenes::FindObject("Default")->Get<Camera>();
    auto* workshop = Scenes::FindObject("Workshop")->Get<Camera>();
    auto& canvas = Find<Canvas>();
    EXPECT_EQ(canvas.WorldCamera(), defaultCamera);

    SceneObject& overrideObject = Find<GlobalCameraOverride>().Owner();
    overrideObject.SetActive(true);
    EXPECT_EQ(canvas.WorldCamera(), workshop);
    Find<ParentViewBehaviour>().OnShowView(nullptr);
    EXPECT_EQ(workshop->CullingMask(), 9u);
    EXPECT_EQ(defaultCamera->CullingMask(), 1u);
    Find<ParentViewBehaviour>().OnHideView(nullptr);
    EXPECT_EQ(workshop->CullingMask(), 1u);
    overrideObject.SetActive(false);
    EXPECT_EQ(canvas.WorldCamera(), defaultCamera);

    // An override that has been replaced leaves the newer one in place.
    overrideObject.SetActive(true);
    Find<GlobalCamera>().SetOverrideBaseCamera(&NewCamera("Garage", 0));
    overrideObject.SetActive(false);
    EXPECT_EQ(canvas.WorldCamera()->ObjectName(), "Garage");
}

TEST_F(GlobalCameraTest, TranslatorsAreRegisteredOnlyWhileShown)
{
    Open(R"({ "/Eye": { "Camera": {} },
              "/View": { "ParentViewBehaviour": {},
                         "/Top": { "Canvas": { "camera": "Eye" }, "TopUIPositionTranslator": {} },
                         "/Own": { "ViewCameraPositionTranslator": { "camera": "Eye" } } } })");
    const auto services = [] {
        return std::array<Ref<AShownPositionTranslator>, 2>{AGame::Service<TopUIPositionTranslator>(),
                                                            AGame::Service<ViewCameraPositionTranslator>()};
    };
    for (const auto& translator : services())
        EXPECT_FALSE(translator);

    auto& view = Find<ParentViewBehaviour>();
    view.OnShowView(nullptr);
    const glm::vec3 position{1, 2, 10};
    const glm::vec3 screenPosition = Find<Camera>().WorldToScreen(position);
    for (const auto& translator : services())
    {
        ASSERT_TRUE(translator);
        EXPECT_EQ(translator->WorldToScreen(position), screenPosition);
        EXPECT_LT(glm::distance(translator->ScreenToWorld(screenPosition), position), 1e-3f);
    }
    DestroyImmediate(&Find<Camera>().Owner());
    for (const auto& translator : services())
        EXPECT_EQ(translator->WorldToScreen(position), glm::vec3(0)) << "nothing sees it";

    view.OnHideView(nullptr);
    for (const auto& translator : services())
        EXPECT_FALSE(translator);
}
