#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/core/CoreTypes.h"
#include "framework/core/GlobalData.h"

using namespace velk;
using testing::Contains;
using testing::ElementsAre;

namespace
{

std::vector<std::string> Notifications;

struct Settings : AGlobalDataObject<Settings>, IGlobalDataRegisteredCallback, IGlobalDataUnregisteredCallback
{
    void OnRegisteredInGlobalData() override { Notifications.push_back(Name() + " counts"); }
    void OnUnregisteredFromGlobalData() override { Notifications.push_back(Name() + " is replaced"); }
};
struct Skin : Asset
{
};

struct GlobalDataTest : TestWorld
{
    GlobalDataTest() { Notifications.clear(); }
    static Ref<Settings> NewSettings(const char* name)
    {
        auto settings = Make<Settings>();
        settings->SetName(name);
        return settings;
    }
};

struct GlobalDataContentTest : TestWorld
{
    GlobalDataContentTest() : TestWorld(true)
    {
        RegisterCoreTypes(TypeRegistry::Instance());
        TypeRegistry::Instance().Module("test").Add<Settings, Skin>();
    }
};

} // namespace

TEST_F(GlobalDataTest, TheLastRegisteredAssetOfAClassCounts)
{
    GlobalDataCache<Settings> cache;
    EXPECT_FALSE(Settings::Instance());
    EXPECT_FALSE(cache.Get());

    auto a = NewSettings("A"), b = NewSettings("B");
    GlobalData::RegisterData(a.Get());
    EXPECT_EQ(Settings::Instance(), a);
    EXPECT_EQ(cache.Get(), a);
    GlobalData::RegisterData(b.Get());
    EXPECT_EQ(GlobalData::Get<Settings>(), b);
    EXPECT_EQ(Settings::Instance(), a); // the first asset found is kept
    EXPECT_THAT(Notifications, ElementsAre("A counts", "A is replaced", "B counts"));

    EXPECT_FALSE(GlobalData::UnregisterData(a.Get()));
    EXPECT_TRUE(GlobalData::UnregisterData(b.Get()));
    EXPECT_FALSE(GlobalData::IsTypeRegistered<Settings>());
}

TEST_F(GlobalDataTest, FindsAllAssetsOfAClass)
{
    auto settings = NewSettings("A");
    auto skin = Make<Skin>();
    GlobalData::RegisterData(settings.Get());
    GlobalData::RegisterData(skin.Get());
    EXPECT_THAT(GlobalData::GetAll<IGlobalDataRegisteredCallback>(), Contains(settings));
    EXPECT_THAT(GlobalData::GetAll<Skin>(), ElementsAre(skin));
    EXPECT_THAT(GlobalData::GetAll<Asset>(), testing::IsSupersetOf<Ref<Asset>>({settings, skin}));
}

TEST_F(GlobalDataContentTest, AssetsAreRegisteredFromSeveralFiles)
{
    AddContent("data/Settings/Slow.json", "{}");
    AddContent("data/Settings/Fast.json", "{}");
    AddContent("data/Skin/Red.json", "{}");
    AddContent("data/GlobalData/Board.json", R"({"RegisteredAssets": ["Slow", "Red"]})");
    AddContent("data/GlobalData/Track.json",
               R"({"RegisteredAssets": {"Type": "Settings", "Asset": "Fast"}})");
    EXPECT_EQ(GlobalData::Get<Settings>()->Name(), "Fast");
    EXPECT_EQ(GlobalData::Get<Skin>()->Name(), "Red");
    EXPECT_EQ(GlobalData::GetAllRegisteredTypes().size(), 3u);
}
