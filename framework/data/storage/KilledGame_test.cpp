#include <atomic>
#include <csignal>
#include <map>
#include <thread>

#include <gtest/gtest.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/Color.h"
#include "engine/base/DateTime.h"
#include "engine/base/Files.h"
#include "engine/base/Rect.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Runtime.h"
#include "framework/data/observables/Observable.h"
#include "framework/data/storage/SaveFiles.h"
#include "framework/data/storage/SavingManager.h"
#include "framework/data/values/SerializableTime.h"

using namespace velk;

namespace
{

struct Item : Tracked
{
    static void Describe(TypeBuilder<Item>& type) { type.Field("Level", &Item::Level); }
    int Level = 0;
};
struct Box : Item
{
    static void Describe(TypeBuilder<Box>& type)
    {
        type.Base<Item>().JsonName("Box").Field("Tags", &Box::Tags);
    }
    std::vector<std::string> Tags;
};

// Every kind of field, all filled from one number.
struct EverythingSO : AJsonSaveObjectDirty
{
    static void Describe(TypeBuilder<EverythingSO>& type)
    {
        type.Field("Number", &EverythingSO::Number)
            .Field("Switch", &EverythingSO::Switch)
            .Field("Large", &EverythingSO::Large)
            .Field("Single", &EverythingSO::Single)
            .Field("Double", &EverythingSO::Double)
            .Field("Text", &EverythingSO::Text)
            .Field("Flag", &EverythingSO::Flag)
            .Field("NamedFlag", &EverythingSO::Flag, Field::NameNotNumber)
            .Field("Place", &EverythingSO::Place)
            .Field("Turn", &EverythingSO::Turn)
            .Field("Paint", &EverythingSO::Paint)
            .Field("Area", &EverythingSO::Area)
            .Field("Instant", &EverythingSO::Instant)
            .Field("Length", &EverythingSO::Length)
            .Field("Maybe", &EverythingSO::Maybe)
            .Field("Switches", &EverythingSO::Switches)
            .Field("Fixed", &EverythingSO::Fixed)
            .Field("ByName", &EverythingSO::ByName)
            .Field("ByFlag", &EverythingSO::ByFlag)
            .Field("Observed", &EverythingSO::Observed)
            .Field("Content", &EverythingSO::Content)
            .Field("Items", &EverythingSO::Items);
    }

    void WriteDefaults() override { Fill(0); }

    void Fill(int n)
    {
        Number = n;
        Switch = n % 2;
        Large = int64_t(n) << 40;
        Single = float(n) / 7;
        Double = n / 3.;
        Text = "\"n\u00e4me\"\n" + std::to_string(n);
        Flag = DirtyFlag(n % 7); // the last without a name, as a newer version may have saved it
        Place = {n, n / 2.f, -n};
        Turn = {1, float(n), 0, 0};
        Paint = Color(float(n % 10) / 10, 0, 1);
        Area = {float(n), 1, 2, 3};
        Instant = DateTime(n * TimeSpan::TicksPerDay, DateTimeKind::Utc);
        Length = TimeSpan(n);
        Maybe = n % 3 ? std::optional(n) : std::nullopt;
        Switches.assign(size_t(n % 5), true);
        Fixed = {n, n + 1};
        ByName.clear();
        ByFlag.clear();
        if (n > 0) // loaded entries are added to a map's defaults
        {
            ByName["n" + std::to_string(n)] = n;
            ByFlag[Flag] = Text;
        }
        Observed.Value(n);
        Content = n % 4 ? Make<Item>() : nullptr;
        Items.clear();
        for (int i = 0; i < n % 100; ++i)
        {
            Ref<Box> box = Make<Box>();
            box->Level = n + i;
            box->Tags = {Text};
            Items.push_back(box);
        }
    }

