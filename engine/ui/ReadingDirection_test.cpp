#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/Localize.h"
#include "engine/ui/ReadingDirection.h"
#include "engine/ui/Text.h"

using namespace engine;

class ReadingDirectionTest : public TestWorld
{
protected:
    ReadingDirectionTest() : TestWorld(true)
    {
        AddContent("texts/languages.json",
                   R"({"en": "English", "ar": {"name": "Arabic", "rightToLeft": true}})");
    }
};

TEST_F(ReadingDirectionTest, RowsAreMirroredInRightToLeftLanguages)
{
    SceneObject& row = SceneObject::New("row", nullptr, true);
    row.SetPivot({0, 0.5f});
    row.SetSizeDelta({800, 100});
    SceneObject& name = SceneObject::New("name", &row, true);
    name.SetAnchors({0, 0}, {0, 0});
    name.SetPivot({0, 0});
    name.SetSizeDelta({200, 40});
    name.SetAnchoredPosition(glm::vec2(30, 0));
    auto& text = name.Add<Text>();
    text.SetAlign(HorizontalAlign::Left);
    row.Add<ReadingDirection>();
    EXPECT_FLOAT_EQ(name.WorldCorners()[0].x, 30);

    Localization::SetCurrentLanguage("Arabic");
    EXPECT_FLOAT_EQ(name.WorldCorners()[0].x, 570);
    EXPECT_FLOAT_EQ(name.WorldCorners()[2].x, 770);
    EXPECT_EQ(text.Align(), HorizontalAlign::Right);
    name.SetPosition(name.Position() - glm::vec3(10, 0, 0)); // a drag goes where the finger goes
    EXPECT_FLOAT_EQ(name.WorldCorners()[0].x, 560);
    EXPECT_FLOAT_EQ(name.AnchoredPosition().x, 40);

    Localization::SetCurrentLanguage("English");
    EXPECT_FLOAT_EQ(name.WorldCorners()[0].x, 40);
    EXPECT_EQ(text.Align(), HorizontalAlign::Left);
}

TEST_F(ReadingDirectionTest, CopiesMadeInRightToLeftLanguagesAreMirroredToo)
{
    Localization::SetCurrentLanguage("Arabic");
    SceneObject& row = SceneObject::New("row", nullptr, true);
    for (const char* name : {"translated", "typed"})
        SceneObject::New(name, &row, true).Add<Text>().SetAlign(HorizontalAlign::Left);
    row.Child(0).Add<Localize>().SetTerm("Maya");
    row.Add<ReadingDirection>();
    for (const SceneObject* label : Instantiate(row).Children())
        EXPECT_EQ(label->Get<Text>()->Align(), HorizontalAlign::Right) << label->Name();
}
