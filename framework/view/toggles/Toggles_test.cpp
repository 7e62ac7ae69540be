#include <gtest/gtest.h>

#include "framework/view/ViewWorld.h"
#include "framework/view/toggles/Toggles.h"

using namespace velk;

namespace
{

struct ToggleTest : ViewWorld
{
};

} // namespace

TEST_F(ToggleTest, GroupsCanTurnOnARangeOfItems)
{
    Open(R"({ "/Group": { "ToggleItemsGroup": { "items": ["A", "B", "C", "D"] },
              "/A": { "ToggleSceneObject": { "on": "Star" }, "/Star": {} },
              "/B": { "ToggleSceneObject": { "on": "Star" }, "/Star": {} },
              "/C": { "ToggleSceneObject": { "on": "Star" }, "/Star": {} },
              "/D": { "ToggleSceneObject": { "on": "Star" }, "/Star": {} } } })");
    auto& group = Find<ToggleItemsGroup>();
    auto states = [&] {
        std::string text;
        for (const auto& item : group.Items)
            text += item->State() && item->Owner().Find("Star")->IsActive() ? '1' : '0';
        return text;
    };
    group.Setup(false, 1, 2);
    EXPECT_EQ(states(), "0110");
    group.Setup(false, 3, 5);
    EXPECT_EQ(states(), "0001");
}

TEST_F(ToggleTest, AStateWithoutAStyleLeavesTheColourAsItIs)
{
    AddContent("data/ColorStylePreset/lit.json", R"({ "Color": "#FF0000" })");
    Open(R"({ "/Star": { "Image": { "color": "#00FF00" },
                         "ToggleImage": { "changeColor": true, "onStyle": "lit" } } })");
    auto& star = Find<ToggleImage>();
    auto* image = star.Get<Image>();
    star.SetState(false);
    EXPECT_EQ(image->GetColor(), Color(0, 1, 0));
    star.SetState(true);
    EXPECT_EQ(image->GetColor(), Color(1, 0, 0));
    star.SetState(false);
    EXPECT_EQ(image->GetColor(), Color(1, 0, 0));
}
