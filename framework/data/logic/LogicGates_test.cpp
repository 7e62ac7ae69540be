#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "framework/data/DataTypes.h"
#include "framework/data/logic/LogicGates.h"

using namespace velk;

namespace
{

struct Input : Tracked, ILogicState
{
    explicit Input(bool state) : State(state) {}
    bool GetState(const LogicParams&) const override
    {
        ++Asked;
        return State;
    }
    bool State;
    mutable int Asked = 0;
};

struct LogicNodesTest : TestWorld
{
    LogicNodesTest() : TestWorld(true) { RegisterDataTypes(TypeRegistry::Instance()); }
};

} // namespace

TEST(LogicGates, EvaluateNoMoreInputsThanNeeded)
{
    struct Case
    {
        LogicGate Gate;
        std::vector<bool> Inputs;
        bool Expected;
        int Asked;
    };
    for (const Case& c : std::vector<Case>{
             {LogicGate::AND, {}, false, 0},
             {LogicGate::NAND, {}, true, 0},
             {LogicGate::AND, {true, false, true}, false, 2},
             {LogicGate::AND, {true, true}, true, 2},
             {LogicGate::OR, {}, false, 0},
             {LogicGate::OR, {false, true, true}, true, 2},
             {LogicGate::NOR, {false, false}, true, 2},
             {LogicGate::XOR, {true, true, true}, false, 2},
             {LogicGate::XOR, {false, true, false}, true, 3},
             {LogicGate::XNOR, {}, true, 0},
             {LogicGate::TRUE, {false}, true, 0},
             {LogicGate::FALSE, {true}, false, 0},
         })
    {
        LogicGates::Inputs inputs;
        for (bool state : c.Inputs)
            inputs.emplace_back(Make<Input>(state).Get());
        EXPECT_EQ(LogicGates::GetState(c.Gate, inputs), c.Expected) << "gate " << int(c.Gate);
        int asked = 0;
        for (const auto& input : inputs)
            asked += dynamic_cast<Input&>(*input).Asked;
        EXPECT_EQ(asked, c.Asked) << "gate " << int(c.Gate);
    }
    EXPECT_THROW(LogicGates::GetState(LogicGate(9), {}), ArgumentOutOfRange);
}

TEST_F(LogicNodesTest, AreWiredToEachOtherInContent)
{
    AddContent("data/GateLogicNode/On.json", R"({ "Gate": "TRUE" })");
    AddContent("data/SingleLogicNode/Same.json", R"({ "Logic": "On" })");
    AddContent("data/GateLogicNode/Both.json", R"({ "Gate": "AND", "Inputs": ["On", "Same"] })");
    EXPECT_TRUE(Assets::Require<GateLogicNode>("Both")->GetState());
}
