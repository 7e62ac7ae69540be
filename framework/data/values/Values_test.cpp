#include <gtest/gtest.h>

#include "engine/base/JsonWriter.h"
#include "engine/core/TestWorld.h"
#include "framework/data/values/Ranges.h"
#include "framework/data/values/SerializableTime.h"
#include "framework/data/values/TransformSnapshot.h"

using namespace velk;

namespace
{

struct ValuesTest : TestWorld
{
    template <class T>
    static std::string Write(const T& value)
    {
        std::string text;
        JsonWriter writer(text);
        WriteContext context;
        ValueIo<T>::Write(value, writer, context);
        return text;
    }
    template <class T>
    static T Read(const std::string& text)
    {
        T value;
        ReadContext context;
        context.Form = DataForm::Save;
        ValueIo<T>::Read(Json::Parse(text), value, context);
        return value;
    }
};

} // namespace

TEST_F(ValuesTest, TimesAreSavedAsTextAndKeepTheirInstant)
{
    Clock().LocalOffset = 2 * TimeSpan::TicksPerHour;
    DateTime utc = DateTime::Of(2024, 5, 1, 10, 0, 0, DateTimeKind::Utc);
    EXPECT_EQ(UDateTime::ConvertToString(utc), "2024-05-01T10:00:00.0000000Z");
    DateTime read = Read<UDateTime>(Write(UDateTime(utc)));
    EXPECT_EQ(read.Kind(), DateTimeKind::Local);
    EXPECT_EQ(read, utc + TimeSpan(Clock().LocalOffset));

    DateTime unzoned = DateTime::Of(2024, 5, 1, 10);
    EXPECT_EQ(DateTime(Read<UDateTime>(Write(UDateTime(unzoned)))), unzoned);
    for (const char* broken : {R"({"_dateTime":"yesterday"})", R"({"_dateTime":""})"})
        EXPECT_EQ(DateTime(Read<UDateTime>(broken)), DateTime::Min());

    EXPECT_EQ(Write(UTimeSpan(std::chrono::minutes(30))), R"({"timeSpan":"00:30:00"})");
    EXPECT_EQ(TimeSpan(Read<UTimeSpan>(R"({"timeSpan":"1.02:03:04"})")), TimeSpan::Of(1, 2, 3, 4));
    EXPECT_EQ(TimeSpan(Read<UTimeSpan>(R"({"timeSpan":"soon"})")), TimeSpan());
}

TEST_F(ValuesTest, SnapshotsRestoreARectangle)
{
    SceneObject& panel = SceneObject::New("Panel", nullptr, true);
    panel.SetAnchors({0, 0}, {1, 0.5f});
    panel.SetAnchoredPosition(glm::vec2(10, 20));
    RectTransformSnapshot before(panel);
    panel.SetPivot({0, 0});
    panel.SetAnchors({1, 1}, {1, 1});
    panel.SetSizeDelta({5, 5});
    panel.SetLocalScale(3);
    before.ApplyTo(panel);
    EXPECT_EQ(RectTransformSnapshot(panel), before);
}

TEST(Ranges, InvertedLimitsClampToTheFirstOneTested)
{
    MinMaxPair inverted{5, 1};
    EXPECT_EQ(inverted.Clamp(3), 5);
    EXPECT_EQ(inverted.Limit(3), 1);
    Size size{3, 2};
    EXPECT_TRUE(size.Contains(2, 1));
    EXPECT_FALSE(size.Contains(3, 0));
    EXPECT_FALSE(size.Contains(-1, 0));
    EXPECT_EQ(size.ToString(), "(3, 2)");
}
