#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/components/ViewComponentBehaviours.h"

using namespace velk;

namespace
{

struct ViewComponentTest : TestWorld
{
};

} // namespace

TEST_F(ViewComponentTest, AGroupTakesTouchesOnlyWhileItsViewIsShown)
{
    SceneObject& rootObject = SceneObject::New("root");
    auto& root = rootObject.Add<ParentViewBehaviour>();
    SceneObject& panel = SceneObject::New("panel", &rootObject);
    auto& group = panel.Add<CanvasGroup>();
    panel.Add<ViewCanvasGroupBehaviour>();
    root.OnShowView(nullptr);
    EXPECT_EQ(group.Alpha(), 1);
    EXPECT_TRUE(group.BlocksRaycasts());
    root.OnHideView(nullptr);
    EXPECT_EQ(group.Alpha(), 0);
    EXPECT_FALSE(group.BlocksRaycasts());
}
