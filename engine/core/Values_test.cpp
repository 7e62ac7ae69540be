#include <gmock/gmock.h>

#include "engine/base/Color.h"
#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"
#include "engine/core/Values.h"

namespace engine
{
namespace
{

using ::testing::ElementsAre;

enum class Paint
{
    Red,
    Gold = 7
};

class IPaid
{
public:
    virtual ~IPaid() = default;
    virtual int Price() const = 0;
};

class Engine : public Tracked
{
public:
    static void Describe(TypeBuilder<Engine>& type) { type.Field("power", &Engine::Power, Field::Main); }
    int Power = 1;
};

class Turbo : public Engine
{
public:
    static void Describe(TypeBuilder<Turbo>& type)
    {
        type.Base<Engine>().JsonName("T").Field("boost", &Turbo::Boost);
    }
    float Boost = 0.5f;
};

struct Wheel
{
    static void Describe(TypeBuilder<Wheel>& type) { type.Field("size", &Wheel::Size, Field::Main); }
    int Size = 0;
};

// The interface comes first, so that the tracked part has another address.
class Car : public IPaid, public Tracked
{
public:
    static void Describe(TypeBuilder<Car>& type)
    {
        type.Implements<IPaid>()
            .Field("name", &Car::Name)
            .Field("paint", &Car::Color)
            .Field("engine", &Car::Motor)
            .Field("wheels", &Car::Wheels)
            .Field("spare", &Car::Spare)
            .Field("rents", &Car::Rents)
            .Property("speed", &Car::Speed, &Car::SetSpeed)
            .Operation("SetSpeed", &Car::SetSpeed);
    }
    int Price() const override { return 3; }
    float Speed() const { return _speed; }
    void SetSpeed(float speed) { _speed = std::min(speed, 100.f); }

    std::string Name = "van";
    Paint Color = Paint::Red;
    Ref<Engine> Motor;
    std::vector<Wheel> Wheels;
    std::optional<int> Spare;
    std::map<Paint, double> Rents;

private:
    float _speed = 0;
};

std::string Write(Car& car, DataForm form = DataForm::Save)
{
    std::string text;
    JsonWriter writer(text);
    WriteContext context;
    context.Form = form;
    ValueTypeOf<Car>().Write(&car, writer, context);
    return text;
}

void Read(Car& car, const char* text, DataForm form)
{
    ReadContext context;
    context.Form = form;
    EXPECT_TRUE(ValueTypeOf<Car>().Read(Json::Parse(text), &car, context));
}

TEST(Values, RecordsAreWrittenAsDeclaredAndReadBack)
{
    TypeRegistry::Instance().Module("test").Add<Turbo>();
    Car car;
    car.Color = Paint::Gold;
    car.Motor = Make<Turbo>();
    car.Wheels = {{15}, {16}};
    car.Rents = {{Paint::Gold, 2.}};
    car.SetSpeed(40);
    const std::string text = Write(car);
    EXPECT_EQ(text, R"({"name":"van","paint":7,"engine":{"$type":"T","power":1,"boost":0.5},)"
                    R"("wheels":[{"size":15},{"size":16}],"spare":null,"rents":{"Gold":2.0},"speed":40.0})");

    Car copy;
    copy.Wheels = {{14}};
    Read(copy, text.c_str(), DataForm::Save);
    EXPECT_EQ(copy.Wheels.size(), 3u); // lists of a save are appended to
    EXPECT_EQ(Write(copy).size(), text.size() + std::string_view(R"({"size":14},)").size());
    EXPECT_TRUE(dynamic_cast<Turbo*>(copy.Motor.Get()));
}

TEST(Values, ContentFormAllowsShorthandAndReplacesLists)
{
    Car car;
    car.Wheels = {{14}};
    Read(car, R"({"paint": "gold", "wheels": [15, {"size": 16}], "engine": {"power": 3}, "speed": 900})",
         DataForm::Content);
    EXPECT_EQ(car.Color, Paint::Gold);
    ASSERT_EQ(car.Wheels.size(), 2u);
    EXPECT_EQ(car.Wheels[0].Size, 15);
    EXPECT_EQ(car.Motor->Power, 3);
    EXPECT_EQ(car.Speed(), 100); // through its setter
}

TEST(Values, ANumberOutOfRangeKeepsTheOldValue)
{
    ReadContext context;
    float factor = 2;
    EXPECT_FALSE(ValueTypeOf<float>().Read(Json(1e300), &factor, context));
    EXPECT_EQ(factor, 2);
    EXPECT_TRUE(ValueTypeOf<float>().Read(Json(1e30), &factor, context));
}

TEST(Values, TypesDescribeBasesOperationsAndFields)
{
    class Van : public Car
    {
    };
    Type::Of<Car>(); // described at first use, which may be here
    Van van;
    const Type& type = Type::Of(van);
    EXPECT_EQ(type.Name(), "Car"); // `Van` has no description
    EXPECT_TRUE(type.Is(Type::Of<IPaid>()));
    EXPECT_FALSE(type.Is(Type::Of<Engine>()));
    EXPECT_EQ(Type::Of<Turbo>().FullName(), "Engine.Turbo");

    type.FindOperation("SetSpeed")->Call(van, 7); // whole numbers are accepted too
    EXPECT_EQ(van.Speed(), 7);
    EXPECT_EQ(type.FindField("speed")->Get(static_cast<Tracked*>(&van)).Get<float>(), 7);
}

TEST(Values, CopiesPreserveSharedReferences)
{
    struct NoTwins : CopyContext
    {
        Tracked* TwinOf(Tracked*) const override { return nullptr; }
    } context;
    std::vector<Ref<Engine>> engines(2, Make<Engine>()), copies;
    ValueTypeOf<std::vector<Ref<Engine>>>().Copy(&engines, &copies, context);
    EXPECT_NE(copies[0].Get(), engines[0].Get());
    EXPECT_EQ(copies[0].Get(), copies[1].Get());
}

TEST(Values, ColoursRoundTripAsHexadecimalText)
{
    ReadContext context;
    for (const char* text : {"#2E1A47", "#2E1A47CC"})
    {
        Color color;
        EXPECT_TRUE(ValueIo<Color>::Read(Json(text), color, context));
        std::string written;
        JsonWriter writer(written);
        WriteContext out;
        ValueIo<Color>::Write(color, writer, out);
        EXPECT_EQ(written, '"' + std::string(text) + '"');
    }
    Color color;
    for (const char* wrong : {"2E1A47", "#2E1A4", "#2E1A4G", "red", ""})
        EXPECT_FALSE(ValueIo<Color>::Read(Json(wrong), color, context)) << wrong;
    EXPECT_EQ(color, Color());
}

} // namespace
} // namespace engine
