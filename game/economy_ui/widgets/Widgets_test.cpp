#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "game/economy_ui/profile/PlayerNameValidator.h"
#include "game/economy_ui/widgets/SlideIn.h"
#include "game/economy_ui/widgets/TemplateLayout.h"

namespace game
{
namespace
{

class WidgetsTest : public TestWorld
{
};

} // namespace

TEST_F(WidgetsTest, PartsSlideInOnlyOnceAndStopWhenReset)
{
    auto& part = SceneObject::New("Part").Add<SlideInScale>();
    part.SetStateOut();
    part.TweenSlideIn(0);
    part.TweenSlideIn(0);
    EXPECT_EQ(Tween::CountOf(&part.Owner()), 1);
    part.SetStateOut();
    EXPECT_EQ(Tween::CountOf(&part.Owner()), 0);
    EXPECT_EQ(part.Owner().LocalScale().x, 0);
}

TEST_F(WidgetsTest, PartsSlidingInAreMeasuredAtFullSize)
{
    auto& part = SceneObject::New("Part").Add<SlideInScale>();
    part.SetStateOut();
    part.TweenSlideIn(0);
    Run(std::chrono::milliseconds(100));
    ASSERT_LT(part.Owner().LocalScale().x, 1);
    std::vector<Action<>> revert;
    EXPECT_TRUE(TransformUtils::EnsureNonZeroScale(part.Owner(), revert));
    EXPECT_EQ(part.Owner().LocalScale(), glm::vec3(1));
}

TEST_F(WidgetsTest, SurplusCopiesAreDeactivatedNotDestroyed)
{
    TemplateLayout<SlideInScale> layout;
    layout.Template = &SceneObject::New("Template").Add<SlideInScale>();
    layout.InstancesParent = &SceneObject::New("Parent");
    layout.SetCount(5);
    layout.SetCount(3);
    EXPECT_EQ(layout.Instances.size(), 5u);
    int active = 0;
    layout.ForEachActive([&active](int, SlideInScale&) { ++active; });
    EXPECT_EQ(active, 3);
}

TEST_F(WidgetsTest, PlayerNamesAllowAnyLettersAndConfiguredCharacters)
{
    PlayerNameValidator names;
    names.AdditionalAllowedChars = "-_";
    for (char32_t allowed : std::u32string(U"aЖع7 -"))
        EXPECT_EQ(names.Validate("", 0, allowed), allowed) << uint32_t(allowed);
    for (char32_t refused : std::u32string(U"<>/#"))
        EXPECT_EQ(names.Validate("", 0, refused), U'\0') << uint32_t(refused);
    names.AllowSpaces = names.AllowLetters = names.AllowNumbers = false;
    EXPECT_EQ(names.Validate("", 0, U'a'), U'\0');
}

} // namespace game
