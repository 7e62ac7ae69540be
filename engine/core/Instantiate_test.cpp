#include <gmock/gmock.h>

#include "engine/core/SceneTree.h"
#include "engine/core/SpawnPool.h"
#include "engine/core/TestWorld.h"

using namespace engine;
using testing::ElementsAre;
using testing::HasSubstr;

namespace
{

std::vector<std::string> HookCalls;

struct Price : Tracked
{
    static void Describe(TypeBuilder<Price>& type) { type.Field("coins", &Price::Coins); }
    int Coins = 0;
};

class Entry : public Component, public ISpawnable
{
public:
    static void Describe(TypeBuilder<Entry>& type)
    {
        type.Base<Component>()
            .Field("label", &Entry::Label)
            .Field("outside", &Entry::Outside)
            .Field("price", &Entry::ItsPrice)
            .Field("numbers", &Entry::Numbers);
    }
    void OnCreate() override { HookCalls.push_back("create " + std::to_string(Numbers.size())); }
    void OnSpawned() override { HookCalls.push_back("spawned"); }
    void OnDespawned() override
    {
        HookCalls.push_back(Owner().IsActive() ? "despawned" : "despawned too late");
    }
    void OnParked() override { HookCalls.push_back("parked"); }

    Ref<SceneObject> Label;
    Ref<SceneObject> Outside;
    Ref<Price> ItsPrice;
    std::vector<int> Numbers;
    int NotStored = 1;
};

class InstantiateTest : public TestWorld
{
protected:
    InstantiateTest() : Template(SceneTree::NewTemplate("entry", true)), Outside(SceneObject::New("outside"))
    {
        Template.SetSizeDelta({30, 40});
        auto& entry = Template.Add<Entry>();
        entry.Label = &SceneObject::New("label", &Template, true);
        entry.Outside = &Outside;
        entry.ItsPrice = Make<Price>();
        entry.ItsPrice->Coins = 7;
        entry.Numbers = {1, 2, 3};
        entry.NotStored = 9;
        HookCalls.clear();
    }
    SceneObject& Template;
    SceneObject& Outside;
};

} // namespace

TEST_F(InstantiateTest, CopiesFieldsAndRedirectsInnerReferences)
{
    SceneObject& parent = SceneObject::New("parent");
    parent.SetLocalPosition({100, 0, 0});
    SceneObject& copy = Instantiate(Template, &parent);
    auto& entry = *copy.Get<Entry>();

    EXPECT_THAT(HookCalls, ElementsAre("create 3")); // run inside the call, with all fields set
    EXPECT_EQ(copy.Name(), "entry");
    EXPECT_EQ(copy.Size(), glm::vec2(30, 40));
    EXPECT_EQ(entry.Label, &copy.Child(0));
    EXPECT_EQ(entry.Outside, &Outside);
    EXPECT_EQ(entry.NotStored, 1);
    entry.ItsPrice->Coins = 8;
    EXPECT_EQ(Template.Get<Entry>()->ItsPrice->Coins, 7);
    EXPECT_FALSE(Template.IsActive());
    EXPECT_FALSE(copy.Child(0).IsTemplate());

    EXPECT_EQ(Instantiate(Template, {5, 6, 0}, glm::quat(1, 0, 0, 0), &parent).Position(),
              glm::vec3(5, 6, 0));

    Template.SetActive(false);
    HookCalls.clear();
    EXPECT_FALSE(Instantiate(Ref<Entry>(Template.Get<Entry>())).Owner().IsActive());
    EXPECT_TRUE(HookCalls.empty());
    EXPECT_EQ(Template.GetInChildren<Entry>(true), Template.Get<Entry>());
}

TEST_F(InstantiateTest, PoolsReuseTheirCopies)
{
    auto& pool = SceneObject::New("pool").Add<SpawnPool>();
    pool.Register({&Template, 1});
    EXPECT_TRUE(HookCalls.empty());

    SceneObject& first = pool.Spawn(Template, &Outside);
    EXPECT_THAT(HookCalls, ElementsAre("create 3", "spawned"));
    EXPECT_EQ(first.Parent(), &Outside);
    first.SetLocalScale(0);
    HookCalls.clear();
    pool.Despawn(first);
    pool.Despawn(first);
    EXPECT_THAT(HookCalls, ElementsAre("despawned", "parked"));
    EXPECT_EQ(first.Parent(), &pool.Owner());
    EXPECT_FALSE(first.IsActive());

    EXPECT_EQ(&pool.Spawn(Template, &Outside), &first);
    EXPECT_EQ(first.LocalScale(), glm::vec3(1));
    EXPECT_NE(&pool.Spawn(Template, &Outside), &first);
    EXPECT_THAT(pool.Templates(), ElementsAre(&Template));

    // A parked object that the game destroyed isn't handed out.
    pool.Despawn(first);
    DestroyImmediate(&first);
    EXPECT_FALSE(pool.Spawn(Template, &Outside).IsGone());

    pool.Despawn(SceneObject::New("stranger"));
    EXPECT_THAT(TakeWarnings(), ElementsAre(HasSubstr("stranger")));
}
