#include <functional>

#include <gmock/gmock.h>

#include "framework/core/extensions/ColorExtensionMethods.h"
#include "framework/core/extensions/CompressionExtensions.h"
#include "framework/core/extensions/ExceptionExtensions.h"
#include "framework/core/extensions/ListExtensions.h"
#include "framework/core/extensions/ParamsExtensions.h"
#include "framework/core/extensions/StringExtensions.h"
#include "framework/core/extensions/VectorExtensionMethods.h"

namespace velk
{
namespace
{

using glm::vec2;
using glm::vec3;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

TEST(VectorExtensionMethodsTest, OnlyTheNamedComponentsChange)
{
    const vec3 v(1, 2, 3);
    EXPECT_EQ(zx(v), vec2(3, 1));
    EXPECT_EQ(WithXZ(v, 8, 9), vec3(8, 2, 9));
    EXPECT_EQ(WithAddXZ(v, 10, 20), vec3(11, 2, 23));
    EXPECT_EQ(WithAddYZ(v, 10, 20), vec3(1, 12, 23));
    EXPECT_EQ(WithMultY(vec2(2, 3), 4), vec2(2, 12));
    EXPECT_EQ(ClampYZ(v, 0, 1, 5, 9), vec3(1, 1, 5));
    EXPECT_EQ(ClampX(v, 5, 1).x, 5);
    EXPECT_EQ(ClampX(WithX(v, 7), 5, 1).x, 1);
    EXPECT_EQ(ScaledToOne({0, -2, 3}), vec3(1, -1, 1));
    EXPECT_EQ(ProjectOn({3, 4}, {0, 2}), vec2(0, 4));
    EXPECT_EQ(NearestPointOnLine({0, 2, 0}, {5, 7, 5}, {1, 0, 1}), vec3(1, 7, 1));
    EXPECT_EQ(WithA(MultiplyRGB({0.5f, 1, 0, 1}, 2), 0.5f), Color(1, 2, 0, 0.5f));
}

TEST(VectorExtensionMethodsTest, TrianglesContainTheirEdgesInEitherWinding)
{
    const vec2 a(0, 0), b(4, 0), c(0, 4);
    for (const vec2 inside : {a, vec2(2, 0), vec2(2, 2), vec2(1, 1)})
    {
        EXPECT_TRUE(PointInTriangle2D(inside, a, b, c));
        EXPECT_TRUE(PointInTriangle2D(inside, c, b, a));
    }
    EXPECT_FALSE(PointInTriangle2D({3, 3}, a, b, c));
    EXPECT_FALSE(PointInTriangle2D({-1, 1}, c, b, a));
    EXPECT_FALSE(PointInTriangle2D({-1, 0}, a, b, c)); // beyond the corner, in line with the edge
    EXPECT_FALSE(PointInTriangle2D({-1, 0}, a, c, b));
}

TEST(StringExtensionsTest, IdentifiersBecomeLabels)
{
    EXPECT_EQ(Nicify("myValue_name"), "My Value Name");
    EXPECT_EQ(Nicify("HPBar"), "H P Bar");
    EXPECT_EQ(Nicify("best_of_élan"), "Best Of Élan");
    EXPECT_EQ(Nicify(""), "");
    EXPECT_TRUE(Contains("Große Räder", "RÄD", StringComparison::OrdinalIgnoreCase));
    EXPECT_FALSE(Contains("Große Räder", "RÄD", StringComparison::Ordinal));
}

struct Vehicle : Tracked
{
};
struct Truck : Vehicle
{
};

TEST(ParamsExtensionsTest, ParametersAreFoundByTheirType)
{
    const Ref<Truck> truck = Make<Truck>();
    const std::vector<Any> args{nullptr, 5, truck};

    EXPECT_EQ(TryGetParam<Vehicle>(args), truck.Get());
    EXPECT_EQ(TryGetExactParam<Vehicle>(args), nullptr);
    EXPECT_EQ(TryGetExactParam<Truck>(args), truck.Get());
    EXPECT_EQ(*TryGetParam<int>(args), 5);
    EXPECT_EQ(TryGetParam<float>(args), nullptr);
}

TEST(ExceptionExtensionsTest, NestedExceptionsAreListedOutermostFirst)
{
    std::exception_ptr caught;
    try
    {
        try
        {
            throw FormatError("inner");
        }
        catch (...)
        {
            std::throw_with_nested(Error("outer"));
        }
    }
    catch (...)
    {
        caught = std::current_exception();
    }
    const auto chain = InnerExceptionsAndSelf(caught);
    ASSERT_EQ(chain.size(), 2u);
    EXPECT_THROW(std::rethrow_exception(chain[1]), FormatError);
    EXPECT_TRUE(InnerExceptionsAndSelf(nullptr).empty());
}

TEST(CompressionExtensionsTest, CompressedTextRoundTripsThroughBase64)
{
    for (const std::string text : {"", "ä text, a text, a text"})
        EXPECT_EQ(DecompressFromBase64(CompressToBase64(text)), text);
    EXPECT_THROW(DecompressFromBase64("no base 64"), FormatError);
    EXPECT_THROW(DecompressFromBase64("AAAA"), FormatError);

    std::stringstream input("a long, long, long text"), packed, output;
    input.seekg(5);
    CompressTo(input, packed, CompressionLevel::Optimal);
    DecompressTo(packed, output);
    EXPECT_EQ(output.str(), "a long, long, long text");
}

TEST(ListExtensionsTest, RandomPicksNeverRepeatAnElement)
{
    std::vector<int> list{1, 2, 3};
    EXPECT_THAT(RandomFromList(list, 5), UnorderedElementsAre(1, 2, 3));
    EXPECT_THAT(Shuffle(list), UnorderedElementsAre(1, 2, 3));
    EXPECT_EQ(SelectRandom(std::vector<int>()), 0);
    EXPECT_THAT(PickRandom(list, 2), testing::SizeIs(2));
    EXPECT_THAT(list, testing::SizeIs(1));

    EXPECT_THAT(Swap(list = {1, 2, 3}, 0, 2), ElementsAre(3, 2, 1));
    EXPECT_THAT(RemoveAt(list, 1), ElementsAre(3, 1));
    EXPECT_THROW(RemoveAt(list, 3), ArgumentOutOfRange);
    EXPECT_EQ(IndexOf(list, [](int item) { return item == 1; }), 2);
    EXPECT_EQ(IndexOf(list, [](int item) { return item == 9; }), -1);

    Truck truck;
    Vehicle vehicle;
    const std::vector<Vehicle*> vehicles{&truck, &vehicle};
    auto trucks = ForAll<Truck>(vehicles);
    EXPECT_EQ(trucks[0], &truck);
    EXPECT_THROW(trucks[1], InvalidCast);
}

TEST(ListExtensionsTest, RemoveUnionTakesOneMatchPerItemOfAShorterList)
{
    using List = std::vector<std::string>;
    struct
    {
        List Source, Remove, Rest;
        int Removed;
    } const cases[] = {
        {{"a", "a", "b"}, {"a"}, {"a", "b"}, 1},
        {{"a", "a"}, {"a", "c"}, {}, 2},
        {{"a", "b", "a"}, {"a", "a"}, {"b"}, 2},
        {{"a"}, {}, {"a"}, 0},
    };
    for (auto [source, remove, rest, removed] : cases)
    {
        EXPECT_EQ(RemoveUnion(source, remove), removed);
        EXPECT_EQ(source, rest);
    }
    int one = 1, two = 2;
    std::vector<int*> pointers{&one, nullptr, &two};
    EXPECT_EQ(RemoveUnion(pointers, {&two}), 2);
    EXPECT_THAT(pointers, ElementsAre(&one));

    int calls = 0;
    InvokeAll(std::vector<std::function<void()>>{[&] { ++calls; }, nullptr, [&] { ++calls; }});
    EXPECT_EQ(calls, 2);
}

} // namespace
} // namespace velk
