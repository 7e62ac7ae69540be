#include <cmath>

#include <gmock/gmock.h>

#include "devtools/Driver.h"
#include "devtools/cheats/CheatDisplays.h"
#include "devtools/picker/ColorPicker.h"
#include "devtools/picker/SliderWithInputField.h"
#include "devtools/tools/AddCurrencyTest.h"
#include "engine/base/Log.h"
#include "engine/core/Scene.h"
#include "engine/core/Time.h"
#include "framework/data/currency/Currency.h"

namespace devtools
{
namespace
{

// A scene as developers open it, played by touch. At the end the log must be empty.
class OpenScene
{
public:
    explicit OpenScene(const std::string& scene) : _game(Driven(scene)), _driver(_game)
    {
        AddAllCommands(_driver);
        log::TakeLines();
        _game.Start();
        Do("run 0.5");
    }
    ~OpenScene() { EXPECT_EQ(Do("log")["lines"].Size(), 0u); }

    Json Do(const std::string& command)
    {
        Json answer = Json::Parse(_driver.Answer(command));
        EXPECT_EQ(answer["error"].Or(std::string()), "") << command;
        return answer;
    }
    template <class T>
    static T& Find()
    {
        return *Scenes::FindComponents<T>().at(0);
    }

private:
    static Arguments Driven(const std::string& scene)
    {
        Arguments arguments;
        arguments.Drive = true;
        arguments.Scene = scene;
        return arguments;
    }

