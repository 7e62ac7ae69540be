#include <cmath>
#include <limits>

#include <gmock/gmock.h>

#include "engine/base/Errors.h"
#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"

namespace engine
{
namespace
{

using testing::HasSubstr;

TEST(JsonTest, EveryValueTypeRoundTrips)
{
    const std::string text = R"({"none":null,"yes":true,"no":false,"id":-9223372036854775808,"price":1.5,)"
                             R"("name":"Größe \"XL\"\n\u0001🚚","slots":[1,[],{}],"whole":4.0})";

    EXPECT_EQ(Json::Parse(text).Write(), text);
}

TEST(JsonTest, NumbersAreWrittenInTheirShortestForm)
{
    const auto write = [](Json value) { return value.Write(); };

    EXPECT_EQ(write(0.1), "0.1");
    EXPECT_EQ(write(0.1f), "0.1");
    EXPECT_EQ(write(1. / 3), "0.3333333333333333");
    EXPECT_EQ(write(100000.), "100000.0");
    EXPECT_EQ(write(-0.), "-0.0");
    EXPECT_EQ(write(1e300), "1e+300");
    EXPECT_EQ(write(std::numeric_limits<double>::infinity()), "\"Infinity\"");
    EXPECT_TRUE(std::isnan(Json::Parse("\"NaN\"").As<double>()));
    EXPECT_EQ(Json::Parse("1e999").As<double>(), std::numeric_limits<double>::infinity());
    EXPECT_EQ(Json::Parse("-1e-999").As<double>(), 0);
}

TEST(JsonTest, KeepsWhatWasParsedBeforeAnError)
{
    struct
    {
        const char* Text;
        const char* Kept;
        const char* Error;
    } const cases[] = {
        {R"({"a":1,"b":{"c":[1,2,{"d":"cut of)", R"({"a":1,"b":{"c":[1,2,{}]}})", "line 1, column 34: "},
        {R"({"coins":15)", R"({})", "ends inside a number"},
        {"{\"a\":true,\n \"ü\" 1}", R"({"a":true})", "line 2, column 6: expected ':'"},
        {"{\"a\":\"\xff\"}", R"({})", "not valid UTF-8"},
        {"{\"a\":1,}", R"({"a":1})", "expected a name"},
        {"[1 2]", "[1]", "expected ',' or ']'"},
        {"[01]", "[]", "malformed number"},
        {"[1.]", "[]", "malformed number"},
        {"[nul]", "[]", "expected a value"},
        {"{} x", "{}", "expected the end"},
        {"\"\\ud83d", "null", "inside quotes"},
        {"", "null", "ends too early"},
    };
    for (const auto& [text, kept, error] : cases)
    {
        SCOPED_TRACE(text);
        const auto result = ParseJson(text);
        EXPECT_EQ(result.Root.Write(), kept);
        ASSERT_TRUE(result.Error);
        EXPECT_THAT(result.Error->Text(), HasSubstr(error));
    }
    EXPECT_THROW(Json::Parse("["), FormatError);
}

TEST(JsonTest, RejectsExcessiveNesting)
{
    EXPECT_THAT(ParseJson(std::string(1000000, '[')).Error->Message, "nested too deeply");
}

TEST(JsonTest, RelaxedSyntaxAllowsCommentsAndTrailingCommas)
{
    const auto text =
        "\xEF\xBB\xBF// Trucks\n{\n  \"level\": 1, /* two\n lines */ \"list\": [1, 2,], // end\n}\n//";

    const auto root = Json::Parse(text, JsonSyntax::Relaxed);

    EXPECT_EQ(root.Write(), R"({"level":1,"list":[1,2]})");
    EXPECT_EQ(root["level"].Line(), 3);
    EXPECT_EQ(root["list"].Line(), 4);
    EXPECT_TRUE(ParseJson(text).Error);
}

TEST(JsonTest, NodesAreFoundByNameAndPath)
{
    const auto root =
        Json::Parse(R"({"a":{"b":[{"id":5},{"id":"x"}]},"id":"y","a.b":1,"twice":1,"twice":2})");

    EXPECT_EQ(root.FindPath("a.b[0].id")->As<int>(), 5);
    EXPECT_EQ(root.FindPath("a.b[2].id"), nullptr);
    EXPECT_EQ(root.FindPath("a.b[0"), nullptr);
    EXPECT_EQ(root.FindText("id")->AsText(), "x");
    EXPECT_EQ(root["twice"].As<int>(), 2);
    EXPECT_FALSE(root["missing"]["deeper"][3].Exists());
}

TEST(JsonTest, ValuesOfTheWrongTypeGiveTheDefault)
{
    const auto root = Json::Parse(R"({"text":"7","big":300,"half":1.5,"whole":7.0})");

    EXPECT_EQ(root["text"].Or(3), 3);
    EXPECT_EQ(root["big"].Or<uint8_t>(3), 3);
    EXPECT_EQ(root["half"].Or(3), 3);
    EXPECT_EQ(root["whole"].Or(3), 7);
    EXPECT_EQ(root["missing"].Or(std::string("none")), "none");
    EXPECT_THROW(root["text"].As<int>(), InvalidCast);
}

TEST(JsonTest, MembersKeepTheirInsertionOrder)
{
    Json root;
    root.Set("zebra", 1);
    root.Set("list", Json::Array({1, "two", nullptr})).Add(Json::Object({{"deep", 0.5f}}));
    root.Set("zebra", 2);
    auto copy = root;
    copy.Remove("zebra");

    EXPECT_EQ(root.Write(), R"({"zebra":2,"list":[1,"two",null,{"deep":0.5}]})");
    EXPECT_EQ(copy.Write(JsonStyle::Indented), R"({
  "list": [
    1,
    "two",
    null,
    {
      "deep": 0.5
    }
  ]
})");
    EXPECT_THROW(root["list"].As<bool>(), InvalidCast);
    EXPECT_THROW(root.Add(1), InvalidCast);
}

} // namespace
} // namespace engine
