#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/effects/core/FastUpdate.h"

namespace velk
{
namespace
{

using ::testing::ElementsAre;
using Order = UpdateInEditorCore::UpdateExecutionOrder;

std::vector<std::string> Calls;

class Effect : public UpdateInEditorCore
{
public:
    std::string Label;
    Order When = Order::OnUpdate;
    bool IsInAllPhases = false, Throws = false;
    Ref<Effect> SwitchesOff, SwitchesOn; // before the update phase

    bool RegisterOnBeforeUpdate() const override { return IsInAllPhases; }
    bool RegisterOnAfterUpdate() const override { return IsInAllPhases; }
    Order OnUpdateExecutionOrder() const override { return When; }
    void OnBeforeUpdate() override
    {
        Calls.push_back(Label + " before");
        if (SwitchesOff)
            SwitchesOff->SetEnabled(false);
        if (SwitchesOn)
            SwitchesOn->SetEnabled(true);
    }
    void OnUpdate() override
    {
        Calls.push_back(Label);
        if (Throws)
            throw Error("broken effect");
    }
    void OnAfterUpdate() override { Calls.push_back(Label + " after"); }
};

class FastUpdateTest : public TestWorld
{
protected:
    Effect& Make(std::string label, bool inAllPhases = false, Order order = Order::OnUpdate)
    {
        SceneObject& object = SceneObject::New(label);
        object.SetActive(false);
        auto& effect = object.Add<Effect>();
        effect.Label = std::move(label);
        effect.IsInAllPhases = inAllPhases;
        effect.When = order;
        object.SetActive(true);
        return effect;
    }
    std::vector<std::string> CallsOfAFrame()
    {
        Calls.clear();
        Frame();
        return Calls;
    }
};

TEST_F(FastUpdateTest, PhasesRunInOrderAndEffectsInOrderOfEnabling)
{
    Effect& a = Make("a", true);
    Make("b");
    Make("c", true, Order::OnAfterUpdate);
    Make("d", false, Order::OnBeforeUpdate);
    EXPECT_THAT(CallsOfAFrame(),
                ElementsAre("a before", "c before", "d", "a", "b", "a after", "c", "c after"));
    a.SetEnabled(false);
    a.SetEnabled(true);
    EXPECT_THAT(CallsOfAFrame(),
                ElementsAre("c before", "d", "a before", "b", "a", "c", "c after", "a after"));
}

TEST_F(FastUpdateTest, SwitchingInAnEarlierPhaseAppliesInTheSameFrame)
{
    Effect& switcher = Make("s", true);
    Effect &loses = Make("loses"), &wins = Make("wins");
    wins.SetEnabled(false);
    switcher.SwitchesOff = &loses;
    switcher.SwitchesOn = &wins;
    EXPECT_THAT(CallsOfAFrame(), ElementsAre("s before", "s", "wins", "s after"));
}

TEST_F(FastUpdateTest, AFailingEffectDoesNotStopOthers)
{
    Make("a").Throws = true;
    Make("b");
    EXPECT_THAT(CallsOfAFrame(), ElementsAre("a", "b"));
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(FastUpdateTest, EffectsOutliveTheSceneOfTheFirstOne)
{
    Make("of the loading screen");
    Scenes::SetActive(Scenes::Create("Game"));
    Make("a");
    Scenes::Unload("Test");
    Frame();
    EXPECT_THAT(CallsOfAFrame(), ElementsAre("a"));
}

} // namespace
} // namespace velk
