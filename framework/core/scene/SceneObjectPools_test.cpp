#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/core/AGame.h"
#include "framework/core/scene/SceneObjectPools.h"

using namespace velk;

namespace
{

struct SceneObjectPoolsTest : TestWorld
{
    SceneObject& Root = SceneObject::New("Root");
};

} // namespace

TEST_F(SceneObjectPoolsTest, PoolsReuseTheLastReturnedCopyFirst)
{
    auto pools = Make<SceneObjectPools>();
    SceneObject& original = SceneObject::New("Coin");
    auto pool = pools->CreatePool("coins", &original, 2);
    EXPECT_FALSE(pools->CreatePool("coins", &original, 2));
    EXPECT_THROW(pools->CreatePool("none", nullptr, 2), ArgumentNull);

    SceneObject& a = pool->TakeOut(Root);
    SceneObject& b = pool->TakeOut(Root);
    EXPECT_TRUE(a.IsActive());
    pool->Recycle(a);
    EXPECT_FALSE(a.IsActive());
    pool->Recycle(b);
    EXPECT_EQ(&pool->TakeOut(), &b);
    EXPECT_EQ(&pool->TakeOut(), &a);

    pools->DestroyPool("coins");
    pool->Recycle(a); // too late: it stays as it is
    EXPECT_TRUE(a.IsActive());
    EXPECT_THROW(Make<PooledObjects>()->TakeOut(), Error);
}

TEST_F(SceneObjectPoolsTest, PoolsAreRegisteredOnlyOnce)
{
    Root.Add<RegisterGlobalSceneObjectPools>();
    Frame();
    Ref<SceneObjectPools> pools = AGame::Service<SceneObjectPools>();
    EXPECT_TRUE(pools);
    EXPECT_EQ(Root.Get<RegisterGlobalSceneObjectPools>(), nullptr);
    Root.Add<RegisterGlobalSceneObjectPools>();
    Frame();
    EXPECT_EQ(AGame::Service<SceneObjectPools>(), pools);
}
