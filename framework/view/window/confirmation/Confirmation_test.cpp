#include <gmock/gmock.h>

#include "engine/core/Assets.h"
#include "framework/view/ViewWorld.h"
#include "framework/view/window/WindowManager.h"
#include "framework/view/window/confirmation/ConfirmationWindowController.h"

using namespace velk;

namespace
{

struct ConfirmationTest : ViewWorld
{
    ConfirmationTest()
    {
        AddContent("windows/Confirmation.json", R"({
            "BaseConfirmationWindowController": { "mainText": "Question",
                "left": "Left", "leftText": "Left/Label", "right": "Right", "rightText": "Right/Label" },
            "/Question": { "Text": "", "Localize": "" },
            "/Left": { "Image": {}, "Button": {}, "/Label": { "Text": "", "Localize": "" } },
            "/Right": { "Image": {}, "Button": {}, "/Label": { "Text": "", "Localize": "" } }
        })");
        AddContent("data/WindowDefinition/Confirmation.json", R"({ "preload": "LoadAndStore" })");
        AddContent("texts/languages.json", R"({ "en": "English" })");
        AddContent("texts/en/texts.json", R"({ "Sell it?": "Sell it?", "Sell": "Sell", "Keep": "Keep" })");
        AddContent("data/ConfirmationWindowSetup/Sell.json",
                   R"({ "text": "Sell it?", "yes": "Sell", "no": "Keep", "noEnabled": false })");
        for (auto* layer : {&Manager.TopUI, &Manager.MainUI})
            *layer = &SceneObject::New("layer", nullptr, true);
        Manager.WindowDefinitions = Assets::All<WindowDefinition>();
        Frame();
    }

    ConfirmationWindowController& Ask(Any question)
    {
        const auto answered = [this](const WindowReturnData& data) { data.TryCastResult(Answer); };
        Ref<WindowDetail> window = Manager.OpenWindowOnRoot("Confirmation", std::move(question), answered);
        return dynamic_cast<ConfirmationWindowController&>(*window->WindowController());
    }
    static std::string LabelOf(const Ref<Localize>& label) { return label->Get<AText>()->GetText(); }

    bool Answer = true;
    WindowManager& Manager = SceneObject::New("windows").Add<WindowManager>();
};

} // namespace

TEST_F(ConfirmationTest, ShowsItsSetupAndReturnsWhetherYesWasChosen)
{
    Ask("Just a text").RightButton->OnClick.Dispatch();
    EXPECT_FALSE(Answer) << "without a setup, neither side means yes";

    auto& dialog = Ask(Assets::Require<ConfirmationWindowSetup>("Sell"));
    EXPECT_EQ(LabelOf(dialog.MainTextLocalize), "Sell it?");
    EXPECT_EQ(LabelOf(dialog.RightLocalize), "Sell");
    EXPECT_EQ(LabelOf(dialog.LeftLocalize), "Keep");
    EXPECT_FALSE(dialog.LeftButton->Owner().IsActive());
    dialog.RightButton->OnClick.Dispatch();
    EXPECT_TRUE(Answer);

    auto& again = Ask("Really?");
    EXPECT_EQ(LabelOf(again.MainTextLocalize), "Really?");
    EXPECT_EQ(LabelOf(again.RightLocalize), "Sell") << "a text leaves the buttons as they were";
    again.HandleBackKeyPress();
    EXPECT_FALSE(Answer);
}
