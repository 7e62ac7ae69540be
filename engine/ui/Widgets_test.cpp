#include <gmock/gmock.h>

#include "engine/core/Assets.h"
#include "engine/core/Scene.h"
#include "engine/platform/Window.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/DebugPanel.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/FirstLanguage.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/UiWorld.h"
#include "engine/ui/VideoPlayer.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

class WidgetsTest : public UiWorld
{
};

TEST_F(WidgetsTest, SlidersReportOnlyChangedWholeNumbers)
{
    auto& slider = Box("slider", {}, {200, 40}).Add<Slider>();
    slider.SetRange(0, 10);
    slider.SetWholeNumbers(true);
    std::vector<float> values;
    slider.OnValueChanged.Add([&](float value) { values.push_back(value); });

    Press({0, 0});
    Move({3, 0});
    Move({41, 0});
    Move({400, 0});
    Lift({400, 0});
    EXPECT_THAT(values, ElementsAre(5, 7, 10));
    slider.SetValue(10.2f);
    EXPECT_EQ(values.size(), 3u);
}

TEST_F(WidgetsTest, InputFieldsObeyTheirValidatorAndLimit)
{
    SceneObject& box = Box("field", {}, {300, 60});
    auto& field = box.Add<InputField>();
    std::vector<std::string> ended;
    field.OnEndEdit.Add([&](const std::string& text) { ended.push_back(text); });
    field.SetCharacterLimit(4);
    field.SetValidator([](const std::string&, int, char32_t c) { return c == U' ' ? U'\0' : c; });

    Input::Type("nobody listens yet");
    Frame();
    Tap({});
    Input::Type("Zo \xC3\xAB!xx"); // two bytes, one character
    Frame();
    EXPECT_EQ(field.GetText(), "Zo\xC3\xAB!");
    Input::PressKey(platform::keys::Backspace);
    Input::PressKey(platform::keys::Backspace);
    Frame();
    EXPECT_EQ(field.GetText(), "Zo");
    EXPECT_THAT(ended, IsEmpty());
    Tap({0, 400}); // elsewhere
    EXPECT_THAT(ended, ElementsAre("Zo"));
}

TEST_F(WidgetsTest, InputFieldsAreEditedAtTheirCaret)
{
    namespace keys = platform::keys;
    auto& field = Box("field", {}, {300, 60}).Add<InputField>();
    field.SetText("Zo\xC3\xAB.");
    field.Focus();
    const auto edit = [&](std::initializer_list<int> pressed, const char* typed) {
        std::ranges::for_each(pressed, &Input::PressKey);
        Frame();
        Input::Type(typed);
        Frame();
        return field.GetText();
    };
    EXPECT_EQ(edit({keys::Left, keys::Backspace}, "ra"), "Zora.");
    EXPECT_EQ(edit({keys::Home, keys::Left, keys::Delete}, "D"), "Dora.");
    EXPECT_EQ(edit({keys::Right, keys::Right, keys::Delete, keys::End, keys::Delete}, "!"), "Dor.!");

    // When the limit is reached, the text after the caret stays.
    field.SetCharacterLimit(6);
    EXPECT_EQ(edit({keys::Left}, "\xF0\x9D\x94\xB8"), "Dor.!");
    EXPECT_EQ(edit({}, "\n?\n?"), "Dor.?!");

    // On slow computers, the frame may be longer than it takes to correct a character.
    Input::PressKey(keys::Backspace);
    Input::Type("!");
    EXPECT_EQ(edit({}, ""), "Dor.!!");

    field.SetText("\xD7\x90\xD7\x91"); // Hebrew: forward means to the left
    EXPECT_EQ(edit({keys::Home, keys::Left}, "-"), "\xD7\x90-\xD7\x91");
}

TEST_F(WidgetsTest, DropdownsClampTheirValueAndReportOnlyChanges)
{
    auto& dropdown = Box("dropdown", {}, {200, 50}).Add<Dropdown>();
    dropdown.SetOptions({"low", "high"});
    dropdown.SetValue(7);
    EXPECT_EQ(dropdown.Value(), 1);
    std::vector<int> values;
    dropdown.OnValueChanged.Add([&](int value) { values.push_back(value); });
    dropdown.SetValue(1);
    dropdown.SetValue(0);
    EXPECT_THAT(values, ElementsAre(0));
}

TEST_F(WidgetsTest, DebugButtonsClickOnceAndHideWhenNoLongerDrawn)
{
    bool hasSecond = true;
    int clicks = 0;
    const auto runFrame = [&] {
        DebugPanel::Button("first");
        clicks += hasSecond && DebugPanel::Button("second");
        Frame();
    };
    const glm::vec2 second(100, Screen::Height() - 120);
    runFrame();
    Input::PressPointer(second);
    runFrame();
    Input::LiftPointer(second);
    runFrame();
    runFrame();
    runFrame();
    EXPECT_EQ(clicks, 1);
    hasSecond = false;
    runFrame();
    EXPECT_FALSE(Scenes::Persistent().Roots().front()->Child(1).IsActive());
}

