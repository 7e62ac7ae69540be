#include <gmock/gmock.h>

#include "engine/ui/Button.h"
#include "engine/ui/RecyclingList.h"
#include "engine/ui/UiWorld.h"

using namespace engine;
using testing::ElementsAre;
using namespace std::chrono_literals;

namespace
{

// 100 rows, 50 high, in a view of 200.
class RecyclingListTest : public UiWorld
{
protected:
    class Rows : public Component, public IListSource
    {
    public:
        int GetNumberOfCells(RecyclingList&) override { return Count; }
        float GetCellViewSize(RecyclingList&, int) override { return 50; }
        ListCell* GetCellView(RecyclingList& list, int) override { return list.GetCell(*Template); }

        int Count = 100;
        Ref<SceneObject> Template;
    };

    RecyclingListTest()
        : _view(Box("view", {}, {300, 200})), _content(Box("content", {}, {300, 200}, &_view)),
          _list(_view.Add<RecyclingList>()), _rows(_view.Add<Rows>())
    {
        _content.SetPivot({0.5f, 1.f});
        _content.SetAnchors({0.5f, 1.f}, {0.5f, 1.f});
        _content.SetAnchoredPosition(glm::vec2(0));
        _view.GetOrAdd<ScrollView>().SetContent(&_content);
        _rows.Template = &Box("row", {}, {300, 50}, &SceneObject::New("templates"));
        _rows.Template->SetActive(false);
        _list.SetSource(&_rows);
        _list.ReloadData();
    }

    std::vector<int> VisibleRows() const
    {
        std::vector<int> rows;
        for (const Ref<ListCell>& cell : _list.VisibleCells())
        {
            EXPECT_TRUE(cell->Owner().IsActive());
            rows.push_back(cell->DataIndex());
        }
        return rows;
    }

    SceneObject& _view;
    SceneObject& _content;
    RecyclingList& _list;
    Rows& _rows;
};

} // namespace

TEST_F(RecyclingListTest, OnlyVisibleRowsHaveObjectsAndTheseAreReused)
{
    EXPECT_THAT(VisibleRows(), ElementsAre(0, 1, 2, 3));
    const size_t objects = _content.Children().size();

    _list.SetScrollPosition(1010);
    EXPECT_THAT(VisibleRows(), ElementsAre(20, 21, 22, 23, 24));
    _list.SetNormalizedScrollPosition(1.f);
    EXPECT_THAT(VisibleRows(), ElementsAre(96, 97, 98, 99));
    EXPECT_FLOAT_EQ(_list.ScrollSize(), 4800);
    EXPECT_FLOAT_EQ(_content.AnchoredPosition().y, 4800) << "scrolling down raises the content";
    EXPECT_LE(_content.Children().size(), objects + 1);

    _rows.Count = 2;
    _list.ReloadData();
    EXPECT_THAT(VisibleRows(), ElementsAre(0, 1));
    EXPECT_FLOAT_EQ(_content.AnchoredPosition().y, 0) << "a short list begins at the top";
}

TEST_F(RecyclingListTest, AClickReachesTheTouchedRowEvenIfTheListReloadsMeanwhile)
{
    _list.SetScrollPosition(1010); // shows a fifth row, whose cell is spare afterwards
    _list.ReloadData();
    std::vector<int> clicked;
    for (const Ref<ListCell>& cell : _list.VisibleCells())
        cell->Owner().Add<Button>().OnClick.Add([&clicked, cell] { clicked.push_back(cell->DataIndex()); });

    Press({0, 25});
    _list.ReloadData();
    Lift({0, 25});
    EXPECT_THAT(clicked, ElementsAre(1));
}

TEST_F(RecyclingListTest, AClickIsLostIfTheWheelHasMovedTheTouchedRowAway)
{
    int clicks = 0;
    for (const Ref<ListCell>& cell : _list.VisibleCells())
        cell->Owner().Add<Button>().OnClick.Add([&] { ++clicks; });

    Press({0, 25});
    for (int step = 0; step < 5; ++step)
    {
        Input::Scroll({0, -1});
        Frame();
    }
    Lift({0, 25});
    EXPECT_EQ(clicks, 0) << "another row has its cell now";
}

TEST_F(RecyclingListTest, ALargerScreenShowsMoreRows)
{
    Frame();
    _view.SetSizeDelta({300, 300});
    Frame();
    EXPECT_THAT(VisibleRows(), ElementsAre(0, 1, 2, 3, 4, 5));
}

TEST_F(RecyclingListTest, DragsScrollFlingAndBounceBackAtTheEnd)
{
    int clicks = 0;
    for (const Ref<ListCell>& cell : _list.VisibleCells())
        cell->Owner().Add<Button>().OnClick.Add([&] { ++clicks; });

    Press({0, -50});
    Move({0, -20});
    const float start = _list.ScrollPosition();
    for (int y = -10; y <= 90; y += 10)
        Move({0, float(y)});
    EXPECT_NEAR(_list.ScrollPosition() - start, 110, 0.01f);
    Lift({0, 90});
    EXPECT_EQ(clicks, 0);
    Frame();
    EXPECT_GT(_list.ScrollPosition(), start + 115) << "it keeps scrolling by itself";
    Run(std::chrono::seconds(5));

    _list.SetScrollPosition(0);
    Press({0, 50});
    Move({0, 30});
    Move({0, -90});
    EXPECT_LT(_content.AnchoredPosition().y, -20) << "it gives a little";
    EXPECT_GT(_content.AnchoredPosition().y, -110);
    EXPECT_EQ(_list.NormalizedScrollPosition(), 0) << "as it is saved if the window is closed now";
    Lift({0, -90});
    Run(std::chrono::seconds(2));
    EXPECT_NEAR(_content.AnchoredPosition().y, 0, 0.01f);
}

TEST_F(RecyclingListTest, RecoversFromAnErrorInItsSource)
{
    const Ref<SceneObject> rowTemplate = std::exchange(_rows.Template, nullptr);
    EXPECT_THROW(_list.JumpTo(50), NullReference);
    _rows.Template = rowTemplate;
    _list.JumpTo(20);
    EXPECT_THAT(VisibleRows(), ElementsAre(20, 21, 22, 23));
}

// Otherwise the fog over its ends would stay when nothing is hidden there any more.
TEST_F(RecyclingListTest, ShrinkingContentScrollsBackIntoViewAndNotifies)
{
    ScrollView& scroller = _list.Scroller();
    scroller.SetNormalizedPosition({0, 0});
    Run(1s);
    int notifications = 0;
    scroller.OnValueChanged.Add([&](glm::vec2) { ++notifications; });
    Run(0.1s);
    EXPECT_EQ(notifications, 0);
    _content.SetSizeDelta({300, 150});
    Frame();
    EXPECT_GT(notifications, 0);
    Run(2s);
    EXPECT_NEAR(_content.AnchoredPosition().y, 0, 0.5f);
}
