#include <random>

#include <gmock/gmock.h>

#include "engine/base/Color.h"
#include "engine/content/ContentCheck.h"
#include "engine/core/Assets.h"
#include "engine/core/TestWorld.h"

namespace engine
{
namespace
{

using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::IsEmpty;

class Prize : public Tracked
{
public:
    static void Describe(TypeBuilder<Prize>& type) { type.Field("coins", &Prize::Coins); }
    int Coins = 0;
};

class BigPrize : public Prize
{
public:
    static void Describe(TypeBuilder<BigPrize>& type) { type.Base<Prize>().Field("gems", &BigPrize::Gems); }
    int Gems = 0;
};

class Skin : public Asset
{
public:
    static void Describe(TypeBuilder<Skin>& type)
    {
        type.Base<Asset>()
            .Field("wheels", &Skin::Wheels)
            .Field("prize", &Skin::Reward)
            .Field("next", &Skin::Next)
            .Field("model", &Skin::Model);
    }
    void OnLoad() override { NextWasKnown = Next && Next->Wheels > 0; }
    void OnEnable() override { ++InUse; }
    void OnDisable() override { --InUse; }
    int Wheels = 0;
    Ref<Prize> Reward;
    Ref<Skin> Next;
    Ref<SceneObject> Model;
    bool NextWasKnown = false;
    static inline int InUse = 0;
};

class FlyingSkin : public Skin
{
};

// Made by a provider that logs an error and returns a placeholder.
class Picture : public Asset
{
public:
    static void Describe(TypeBuilder<Picture>& type) { type.Base<Asset>(); }
    static Ref<Asset> Provide(std::string_view name)
    {
        log::Error("there is no picture \"{}\"", name);
        return Make<Picture>();
    }
};

class Caption : public Component
{
public:
    static void Describe(TypeBuilder<Caption>& type)
    {
        type.Base<Component>()
            .Field("text", &Caption::Text, Field::Main)
            .Field("size", &Caption::Size)
            .Field("color", &Caption::Ink);
    }
    std::string Text;
    float Size = 20;
    Color Ink;
};

class Door : public Component
{
public:
    static void Describe(TypeBuilder<Door>& type)
    {
        type.Base<Component>()
            .Field("label", &Door::Label)
            .Field("frame", &Door::Frame)
            .Field("skin", &Door::ItsSkin)
            .Field("copy", &Door::Copy)
            .Field("picture", &Door::View)
            .Field("onOpen", &Door::OnOpen)
            .Operation("Open", &Door::Open);
    }
    void Open(int times) { Opened += times; }
    Ref<Caption> Label;
    Ref<SceneObject> Frame;
    Ref<Skin> ItsSkin;
    Ref<SceneObject> Copy;
    Ref<Picture> View;
    Signal<int> OnOpen;
    int Opened = 0;
};

class Gate : public Door
{
public:
    static void Describe(TypeBuilder<Gate>& type) { type.Base<Door>().Field("height", &Gate::Height); }
    int Height = 0;
};

class ContentTest : public TestWorld
{
protected:
    ContentTest() : TestWorld(true)
    {
        Skin::InUse = 0; // a killed run disables no assets
        TypeRegistry::Instance().Module("test").Add<Prize, BigPrize, Skin, FlyingSkin, Caption, Door, Gate>();
        Assets::Provide(Type::Of<Picture>(), &Picture::Provide);
    }

    // The only error since the last call, without the folder.
    std::string TakeSingleError()
    {
        auto errors = TakeErrors();
        EXPECT_EQ(errors.size(), 1u) << testing::PrintToString(errors);
        return errors.empty() ? "" : errors[0].substr(Runtime::ContentFolder().size() + 1);
    }
};

TEST_F(ContentTest, ATemplateExtendsAnotherAndOverridesPartsOfIt)
{
    AddContent("palette.json", R"({"gold": "#FFD64A"})");
    AddContent("templates/Button.json", R"({
        "size": [200, 80],
        "Door": {"label": "Label", "frame": "."},
        "/Back": {"anchor": "fill"},
        "/Label": {"Caption": {"size": 30, "color": "gold"}},
        "/Badge": {}
    })");
    AddContent("templates/buttons/BuyButton.json", R"({
        "extends": "Button", // comments are fine
        "/Label": {"Caption": "Buy"},
        "/Badge": null,
        "/Back/Shine": {"at": [0, 5], "Door": {"label": "../../Label", "frame": "../.."}},
    })");
    AddContent("windows/Shop.json", R"({
        "/Label": {"Caption": "Shop"},
        "/Buy": {"extends": "BuyButton", "/Label": {"Caption": {"size": 40}}}
    })");

