#include "engine/core/TestWorld.h"
#include "game/shell/hints/MutualExclusionGroup.h"

using namespace game;

namespace
{

struct Badge : Tracked, IMutuallyExclusiveInstance
{
    explicit Badge(int priority) : Priority(priority) {}
    bool IsActiveMutex() const override { return Shown; }
    void SetActiveMutex(bool active) override { Shown = active; }
    int GetPriorityForMutex() const override { return Priority; }
    int Priority;
    bool Shown = false;
};

struct MutualExclusionGroupTest : TestWorld
{
};

} // namespace

TEST_F(MutualExclusionGroupTest, OnlyTheMostImportantBadgeIsSeen)
{
    auto group = Make<MutualExclusionGroup>();
    auto quest = Make<Badge>(2), shop = Make<Badge>(0), wheel = Make<Badge>(1);
    for (const Ref<Badge>& badge : {quest, shop, wheel})
        group->RegisterView(*badge);
    EXPECT_TRUE(shop->Shown && !quest->Shown && !wheel->Shown);
    group->UnregisterView(shop);
    EXPECT_TRUE(!shop->Shown && wheel->Shown && !quest->Shown);
    wheel = nullptr; // destroyed without unregistering
    Frame();
    group->UnregisterView(nullptr);
    EXPECT_TRUE(quest->Shown);
}