    GameRun _game;
    Driver _driver;
};

MATCHER_P3(IsColor, red, green, blue, "")
{
    constexpr float Tolerance = 0.01f;
    return std::abs(arg.R - red) < Tolerance && std::abs(arg.G - green) < Tolerance &&
           std::abs(arg.B - blue) < Tolerance;
}

TEST(HSBColor, ConvertsBothWays)
{
    const struct
    {
        Color Rgb;
        float Hue, Saturation, Brightness;
    } cases[] = {
        {{1, 0, 0}, 0, 1, 1},
        {{0, 0.5f, 0}, 1 / 3.f, 1, 0.5f},
        {{0.5f, 0.5f, 1}, 2 / 3.f, 0.5f, 1},
        {{1, 0, 0.5f}, 11 / 12.f, 1, 1},
        {{0.5f, 0.5f, 0.5f}, 0, 0, 0.5f},
        {{0, 0, 0}, 0, 0, 0},
    };
    for (const auto& [rgb, hue, saturation, brightness] : cases)
    {
        const HSBColor color(rgb);
        EXPECT_NEAR(color.h, hue, 1e-5);
        EXPECT_NEAR(color.s, saturation, 1e-5);
        EXPECT_NEAR(color.b, brightness, 1e-5);
        EXPECT_THAT(color.ToColor(), IsColor(rgb.R, rgb.G, rgb.B));
    }
}

TEST(ColorPicker, ReportsOnlyColoursPickedByTouch)
{
    OpenScene scene("ColorPicker");
    std::vector<Color> reported;
    auto& picker = scene.Find<ColorPicker>();
    picker.OnColorChanged.Add([&](Color color) { reported.push_back(color); });

    picker.SetColor({1, 0, 0});
    EXPECT_TRUE(reported.empty());
    scene.Do("tap Picker/Hue"); // cyan is in its middle
    scene.Do("tap Picker/Square");
    EXPECT_THAT(reported, testing::ElementsAre(IsColor(0, 1, 1), IsColor(0.25f, 0.5f, 0.5f)));
}

TEST(SliderWithInputField, KeepsSliderAndFieldInSync)
{
    OpenScene scene("ColorPicker"); // from 0.2 to 1.5
    auto& widget = scene.Find<SliderWithInputField>();
    auto& field = scene.Find<InputField>();
    std::vector<float> reported;
    widget.OnValueChanged.Add([&](float value) { reported.push_back(value); });

    scene.Do("tap Size/Slider");
    EXPECT_EQ(field.GetText(), "0.850");
    for (const char* typed : {"9", "much", "0.50"})
        field.SetText(typed);
    EXPECT_EQ(field.GetText(), "0.5");
    EXPECT_THAT(reported, testing::Pointwise(testing::FloatNear(0.001f), {0.85f, 1.5f, 0.5f}));

    widget.SetValue(0);
    EXPECT_EQ(field.GetText(), "0.200");
    EXPECT_EQ(reported.size(), 3u);

    scene.Do("tap Size/Number");
    field.SetText("");
    for (const char* key : {"1", ".", "2"})
    {
        Input::Type(key);
        scene.Do("run 0.1");
    }
    EXPECT_FLOAT_EQ(widget.Value(), 1.2f);
}

TEST(Cheats, RowsAreSelectedInSelectionModeOnly)
{
    OpenScene scene("Cheats");
    auto& row = scene.Find<CheatsBoolDisplay>();
    const auto& mark = *row.Owner().Find("Select/Mark")->Get<Image>();
    int reported = 0;
    row.OnToggleChangeEvent = [&](Toggle&) { ++reported; };

    EXPECT_FALSE(row.SelectionModeToggle->Owner().IsActive());
    row.SetSelectionModeEnabled(true);
    EXPECT_TRUE(row.SelectionModeToggle->Owner().IsActive());
    EXPECT_EQ(mark.GetColor().A, 0);
    row.SetSelected(true);
    EXPECT_EQ(mark.GetColor().A, 1);
    row.SetSelectionModeEnabled(false);
    EXPECT_FLOAT_EQ(mark.GetColor().A, 0.2f);
    EXPECT_EQ(reported, 1);
}

TEST(Cheats, SpinnerCarriesOverPartialSteps)
{
    OpenScene scene("Cheats");
    auto& spinner = scene.Find<Spinner>(); // 20 pixels per step
    int value = 0;
    spinner.OnSpinIncrement.Add([&] { ++value; });
    spinner.OnSpinDecrement.Add([&] { --value; });
    PointerRecord pointer;
    spinner.OnBeginDrag(pointer);
    for (const auto& [moved, reached] :
         std::initializer_list<std::pair<float, int>>{{20, 0}, {46, 3}, {13, 3}, {2, 4}, {-50, 2}})
    {
        pointer.Delta.x = moved;
        spinner.OnDrag(pointer);
        EXPECT_EQ(value, reached) << moved;
    }
}

TEST(DeveloperTools, ChangeTheRunningGame)
{
    OpenScene scene("Developer");
    scene.Do(R"(until {"screen": "Main"} 10)");
    scene.Do("tutorial skip");
    scene.Do("run 1");
    scene.Do("tap Tools/Open");
    const auto press = [&](const std::string& button) {
        scene.Do("tap Panel/Buttons/" + button);
        return scene.Do("state");
    };
    press("Wall");
    scene.Do("tap OfferWall/Button");
    scene.Do("run 0.1");
    EXPECT_TRUE(Scenes::FindObject("HintMessage")) << "no network has offers";

    EXPECT_EQ(press("RemoveSlot")["slots"].Size(), 4u); // never fewer
    EXPECT_EQ(press("AddSlot")["slots"].Size(), 5u);
    EXPECT_EQ(press("RemoveSlot")["slots"].Size(), 4u);
    EXPECT_GT(press("Coins")["currencies"]["Coins"].Or(0.), 1500);
    EXPECT_EQ(press("NoCoins")["currencies"]["Coins"].Or(-1.), 0);
    EXPECT_EQ(press("Diamonds")["currencies"]["Diamonds"].Or(0.), 143);
    EXPECT_GT(press("XP")["xp"].Or(0), 0);
    EXPECT_EQ(press("NextUnit")["highestUnit"].Or(0), 2);
    EXPECT_EQ(press("NextUnit")["highestUnit"].Or(0), 3); // though the new one is still celebrated

    constexpr double MaxAmount = std::numeric_limits<double>::max();
    AddCurrencyTest::AddCurrency(GameModeCurrencyID::Primary, MaxAmount);
    AddCurrencyTest::AddCurrency(GameModeCurrencyID::Primary, MaxAmount);
    EXPECT_EQ(Currency::Instance()->Coins(), MaxAmount);

    Input::PressKey(' ');
    scene.Do("run 0.1");
    EXPECT_FLOAT_EQ(Time::TimeScale(), 5);
    Scenes::FindObject("Tools")->SetActive(false); // the key is still held
    EXPECT_FLOAT_EQ(Time::TimeScale(), 1);
}

} // namespace
} // namespace devtools