    SceneObject& shop = Instantiate(*FindTemplate("Shop"));
    SceneObject& buy = *shop.Find("Buy");
    const auto& label = *buy.Find("Label")->Get<Caption>();
    EXPECT_EQ(label.Text, "Buy");
    EXPECT_EQ(label.Size, 40);
    EXPECT_EQ(label.Ink, Color::Hex(0xFFD64A));
    EXPECT_EQ(buy.SizeDelta(), glm::vec2(200, 80));
    EXPECT_EQ(buy.Get<Door>()->Label, &label); // its own, not the shop's
    EXPECT_EQ(buy.Get<Door>()->Frame, &buy);
    EXPECT_EQ(buy.ChildCount(), 2);
    EXPECT_EQ(buy.Find("Back")->SizeDelta(), glm::vec2(0, 0));
    const auto& shine = *buy.Find("Back/Shine")->Get<Door>();
    EXPECT_EQ(shine.Label, &label);
    EXPECT_EQ(shine.Frame, &buy);
}

TEST_F(ContentTest, RenameReplacesPrefixesInInheritedValues)
{
    AddContent("templates/Day.json", R"({ "/Song": { "Caption": "day_song" } })");
    AddContent("templates/Sky.json", R"({ "Door": { "picture": "day_sky" } })");
    AddContent("templates/Night.json", R"({
        "extends": "Day", "rename": { "day_": "night_" },
        "/Clock": { "Caption": "day_clock" }
    })");
    AddContent("templates/Dusk.json", "{ \"extends\": \"Sky\",\n\"rename\": { \"day_\": \"dusk_\" } }");
    AddContent("templates/Dawn.json", "{ \"extends\": \"Day\",\n\"rename\": { \"dya_\": \"dawn_\" } }");

    const SceneObject& night = *FindTemplate("Night");
    EXPECT_EQ(night.Find("Song")->Get<Caption>()->Text, "night_song");
    EXPECT_EQ(night.Find("Clock")->Get<Caption>()->Text, "day_clock");
    FindTemplate("Dusk");
    EXPECT_THAT(TakeSingleError(), HasSubstr("Dusk.json:2: there is no picture \"dusk_sky\""));
    FindTemplate("Dawn");
    EXPECT_THAT(TakeSingleError(), HasSubstr("Dawn.json:2: no inherited name begins with \"dya_\""));
}

TEST_F(ContentTest, ADerivedComponentReplacesTheInheritedOne)
{
    AddContent("templates/House.json", R"({"Door": {"frame": "."}})");
    AddContent("templates/Castle.json", R"({"extends": "House", "Door": {"type": "Gate", "height": 5}})");
    SceneObject& castle = Instantiate(*FindTemplate("Castle"));
    EXPECT_EQ(castle.GetAll<Door>().size(), 1u);
    EXPECT_EQ(castle.Get<Gate>()->Height, 5);
    EXPECT_EQ(castle.Get<Gate>()->Frame, &castle);
}

TEST_F(ContentTest, ScenesLoadInStepsWithCallbacksConnected)
{
    std::string text =
        R"({"/Hall": {"/Door": {"Door": {"copy": "Sign", "onOpen": ["Bell.Open", {"call": "Bell:Door.Open", "with": 10}]}}},
                           "/Bell": {"Door": {}})";
    for (int i = 0; i < 100; ++i)
        text += ", \"/Filler" + std::to_string(i) + "\": {}";
    AddContent("scenes/Main.json", text + "}");
    AddContent("templates/Sign.json", "{}");

    auto loading = Scenes::Load("Main", LoadPriority::Low);
    Frame();
    EXPECT_FALSE(loading->IsDone());
    for (int i = 0; i < 100 && !loading->IsDone(); ++i)
        Frame();
    ASSERT_TRUE(loading->GetScene());

    Door& door = *Scenes::FindObject("Hall/Door")->Get<Door>();
    EXPECT_EQ(door.Copy, FindTemplate("Sign"));
    door.OnOpen.Dispatch(3);
    EXPECT_EQ(Scenes::FindObject("Bell")->Get<Door>()->Opened, 13); // the event's own 3, then the fixed 10
}

