#include <gtest/gtest.h>

#include "framework/view/ViewWorld.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/model/ModelTypes.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/ShellTypes.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/unlocks/FeatureOrder.h"

using namespace game;

namespace
{

struct IsNight : Tracked, ICondition
{
    static void Describe(TypeBuilder<IsNight>& type) { type.Implements<ICondition>(); }
    bool Evaluate() const override { return Now; }
    static inline bool Now = false;
};

struct FeatureOrderTest : ViewWorld
{
    FeatureOrderTest()
    {
        RegisterModelTypes(TypeRegistry::Instance());
        RegisterShellTypes(TypeRegistry::Instance());
        TypeRegistry::Instance().Module("test").Add<IsNight>();
        AddContent("data/FeatureUnlockLevels/levels.json",
                   R"({ "levels": [{ "feature": "Wheel", "level": 7 }, { "feature": "Shop", "level": 2 },
                                   { "feature": "Quests", "level": 4 }] })");
        AddContent("data/GlobalData/levels.json", R"({ "RegisteredAssets": ["levels"] })");
        MergerGame::Instance();
    }
};

} // namespace

TEST_F(FeatureOrderTest, FeaturesAreOrderedByTheirUnlockLevel)
{
    Open(R"({ "/Bar": { "OrderFeaturesByUnlockLevel": {},
        "/A": { "FeaturePlaceholder": "Wheel" },
        "/B": { "FeaturePlaceholder": "Shop" },
        "/C": { "FeaturePlaceholder": "Quests" } } })");
    std::string order;
    for (const SceneObject* feature : Scenes::FindObject("Bar")->Children())
        order += feature->Name();
    EXPECT_EQ(order, "BCA");
}

TEST_F(FeatureOrderTest, HintsNameTheUnlockLevel)
{
    Localization::AddText("English", "opens_at", "At level {[PARAM1]}");
    Open(R"({ "/Hint": { "PlainText": "", "Localize": {}, "LocalizationParameters": {},
        "UnlockHintDisplay": { "feature": "Wheel", "term": { "isTerm": true, "term": "opens_at" },
                               "localize": ".", "parameters": "." } } })");
    EXPECT_EQ(Find<AText>().GetText(), "At level 7");
}

TEST_F(FeatureOrderTest, ConditionsAreCheckedWheneverTheirToggleIsShown)
{
    Open(R"({ "/View": { "ParentViewBehaviour": {}, "ToggleSceneObject": { "on": "Moon" },
        "ToggleByCondition": { "toggle": ".", "condition": { "type": "IsNight" } }, "/Moon": {} } })");
    auto& view = Find<ParentViewBehaviour>();
    for (const bool night : {false, true, false})
    {
        IsNight::Now = night;
        view.OnShowView(nullptr);
        EXPECT_EQ(view.Owner().Find("Moon")->IsActive(), night);
        view.OnHideView(nullptr);
    }
}
