#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/core/CoreTypes.h"
#include "framework/data/DataTypes.h"
#include "framework/data/conditions/ConditionEnablers.h"
#include "framework/data/conditions/ConditionEvaluator.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/storage/JsonDataStorageUtils.h"

using namespace velk;
using testing::ElementsAre;
using testing::HasSubstr;

namespace
{

struct ConditionTest : TestWorld
{
    ConditionTest() : TestWorld(true)
    {
        RegisterCoreTypes(TypeRegistry::Instance());
        RegisterDataTypes(TypeRegistry::Instance());
        AddContent("remote/game.json", R"({
            "shop": { "open": true, "level": 2, "name": "blue", "until": "2020-01-01T00:00:00Z" },
            "nonsense": "maybe",
            "rule": { "$type": "RemoteConfigBoolCondition", "remoteId": "shop", "remoteKeyTree": ["open"] },
            "holes": { "$type": "CompoundCondition", "conditions": [null] },
            "circle": { "$type": "RemoteConfigCondition", "remoteId": "circle" } })");
    }

    void Fetch()
    {
        RemoteConfigFetcher::Fetch();
        for (int i = 0; i < 5; ++i)
            Frame();
    }

    static bool Evaluate(const std::string& json)
    {
        return JsonDataStorageUtils::Deserialize<Ref<ICondition>>(json)->Evaluate();
    }
};

} // namespace

TEST_F(ConditionTest, RemoteConditionsUseDefaultsUntilFetched)
{
    struct Case
    {
        const char* Json;
        bool Before, After;
    };
    const std::vector<Case> cases{
        {R"({"$type":"RemoteConfigBoolCondition","remoteId":"shop","remoteKeyTree":["open"]})", false, true},
        {R"({"$type":"RemoteConfigBoolCondition","remoteId":"gone","activationRule":1})", true, true},
        {R"({"$type":"RemoteConfigBoolCondition","remoteId":"nonsense","defaultValue":true})", true, true},
        {R"({"$type":"RemoteConfigIntCondition","remoteId":"shop","remoteKeyTree":["level"],)"
         R"("activationVal":3,"defaultValue":5})",
         true, false},
        {R"({"$type":"RemoteConfigIntCondition","activationVal":3,"defaultValue":5})", false, false},
        {R"({"$type":"ConstRemoteConfigDateTimeCondition","remoteId":"shop","remoteKeyTree":["until"],)"
         R"("useCurrentTime":true,"activationRule":4})",
         true, true},
        {R"({"$type":"RemoteConfigCondition","remoteId":"rule"})", false, true},
        {R"({"$type":"RemoteConfigCondition","remoteId":"nonsense","defaultValue":true})", true, true},
        {R"({"$type":"CompoundCondition"})", true, true},
        {R"({"$type":"CompoundCondition","operator":1})", false, false},
        {R"({"$type":"CompoundCondition","operator":1,"conditions":[{"$type":"Gone"},)"
         R"({"$type":"RemoteConfigCondition","remoteId":"rule"}]})",
         false, true},
    };
    for (const Case& c : cases)
        EXPECT_EQ(Evaluate(c.Json), c.Before) << c.Json;
    Fetch();
    for (const Case& c : cases)
        EXPECT_EQ(Evaluate(c.Json), c.After) << c.Json;
    EXPECT_THAT(TakeWarnings(),
                ElementsAre(HasSubstr("\"nonsense\" can't be read"))); // once, not at each evaluation
}

TEST_F(ConditionTest, BrokenRemoteConditionsGiveTheDefault)
{
    Fetch();
    EXPECT_TRUE(Evaluate(R"({"$type":"RemoteConfigCondition","remoteId":"holes","defaultValue":true})"));
    EXPECT_FALSE(Evaluate(R"({"$type":"RemoteConfigCondition","remoteId":"circle"})"));
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("\"holes\""), HasSubstr("\"circle\" refers to itself")));
}

TEST_F(ConditionTest, AnEvaluatorNeedsAllItsConditionsAndSurvivesErrors)
{
    auto evaluator = JsonDataStorageUtils::Deserialize<ConditionEvaluator>(R"({"defaultValue":true})");
    EXPECT_TRUE(evaluator.Evaluate());
    ConditionEvaluator::EvaluateCondition no = [] { return false; };
    evaluator.RegisterCondition([] { return true; });
    evaluator.RegisterCondition(no);
    EXPECT_FALSE(evaluator.Evaluate());
    evaluator.UnregisterCondition(no);
    EXPECT_TRUE(evaluator.Evaluate());
    evaluator.RegisterCondition([]() -> bool { throw Error("no game yet"); });
    EXPECT_TRUE(evaluator.Evaluate());
    EXPECT_THAT(TakeErrors(),
                ElementsAre("Evaluation of condition failed, returning default value!", "no game yet"));
}

TEST_F(ConditionTest, ConditionsEnableAndDisableObjects)
{
    AddContent("scenes/Shop.json", R"({
        "/Open": { "ConditionalDisabler": { "EnabledIfTrue": {
            "type": "RemoteConfigBoolCondition", "remoteId": "shop", "remoteKeyTree": ["open"] } } },
        "/Closed": { "AwakeConditionEnabler": {} } })");
    Fetch();
    Scenes::Load("Shop");
    for (int i = 0; i < 3; ++i)
        Frame();
    EXPECT_TRUE(Scenes::FindObject("Open"));
    EXPECT_FALSE(Scenes::FindObject("Closed"));
}