TEST_F(ContentTest, AssetsAreSharedAndMayReferToEachOther)
{
    AddContent("data/Skin/truck.json",
               R"({"wheels": 6, "next": "van", "prize": {"type": "BigPrize", "gems": 2}})");
    AddContent("data/Skin/van.json",
               R"({"extends": "truck", "wheels": 4, "next": "truck", "prize": {"coins": 7}})");

    Ref<Skin> van = Assets::Load<Skin>("van");
    EXPECT_EQ(van->Next, Assets::Load<Skin>("truck"));
    EXPECT_TRUE(van->NextWasKnown);
    EXPECT_TRUE(van->Next->NextWasKnown);
    EXPECT_EQ(dynamic_cast<BigPrize&>(*van->Reward).Gems, 2);
    EXPECT_EQ(van->Reward->Coins, 7);
    EXPECT_GT(van->InstanceId(), 0);
    EXPECT_THAT(Assets::NamesOf(Type::Of<Asset>()), ElementsAre("truck", "van"));
    EXPECT_FALSE(Assets::Load<Skin>("bus"));

    EXPECT_EQ(Skin::InUse, 2);
    Runtime::Quit();
    EXPECT_EQ(Skin::InUse, 0);
}

TEST_F(ContentTest, AssetsOfAnotherClassInheritFieldsUnlessSetToNull)
{
    AddContent("data/Skin/truck.json", R"({"wheels": 6, "prize": {"coins": 7}})");
    AddContent("data/Skin/plane.json", R"({"extends": "truck", "type": "FlyingSkin", "wheels": null})");

    Ref<Skin> plane = Assets::Load<Skin>("plane");
    EXPECT_TRUE(dynamic_cast<FlyingSkin*>(plane.Get()));
    EXPECT_EQ(plane->Wheels, 0);
    EXPECT_EQ(plane->Reward->Coins, 7);
}

TEST_F(ContentTest, UnreferencedPicturesAreUnloaded)
{
    const Ref<Picture> held = Assets::Load<Picture>("car");
    const Weak<Picture> forgotten = Assets::Load<Picture>("coin");
    TakeErrors(); // the provider logs an error for each
    Assets::UnloadUnused();
    Frame();
    EXPECT_EQ(Assets::Load<Picture>("car"), held);
    EXPECT_FALSE(forgotten);
}

TEST_F(ContentTest, TemplatesCanBeDefinedInline)
{
    AddContent("templates/Wheel.json", R"({"size": 30, "Caption": {"size": 3}})");
    AddContent("data/Skin/truck.json",
               R"({"model": {"extends": "Wheel", "/Hub": {"Caption": {"size": 5}}}})");
    AddContent("data/Skin/van.json", "{\n\"model\": {\"/Hub\": {\"Caption\": {\"siez\": 5}}}}");

    SceneObject& model = *Assets::Load<Skin>("truck")->Model;
    EXPECT_TRUE(model.IsTemplate());
    EXPECT_EQ(model.Get<Caption>()->Size, 3);
    EXPECT_EQ(model.Find("Hub")->Get<Caption>()->Size, 5);

    Assets::Load<Skin>("van");
    EXPECT_THAT(TakeSingleError(), HasSubstr("data/Skin/van.json:2: Caption has no field"));
}

