#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/InfoMessageWindowController.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"

using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

struct PopUpTest : TestWorld
{
    PopUpTest() : TestWorld(true)
    {
        TypeRegistry::Instance()
            .Module("test")
            .Add<MergerGame, BaseWindowController, InfoMessageWindowController>();
        Extensions = &SceneObject::New("Extensions").Add<WindowExtensions>();
        Windows = &SceneObject::New("Windows").Add<WindowManager>();
        Windows->TopUI = &SceneObject::New("TopUI", nullptr, true);
        Windows->MainUI = &SceneObject::New("MainUI", nullptr, true);
        for (const char* id : {"Shop", "LevelUp", "Quests", "InfoMessage"})
        {
            AddContent(std::string("windows/") + id + ".json",
                       id == std::string("InfoMessage") ? R"({ "InfoMessageWindowController": {} })"
                                                        : R"({ "BaseWindowController": {} })");
            auto definition = Make<WindowDefinition>();
            definition->ID = definition->ResourcePath = id;
            Windows->WindowDefinitions.push_back(definition);
        }
        MergerGame::Instance()->RegisterWindowManager(Windows);
        Frame();
    }

    std::vector<std::string> OpenWindowIds()
    {
        std::vector<std::string> ids;
        for (const Ref<WindowDetail>& window : Windows->OpenedWindows())
            ids.push_back(window->WindowDefinition()->ID);
        return ids;
    }

    Ref<WindowManager> Windows;
    Ref<WindowExtensions> Extensions;
};

} // namespace

TEST_F(PopUpTest, PopUpsComeOneAfterTheOtherWhenNothingElseIsOpen)
{
    Windows->OpenWindowOnRoot("Shop");
    Extensions->EnqueuePopUp("LevelUp");
    Extensions->EnqueuePopUp("Quests");
    Run(std::chrono::seconds(1));
    EXPECT_THAT(OpenWindowIds(), ElementsAre("Shop"));

    Windows->CloseWindow("Shop");
    Frame();
    EXPECT_THAT(OpenWindowIds(), IsEmpty()) << "a frame of its own in between";
    Frame();
    EXPECT_THAT(OpenWindowIds(), ElementsAre("LevelUp"));
    Run(std::chrono::seconds(1));
    EXPECT_THAT(OpenWindowIds(), ElementsAre("LevelUp"));
    Windows->CloseWindow("LevelUp");
    Frame();
    Frame();
    EXPECT_THAT(OpenWindowIds(), ElementsAre("Quests"));
}

TEST_F(PopUpTest, OpeningTheShopClosesAnOlderOneBelow)
{
    int closed = 0;
    Extensions->ShowShop({}, [&] { ++closed; });
    Windows->OpenWindowOnRoot("Quests");
    Extensions->ShowShop();
    EXPECT_EQ(closed, 1);
    EXPECT_THAT(OpenWindowIds(), ElementsAre("Quests", "Shop"));
    Windows->OpenWindowOnRoot("LevelUp");
    Extensions->ShowShop();
    EXPECT_THAT(OpenWindowIds(), ElementsAre("Quests", "LevelUp", "Shop"))
        << "the second one was still known";
}

TEST_F(PopUpTest, AWindowWithoutTheContextItNeedsDoesNotOpen)
{
    EXPECT_FALSE(Windows->OpenWindowOnRoot(WindowID::InfoMessage));
    EXPECT_FALSE(Windows->OpenWindowOnRoot(WindowID::InfoMessage, std::string("a text")));
    EXPECT_THAT(OpenWindowIds(), IsEmpty());
}