TEST_F(WidgetsTest, TextsFollowTheLanguageAndFillInTheirParameters)
{
    Localization::AddText("English", "offer", "{[COUNT]} {[WHAT]} for {[NAME]} {[UNKNOWN]}");
    Localization::AddText("English", "box", "boxes");
    Localization::AddText("Czech", "offer", "{[NAME]}: {[WHAT]} {[COUNT]}x");
    Localization::AddText("Czech", "box", "krabice");

    SceneObject& label = SceneObject::New("label", &CanvasObject(), true);
    auto& text = label.Add<Text>();
    auto& parameters = label.Add<LocalizationParameters>();
    parameters.SetParameterValue("NAME", "Maya");
    parameters.SetParameterValue("COUNT", "3");
    parameters.SetParameterValue("WHAT", "box"); // a term is translated
    auto& localize = label.Add<Localize>();
    localize.SetTerm("offer");
    EXPECT_EQ(text.GetText(), "3 boxes for Maya {[UNKNOWN]}");

    Localization::SetCurrentLanguage("Czech");
    EXPECT_EQ(text.GetText(), "Maya: krabice 3x");
    localize.SetTerm("a term that nobody knows");
    EXPECT_EQ(text.GetText(), "a term that nobody knows");

    Localization::SetCurrentLanguage("Klingon");
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_EQ(Localization::CurrentLanguage(), "Czech");
}

class OwnTexts : public TestWorld
{
protected:
    OwnTexts() : TestWorld(true) {}
};

TEST_F(OwnTexts, DamagedFilesKeepTheTextsBeforeTheMistake)
{
    AddContent("texts/languages.json", R"({"en": "English", "cs)");
    AddContent("texts/en/shop.json", R"({"buy": "Buy", "sell" "Sell", "merge": "Merge"})");
    EXPECT_EQ(Localization::Translate("buy"), "Buy");
    EXPECT_EQ(Localization::Translate("merge"), "merge");
    EXPECT_THAT(Localization::Languages(), ElementsAre("English"));
    EXPECT_EQ(TakeErrors().size(), 2u);
}

TEST_F(OwnTexts, UseTheSystemLanguageUntilOneIsChosen)
{
    AddContent("texts/languages.json", R"({"en": "English", "cs": "Czech", "ar": "Arabic"})");
    SuggestLanguages({"tlh"});
    EXPECT_EQ(Localization::CurrentLanguage(), "English");
    SuggestLanguages({"tlh", "cs", "ar"});
    EXPECT_EQ(Localization::CurrentLanguage(), "Czech");
    SuggestLanguages({"ar"}); // the system's language has changed
    EXPECT_EQ(Localization::CurrentLanguage(), "Arabic");

    Localization::SetCurrentLanguage("Arabic"); // this counts as a choice, though nothing changes
    SuggestLanguages({"cs"});
    EXPECT_EQ(Localization::CurrentLanguage(), "Arabic");
}

TEST_F(WidgetsTest, VideosPreparePlayAndReportErrorsInLaterFrames)
{
    const std::string address = "https://example.com/a.mp4";
    LocalSettings::Set("video", "delay", 0.1);
    LocalSettings::Set("video", "failNext", 1);
    LocalSettings::Set("video", "pictures", Json::Object({{address, Json::Array({"one", "two"})}}));
    const Ref<Sprite> one = Make<Sprite>(), two = Make<Sprite>();
    one->SetName("one");
    two->SetName("two");
    Assets::Register(*one);
    Assets::Register(*two);

    SceneObject& screen = SceneObject::New("screen", &CanvasObject(), true);
    auto& image = screen.Add<VideoPlayer>();
    Ref<IVideoPlayer> video = screen.Get<IVideoPlayer>();
    int errors = 0;
    video->OnError().Add([&] { ++errors; });
    video->SetAddress(address);
    video->Prepare();
    Frame(0.2);
    EXPECT_EQ(errors, 1);
    EXPECT_FALSE(video->IsPrepared());

    video->Play(); // prepares automatically
    EXPECT_FALSE(video->IsPrepared());
    Frame(0.2);
    EXPECT_TRUE(video->IsPlaying());
    EXPECT_EQ(image.GetSprite(), one);
    Frame(0); // the last frame's time has reached the second one
    EXPECT_EQ(image.GetSprite(), two);
    video->Pause();
    Frame(1 / VideoPlayer::PicturesPerSecond);
    Frame(0);
    EXPECT_EQ(image.GetSprite(), two);

    video->Play();
    video->SetAddress("https://example.com/b.mp4");
    EXPECT_FALSE(video->IsPrepared());
}