TEST_F(ContentTest, EachMistakeIsLoggedWithFileLineAndField)
{
    struct
    {
        const char* Text;
        const char* Line;
    } const cases[] = {
        {"{\n\"Caption\": {\n\"size\": \"wide\"}}", ":3: Caption.size: expected a number, found \"wide\""},
        {"{\"Caption\": {\"siez\": 3}}", ":1: Caption has no field \"siez\"; did you mean \"size\"?"},
        {"{\"Captoin\": {}}", ":1: there is no component \"Captoin\"; did you mean \"Caption\"?"},
        {"{\"Prize\": {}}", ":1: there is no component \"Prize\""},
        {"{\"Caption\":\n{\"type\": \"Captoin\"}}", ":2: there is no component \"Captoin\"; did you mean"},
        {"{\"Caption\": {\"type\": \"Door\"}}", ":1: Door isn't derived from Caption"},
        {"{\"Door\": {\"label\": \"Lable\"}}",
         ":1: Door.label: there is no object \"Lable\" here, nor a template"},
        {"{\"Door\": {\"label\": \"Sign\"}, \"/Sign\": {}}", ":1: Door.label: \"Sign\" has no Caption"},
        {"{\"Door\": {\"skin\": \"truk\"}}",
         ":1: Door.skin: there is no Skin \"truk\"; did you mean \"truck\"?"},
        {"{\"Door\":\n{\"picture\": \"moon\"}}", ":2: there is no picture \"moon\""},
        {"{\"Door\": {\"onOpen\": \"Close\"}}", ":1: Door.onOpen: there is no operation \"Close\""},
        {"{\"Caption\": {\"color\": \"goldish\"}}", ":1: Caption.color: expected a colour"},
        {"{\"sise\": 3}", ":1: an object has no \"sise\"; did you mean \"size\"?"},
        {"{\"anchor\": \"middle\"}", ":1: anchor: expected numbers, or one of center, top,"},
        {"{\"layer\": 32}", ":1: layer: expected 0 to 31"},
        {"{\"/Gone\": null}", ":1: there is no inherited \"/Gone\" to remove"},
        {"{\"extends\": \"Nothing\"}", ":1: there is no template \"Nothing\""},
        {"{\"size\": [1, 2],\n\"at\" [3, 4]}", ":2: expected ':'; ignoring the file"},
        {"{\"Caption\": \"cut o", ":1: the text ends inside quotes; ignoring the file"},
        {"{\"Caption\": \"\xff\xfe\"}", ":1: not valid UTF-8; ignoring the file"},
        {"\x7f"
         "ELF\x02\x01",
         ":1: expected a value; ignoring the file"},
        {"", ":1: the text ends too early; ignoring the file"},
        {"[]", ":1: expected an object; ignoring the file"},
    };
    AddContent("data/Skin/truck.json", "{}");
    for (size_t i = 0; i < std::size(cases); ++i)
        AddContent("templates/T" + std::to_string(i) + ".json", cases[i].Text);
    for (size_t i = 0; i < std::size(cases); ++i)
    {
        const std::string name = "T" + std::to_string(i);
        FindTemplate(name);
        EXPECT_THAT(TakeSingleError(), HasSubstr("templates/" + name + ".json" + cases[i].Line));
    }
    Frame();
}

// A changed byte may also turn one name into another, which costs a few lines at most.
TEST_F(ContentTest, DamagedTemplatesOnlyCauseLogLines)
{
    const std::string whole =
        R"({"size": [200, 80], "Door": {"label": "Label", "onOpen": ["Open"]}, "/Label": {"Caption": {"text": "é", "size": 3}}})";
    std::vector<std::string> damaged;
    for (size_t cut = 0; cut < whole.size(); ++cut)
        damaged.push_back(whole.substr(0, cut));
    const size_t cutOff = damaged.size();
    std::mt19937 generator(7);
    for (int i = 0; i < 200; ++i)
    {
        damaged.push_back(whole);
        damaged.back()[generator() % whole.size()] = char(generator());
    }
    for (size_t i = 0; i < damaged.size(); ++i)
        AddContent("templates/T" + std::to_string(i) + ".json", damaged[i]);

    log::SetPrinting(false);
    for (size_t i = 0; i < damaged.size(); ++i)
    {
        SceneObject* object = FindTemplate("T" + std::to_string(i));
        if (i < cutOff)
            EXPECT_EQ(TakeErrors().size(), 1u) << damaged[i];
        else
            EXPECT_LE(TakeErrors().size(), 4u) << damaged[i];
        if (object)
            Instantiate(*object);
    }
    Frame();
}

TEST_F(ContentTest, ABrokenSceneIsEmpty)
{
    AddContent("scenes/Main.json", R"({"/Hall": {"/Door)");
    auto loading = Scenes::Load("Main");
    Frame();
    EXPECT_TRUE(loading->GetScene());
    EXPECT_THAT(TakeSingleError(), HasSubstr("scenes/Main.json:1: the text ends inside quotes"));
}

TEST_F(ContentTest, CheckReportsMistakesInFilesNotYetLoaded)
{
    AddContent("scenes/Main.json", R"({"/Hall": {"Caption": 5}, "size": 3})");
    AddContent("data/Skin/truck.json", R"({"wheels": 1.5})");
    AddContent("data/Ship/boat.json", "{}");
    AddContent("texts/en/shop.json", "{");
    AddContent("templates/Loop.json", R"({"/Again": {"extends": "Loop"}})");
    AddContent("windows/Loop.json", "{}");
    EXPECT_EQ(CheckContent().size(), 7u) << testing::PrintToString(CheckContent());
}

} // namespace
} // namespace engine
