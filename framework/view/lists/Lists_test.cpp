#include <gmock/gmock.h>

#include "engine/ui/UiWorld.h"
#include "framework/view/lists/DynamicSceneObjectList.h"
#include "framework/view/lists/RectButton.h"

using namespace velk;
using testing::ElementsAre;

namespace
{

struct Tab : Component, IClickableComponent
{
    Event<IClickableComponent&, const Any&>& OnClicked() override { return _clicked; }
    void Click() { _clicked(*this, {}); }

private:
    Event<IClickableComponent&, const Any&> _clicked;
};

struct ListTest : UiWorld
{
    ListTest()
    {
        SceneObject& tab = SceneObject::New("tab");
        tab.Add<Tab>();
        Tabs = Make<DynamicButtonList<Tab>>(&tab, &CanvasObject());
    }
    std::vector<bool> Active() const
    {
        std::vector<bool> active;
        for (const Ref<Tab>& tab : Tabs->Items())
            active.push_back(tab->Owner().IsActive());
        return active;
    }
    Ref<DynamicButtonList<Tab>> Tabs;
};

} // namespace

TEST_F(ListTest, ItemsAreCreatedOnDemandAndActivatedByCount)
{
    Tabs->ActivateFirstXItems(2, false);
    EXPECT_EQ(Tabs->Count(), 0);
    EXPECT_EQ(Tabs->GetObjectAt(-1), nullptr);
    const Tab* fourth = Tabs->GetObjectAt(3);
    ASSERT_EQ(Tabs->Count(), 4);
    EXPECT_EQ(fourth, Tabs->Items()[3].Get());
    Tabs->DeactivateRest(1);
    EXPECT_THAT(Active(), ElementsAre(true, false, false, false));
    Tabs->ActivateFirstXItems(5, true);
    EXPECT_THAT(Active(), ElementsAre(true, true, true, true, true));
}

TEST_F(ListTest, ClicksReportTheIndexOfTheItem)
{
    Tabs->GetObjectAt(2)->Click(); // no listener yet
    std::vector<int> clicked;
    Tabs->OnButtonClickedIndex.Add([&](int index, const Any&) { clicked.push_back(index); });
    Tabs->GetObjectAt(2)->Click();
    Tabs->GetObjectAt(0)->Click();
    const Ref<Tab> first = Tabs->GetObjectAt(0);
    Tabs->Dispose();
    first->Click();
    EXPECT_THAT(clicked, ElementsAre(2, 0));
}

TEST_F(ListTest, AnInvisibleRectangleIsClickedOncePerTap)
{
    SceneObject& area = SceneObject::New("area", &CanvasObject(), true);
    area.SetSizeDelta({200, 200});
    auto& button = area.Add<RectButton>();
    int clicks = 0;
    button.OnClick.Add([&] { ++clicks; });
    Frame();
    Tap({50, 50});
    EXPECT_EQ(clicks, 1);
    button.SetEnabled(false);
    button.Press();
    EXPECT_EQ(clicks, 1);
}
