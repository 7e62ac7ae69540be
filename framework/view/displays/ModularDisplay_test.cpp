#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/displays/AModularDisplay.h"

using namespace velk;
using testing::ElementsAre;

namespace
{

struct Car : Tracked
{
    explicit Car(int level) : Level(level) {}
    int Level;
};

struct CarDisplay : AModularDisplay<Ref<Car>>
{
};

struct LevelLabel : AModularDisplayElement<Ref<Car>>
{
    void OnLinkedDataChanged(const Ref<Car>& car) override { Shown.push_back(car ? car->Level : 0); }
    std::vector<int> Shown;
};

struct ModularDisplayTest : TestWorld
{
    SceneObject& RootObject = SceneObject::New("root");
    ParentViewBehaviour& Root = RootObject.Add<ParentViewBehaviour>();
    SceneObject& CardObject = SceneObject::New("card", &RootObject);
    CarDisplay& Card = CardObject.Add<CarDisplay>();
    LevelLabel& Label = SceneObject::New("label", &CardObject).Add<LevelLabel>();
};

} // namespace

TEST_F(ModularDisplayTest, ElementsFollowTheDataWhileTheyAreShown)
{
    const Ref<Car> pip = Make<Car>(1);
    Card.LinkData(pip);
    Root.OnShowView(nullptr);
    Card.LinkData(pip);
    Card.LinkData(Make<Car>(2));
    Card.LinkData(nullptr);
    EXPECT_THAT(Label.Shown, ElementsAre(1, 2, 0));
    Root.OnHideView(nullptr);
    Card.LinkData(Make<Car>(3));
    EXPECT_THAT(Label.Shown, ElementsAre(1, 2, 0));
    Root.OnShowView(nullptr);
    EXPECT_THAT(Label.Shown, ElementsAre(1, 2, 0, 3));
}