    int Number = 0;
    bool Switch = false;
    int64_t Large = 0;
    float Single = 0;
    double Double = 0;
    std::string Text;
    DirtyFlag Flag{};
    glm::vec3 Place{};
    glm::quat Turn{};
    Color Paint;
    Rect Area{};
    DateTime Instant;
    TimeSpan Length;
    std::optional<int> Maybe;
    std::vector<bool> Switches;
    std::array<int, 2> Fixed{};
    std::map<std::string, int> ByName;
    std::map<DirtyFlag, std::string> ByFlag;
    OInt Observed;
    Ref<Item> Content;
    std::vector<Ref<Item>> Items;
};

using Store = JsonDataStorageDirty<EverythingSO>;

void StartRun(const TemporaryFolder& folder)
{
    files::MakeFolder(folder / "content");
    Runtime::Options options;
    options.DataFolder = folder.Path();
    options.ContentFolder = folder / "content";
    Runtime::Start(std::move(options));
    TypeRegistry::Instance().Module("test").Add<Box>();
}

// What the killed game could still report.
struct SharedProgress
{
    std::atomic<int> Saved = 0; // the last number reported as saved on the disk
    std::atomic<bool> HasStarted = false;
};

struct PurseSO : AJsonSaveObjectDirty
{
    static void Describe(TypeBuilder<PurseSO>& type) { type.Field("Coins", &PurseSO::Coins); }
    void WriteDefaults() override { Coins = 0; }
    int Coins = 0;
};
using Purse = JsonDataStorageDirty<PurseSO>;

// A coin moves from one file to the other in every frame until the game is killed.
[[noreturn]] void PayUntilKilled(SharedProgress& progress)
{
    auto player = Make<Purse>("player", "abcd", true), shop = Make<Purse>("shop", "", true);
    progress.HasStarted = true;
    while (true)
    {
        --player->Data().Coins;
        ++shop->Data().Coins;
        player->SetDirty(DirtyFlag::OnEndOfFrame);
        shop->SetDirty(DirtyFlag::OnEndOfFrame);
        Runtime::Frame();
    }
}

// Changes and saves the store in every way until it is killed.
[[noreturn]] void PlayUntilKilled(SharedProgress& progress)
{
    auto store = Make<Store>("everything", "abcd", true);
    progress.HasStarted = true;
    for (int n = store->Data().Number + 1;; ++n)
    {
        store->Data().Fill(n);
        if (n % 3 == 0)
        {
            store->Save();
            progress.Saved = n;
        }
        else
            store->SetDirty(DirtyFlag::OnEndOfFrame);
        Runtime::Frame();
    }
}

} // namespace

TEST(KilledGameTest, LosesNothingThatWasSaved)
{
    constexpr int Kills = 300;
    const TemporaryFolder folder;
    StartRun(folder);
    void* shared =
        mmap(nullptr, sizeof(SharedProgress), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    auto& progress = *new (shared) SharedProgress;
    for (int kill = 0; kill < Kills; ++kill)
    {
        progress.HasStarted = false;
        const int savedBefore = progress.Saved;
        const pid_t game = fork();
        if (game == 0)
            PlayUntilKilled(progress);
        while (!progress.HasStarted)
            usleep(100);
        usleep(useconds_t(kill * 137 % 3000));
        while (kill % 3 == 0 && progress.Saved == savedBefore) // however slow the machine is
            usleep(100);
        ::kill(game, SIGKILL);
        waitpid(game, nullptr, 0);

        auto store = Make<Store>("everything", "abcd", true);
        auto expected = Make<Store>("expected");
        expected->Data().Fill(store->Data().Number);
        ASSERT_GE(store->Data().Number, progress.Saved);
        ASSERT_EQ(store->ExternalSaveData(true), expected->ExternalSaveData(true));
        store->Dispose();
        expected->Dispose();
        Runtime::Frame(); // frees them
    }
    EXPECT_GE(progress.Saved, Kills);
    Runtime::Kill();
    munmap(shared, sizeof(SharedProgress));
}

TEST(KilledGameTest, APriceAndItsGoodsAreSavedTogether)
{
    const TemporaryFolder folder;
    StartRun(folder);
    void* shared =
        mmap(nullptr, sizeof(SharedProgress), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    auto& progress = *new (shared) SharedProgress;
    int finished = 0; // kills that fell between two files
    for (int kill = 0; kill < 200 || (finished == 0 && kill < 5000); ++kill)
    {
        progress.HasStarted = false;
        const pid_t game = fork();
        if (game == 0)
            PayUntilKilled(progress);
        while (!progress.HasStarted)
            usleep(100);
        usleep(useconds_t(kill * 137 % 2000));
        // However slow the machine is, some kills must fall between two files.
        while (kill % 10 == 0 && !files::Exists(folder / "unfinished.save"))
            std::this_thread::yield();
        ::kill(game, SIGKILL);
        waitpid(game, nullptr, 0);

        finished += files::Exists(folder / "unfinished.save");
        SaveFiles::Open(folder.Path()); // as the next start does
        auto player = Make<Purse>("player", "abcd", true), shop = Make<Purse>("shop", "", true);
        ASSERT_EQ(player->Data().Coins + shop->Data().Coins, 0) << "after " << kill << " kills";
        player->Dispose();
        shop->Dispose();
        Runtime::Frame(); // frees them
    }
    EXPECT_GT(finished, 0);
    Runtime::Kill();
    munmap(shared, sizeof(SharedProgress));
}
