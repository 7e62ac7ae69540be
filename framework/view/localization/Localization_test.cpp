#include <gtest/gtest.h>

#include "framework/view/ViewWorld.h"
#include "framework/view/localization/LocalizableString.h"
#include "framework/view/localization/LocalizationUniversalTranslation.h"

using namespace velk;

namespace
{

struct LocalizationTest : ViewWorld
{
    LocalizationTest()
    {
        Localization::AddText("English", "level", "Level {[N]}");
        Localization::AddText("English", "car", "Car");
        Open(R"({ "/Label": {
            "PlainText": "", "Localize": "car", "LocalizationFormatTranslations": { "text": "." },
            "LocalizationUniversalTranslationBehaviour": { "text": ".", "localize": "." } } })");
    }
    static std::string Shown() { return Find<AText>().GetText(); }
};

} // namespace

TEST_F(LocalizationTest, PiecesFillTheFormatInTheirOrder)
{
    const Ref<ILocalizeParam> seven = Make<IntLocalizeParam>("N", 7);
    LocalizationUniversalTranslation level{"level", 0, {seven}};
    auto& format = Find<LocalizationFormatTranslations>();
    format.SetTranslations({LocalizationUniversalTranslation{"car"}, seven});
    EXPECT_EQ(Shown(), "Car: 7");
    level.ChangeColor = true;
    level.TextColor = Color(1, 0, 0);
    format.SetTranslations({level});
    EXPECT_EQ(Shown(), "<color=#FF0000>Level 7</color>: ");
}

TEST_F(LocalizationTest, TranslationsApplyTheirParametersAndColour)
{
    auto& label = Find<LocalizationUniversalTranslationBehaviour>();
    label.SetTranslation({"level", 0, {Make<TermLocalizeParam>("N", "car")}, true, Color(0, 1, 0)});
    EXPECT_EQ(Shown(), "Level Car");
    EXPECT_EQ(Find<AText>().GetColor(), Color(0, 1, 0));
    label.SetTranslation({"car"});
    EXPECT_EQ(Shown(), "Car");
    EXPECT_EQ(Find<AText>().GetColor(), Color());
}

TEST_F(LocalizationTest, APlainTextStaysAsItIs)
{
    const LocalizableTarget target{&Find<Localize>()};
    LocalizableString{false, "car", "Maya"}.ApplyTo(target);
    EXPECT_EQ(Shown(), "Maya");
    LocalizableString{true, "car", "Maya"}.ApplyTo(target);
    EXPECT_EQ(Shown(), "Car");
    target.ApplyLocalizableString(nullptr);
    EXPECT_EQ(Shown(), "");
}
