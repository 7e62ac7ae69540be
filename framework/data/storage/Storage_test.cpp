#include <filesystem>

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/core/TestWorld.h"
#include "framework/core/AGame.h"
#include "framework/data/storage/Crypt.h"
#include "framework/data/storage/DataStorageUtils.h"
#include "framework/data/storage/LoadingUtility.h"
#include "framework/data/storage/SaveFiles.h"
#include "framework/data/storage/SavingManager.h"

using namespace velk;
using testing::ElementsAre;
using testing::HasSubstr;

namespace
{

struct StoredItem : Tracked
{
    static void Describe(TypeBuilder<StoredItem>& type) { type.Field("Level", &StoredItem::Level); }
    int Level = 0;
};
struct StoredBox : StoredItem
{
    static void Describe(TypeBuilder<StoredBox>& type)
    {
        type.Base<StoredItem>().JsonName("Box").Field("Boost", &StoredBox::Boost);
    }
    int Boost = 0;
};

struct BoardSO : AJsonSaveObjectDirty
{
    static void Describe(TypeBuilder<BoardSO>& type)
    {
        type.Field("Coins", &BoardSO::Coins).Field("Items", &BoardSO::Items).Field("Name", &BoardSO::Name);
    }
    void WriteDefaults() override
    {
        Coins = 100;
        Items.clear();
        Name = "new";
    }
    void OnLoaded() override { ++Loads; }

    double Coins = 0;
    std::vector<Ref<StoredItem>> Items;
    std::string Name;
    int Loads = 0;
};

struct StorageTest : TestWorld
{
    using Store = JsonDataStorageDirty<BoardSO>;

    StorageTest() { TypeRegistry::Instance().Module("test").Add<StoredBox>(); }

    std::string Path(const std::string& name) const { return DataFolder() + "/" + name; }
    std::string File(const std::string& name) const { return files::Read(Path(name)).value_or("missing"); }

    static double CoinsOnDisk()
    {
        auto store = Make<JsonDataStorage<BoardSO>>("board", "", true);
        return store->Data().Coins;
    }
};

} // namespace

TEST_F(StorageTest, SavesKeepTheClassesOfTheirItems)
{
    for (const char* password : {"", "abcd"})
    {
        const std::string id = std::string("board") + password;
        auto store = Make<Store>(id, password);
        auto box = Make<StoredBox>();
        box->Level = 3;
        box->Boost = 7;
        store->Data().Items = {Make<StoredItem>(), box};
        store->Data().Coins = 12.5;
        EXPECT_TRUE(store->Save());
        std::string bytes = File(id + ".dat");
        EXPECT_EQ(bytes.find("Coins") == std::string::npos, *password != 0);
        EXPECT_TRUE(store->Save());
        EXPECT_EQ(File(id + ".dat"), bytes); // equal content, equal bytes
        EXPECT_EQ(store->ExternalSaveData(), bytes);

        auto loaded = Make<Store>(id, password, true);
        EXPECT_TRUE(loaded->SaveFileExists());
        EXPECT_EQ(loaded->Data().Coins, 12.5);
        ASSERT_EQ(loaded->Data().Items.size(), 2u);
        auto* loadedBox = dynamic_cast<StoredBox*>(loaded->Data().Items[1].Get());
        ASSERT_TRUE(loadedBox);
        EXPECT_EQ(loadedBox->Boost, 7);
        EXPECT_EQ(loaded->PreloadStringValue("Name"), "new");
    }
}

TEST_F(StorageTest, BrokenFilesAreReadAsFarAsPossibleAndBackedUp)
{
    struct Case
    {
        std::string File;
        double Coins;
        std::string Name;
        size_t Items;
    };
    for (const Case& c : std::vector<Case>{
             {R"({"Coins":5.0,"Items":[{"Level":1}],"Na)", 5, "new", 1},
             {R"({"Coins":5.0,"Items":[{"$type":"Gone, game","Level":1},{"Level":2}],"Name":"old"})", 5,
              "old", 1},
             {R"({"Coins":5.0,"Items":7,"Name":"old"})", 5, "new", 0},
             {R"({"Coins":"many","Name":"old"})", 100, "new", 0},
             {R"({"Unknown":[1,2],"Name":"old"})", 100, "old", 0},
             {"\xFF\xFE nonsense", 100, "new", 0},
             {"", 100, "new", 0},
             {"[1,2]", 100, "new", 0},
         })
    {
        files::Delete(Path("board.bkp"));
        files::Write(Path("board.dat"), c.File);
        auto store = Make<Store>("board", "", true);
        EXPECT_EQ(store->Data().Coins, c.Coins) << c.File;
        EXPECT_EQ(store->Data().Name, c.Name) << c.File;
        EXPECT_EQ(store->Data().Items.size(), c.Items) << c.File;
        EXPECT_EQ(store->Data().Loads, 1);
        bool isWhole = TakeWarnings().empty();
        EXPECT_EQ(File("board.bkp"), isWhole ? "missing" : c.File);
        store->Dispose();
    }
}

TEST_F(StorageTest, FilesWithAnotherPasswordAreBackedUpOnce)
{
    for (int i = 0; i < 300; ++i) // a wrong key passes the padding test now and then
    {
        std::string foreign = Crypt("other" + std::to_string(i)).Encrypt(R"({"Coins":5.0})");
        EXPECT_EQ(Crypt("abcd").Decrypt(foreign), std::nullopt);
    }
    for (const std::string& content : {Crypt("other").Encrypt("{}"), std::string(R"({"Coins":5.0})")})
    {
        files::Write(Path("board.dat"), content);
        auto store = Make<Store>("board", "abcd", true);
        EXPECT_FALSE(store->FileDecrypted());
        EXPECT_EQ(store->Data().Coins, 100);
        EXPECT_EQ(File("board.bkp"), Crypt("other").Encrypt("{}"));
    }
    TakeWarnings();
}

TEST_F(StorageTest, AStoreWithADeviceKeyIsMigratedOnce)
{
    std::string old = Crypt(DataStorageUtils::GetSaveKeyWithDeviceID("abcd")).Encrypt(R"({"Coins":5.0})");
    files::Write(Path("board.dat"), old);
    EXPECT_EQ((Make<Store>("board", "abcd", true)->Data().Coins), 5);
    EXPECT_EQ(File("_BKP_OLD_/board.dat"), old);
    EXPECT_EQ(Crypt("abcd").Decrypt(File("board.dat")), R"({"Coins":5.0})");
    EXPECT_FALSE(DataStorageUtils::TryToMigrateFromDeviceID("board", "dat", "abcd", "abcd"));
}

TEST_F(StorageTest, EachDirtyFlagSavesOnTimeAndUrgencyOnlyRises)
{
    auto store = Make<Store>("board");
    auto change = [&](DirtyFlag flag) {
        store->Data().Coins += 1;
        store->SetDirty(flag);
        return store->Data().Coins;
    };
    store->Save();

    double coins = change(DirtyFlag::OnEndOfFrame);
    EXPECT_EQ(CoinsOnDisk(), coins - 1);
    Frame();
    EXPECT_EQ(CoinsOnDisk(), coins);
    EXPECT_FALSE(store->IsDirty());

    coins = change(DirtyFlag::WithinOneSecond);
    store->SetDirty(DirtyFlag::OnApplicationPause); // less urgent: ignored
    Run(std::chrono::milliseconds(900));
    EXPECT_EQ(CoinsOnDisk(), coins - 1);
    Run(std::chrono::milliseconds(200));
    EXPECT_EQ(CoinsOnDisk(), coins);

    coins = change(DirtyFlag::Immediate);
    EXPECT_EQ(CoinsOnDisk(), coins);

    coins = change(DirtyFlag::OnApplicationPause);
    Run(std::chrono::seconds(2));
    EXPECT_EQ(CoinsOnDisk(), coins - 1);
    Runtime::SetPaused(true);
    EXPECT_EQ(CoinsOnDisk(), coins);
    Runtime::SetPaused(false);

    coins = change(DirtyFlag::Manual);
    Runtime::SetPaused(true);
    EXPECT_EQ(CoinsOnDisk(), coins - 1);
}

TEST_F(StorageTest, ChangesMadeByPauseAndQuitHandlersAreSaved)
{
    auto store = Make<Store>("board");
    Runtime::OnPause().Add([&](bool) {
        store->Data().Coins = 1;
        store->SetDirty(DirtyFlag::OnApplicationPause);
    });
    Runtime::SetPaused(true);
    EXPECT_EQ(CoinsOnDisk(), 1);
    Runtime::SetPaused(false);

    Runtime::OnQuit().Add([&] {
        store->Data().Coins = 2;
        store->SetDirty(DirtyFlag::OnEndOfFrame);
    });
    Runtime::Quit();
    EXPECT_THAT(File("board.dat"), HasSubstr("\"Coins\":2.0"));
}

TEST_F(StorageTest, AFailedSaveStaysDirtyAndIsTriedAgain)
{
    auto store = Make<Store>("board");
    store->Save();
    files::Delete(Path("board.dat"));
    files::MakeFolder(Path("board.dat/in the way"));
    store->SetDirty(DirtyFlag::OnEndOfFrame);
    Frame();
    Frame();
    EXPECT_TRUE(store->IsDirty());
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("[board] Save()")));
    EXPECT_THROW(store->Save(), FileError);
    EXPECT_NO_THROW(store->SetDirty(DirtyFlag::Immediate));

    files::Delete(Path("board.dat/in the way"));
    files::Delete(Path("board.dat"));
    Run(std::chrono::milliseconds(1100));
    EXPECT_FALSE(store->IsDirty());
    EXPECT_EQ(CoinsOnDisk(), 100);
}

TEST_F(StorageTest, AFullDiskIsReportedOnceUntilASaveSucceeds)
{
    auto store = Make<Store>("board");
    store->Save();
    for (int attempt = 0; attempt < 2; ++attempt)
    {
        files::Delete(Path("board.dat"));
        files::MakeFolder(Path("board.dat/in the way"));
        store->SetDirty(DirtyFlag::OnEndOfFrame);
        Run(std::chrono::seconds(4));
        EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("[board] Save()")));

        files::Delete(Path("board.dat/in the way"));
        files::Delete(Path("board.dat"));
        Run(std::chrono::milliseconds(1100));
        EXPECT_EQ(CoinsOnDisk(), 100);
    }
}

// A coin moves from one file to the other; whatever goes wrong with the disk, none is lost or doubled.
struct FullDisk : StorageTest
{
    FullDisk()
    {
        Shop->Data().Coins = 0;
        SaveBoth();
        files::WatchSteps([this](files::Step, const std::string& path) {
            if (Steps++ >= FullFrom)
                throw FileError("No space left for " + path);
        });
    }
    ~FullDisk() override { files::WatchSteps({}); }

    void SaveBoth()
    {
        Player->SetDirty(DirtyFlag::OnEndOfFrame);
        Shop->SetDirty(DirtyFlag::OnEndOfFrame);
        Runtime::SetPaused(true); // writes each into its own file
        Frame();
        Runtime::SetPaused(false);
    }
    void Pay()
    {
        Player->Data().Coins -= 1;
        Shop->Data().Coins += 1;
        SaveBoth();
    }
    // As the next start finds it, whether the disk has room or not.
    double PaidOnDisk()
    {
        SaveFiles::Open(DataFolder());
        const double left = Make<JsonDataStorage<BoardSO>>("player", "", true)->Data().Coins;
        const double paid = Make<JsonDataStorage<BoardSO>>("shop", "", true)->Data().Coins;
        EXPECT_EQ(left + paid, 100) << "full from step " << FullFrom;
        return paid;
    }

    Ref<Store> Player = Make<Store>("player"), Shop = Make<Store>("shop");
    static constexpr int Never = 1 << 30;
    int Steps = 0, FullFrom = Never;
};

TEST_F(FullDisk, KeepsRelatedSavesConsistent)
{
    bool wasFull = true;
    for (int from = 0; wasFull; ++from)
    {
        const double paid = Shop->Data().Coins;
        Steps = 0;
        FullFrom = from;
        Pay();
        wasFull = Steps > from;
        EXPECT_EQ(wasFull, from < 7) << "a file for both, the two files, and the end of the first";
        EXPECT_THAT(PaidOnDisk(), testing::AnyOf(paid, paid + 1));
        Player->SetDirty(DirtyFlag::OnEndOfFrame); // saving one also writes the other, however late
        Frame();
        PaidOnDisk();

        FullFrom = Never;
        Steps = 0;
        Player->SetDirty(DirtyFlag::OnEndOfFrame);
        Frame();
        EXPECT_EQ(PaidOnDisk(), paid + 1);
    }
    TakeErrors();
}

TEST_F(FullDisk, NextStartReadsUnfinishedSavesAndNeverRestoresThemLater)
{
    Steps = 0;
    FullFrom = 2; // the file for both is there, the two aren't
    Pay();
    EXPECT_EQ(PaidOnDisk(), 1) << "read although it can't be put in place";

    Player = Make<Store>("player", "", true);
    Shop = Make<Store>("shop", "", true);
    FullFrom = Never;
    Player->Data().Coins += 500; // a gift
    Player->SetDirty(DirtyFlag::OnEndOfFrame);
    Frame();
    SaveFiles::Open(DataFolder());
    EXPECT_EQ((Make<JsonDataStorage<BoardSO>>("player", "", true)->Data().Coins), 599);
    EXPECT_EQ((Make<JsonDataStorage<BoardSO>>("shop", "", true)->Data().Coins), 1);
    TakeErrors();
}

TEST_F(FullDisk, DamagedUnfinishedSavesLoseOnlyTheDamagedPart)
{
    Player->Data().Coins = 70;
    Player->SetDirty(DirtyFlag::OnEndOfFrame);
    Shop->Data().Coins = 30;
    Shop->SetDirty(DirtyFlag::OnEndOfFrame);
    Frame();
    const std::string journal = DataFolder() + "/unfinished.save";
    const std::string text = files::Read(journal).value_or("");
    std::string wrongCharacter = text;
    wrongCharacter[text.rfind("30.0")] = '9'; // it can still be read
    for (const std::string& damaged : {text.substr(0, text.size() - 9), wrongCharacter})
    {
        files::Write(journal, damaged);
        SaveFiles::Open(DataFolder());
        EXPECT_EQ((Make<JsonDataStorage<BoardSO>>("player", "", true)->Data().Coins), 70);
        EXPECT_EQ((Make<JsonDataStorage<BoardSO>>("shop", "", true)->Data().Coins), 0);
        EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("one file stays as it is")));
        EXPECT_EQ(files::Read(DataFolder() + "/unfinished.bkp"), damaged);
        files::Delete(DataFolder() + "/unfinished.bkp");
    }
}

TEST_F(FullDisk, UnfinishedSavesThatCannotBeOpenedAreKept)
{
    const std::string journal = DataFolder() + "/unfinished.save", backup = DataFolder() + "/unfinished.bkp";
    std::filesystem::create_symlink("unfinished.save", journal); // links to itself: not even root can open it
    EXPECT_EQ(PaidOnDisk(), 0);
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("the files stay as they are")));
    Pay();
    EXPECT_EQ(PaidOnDisk(), 1);
    EXPECT_TRUE(std::filesystem::is_symlink(backup));
}

TEST_F(FullDisk, UnfinishedSavesOfOlderVersionsAreRead)
{
    files::Write(DataFolder() + "/unfinished.save", R"({"player.dat":"{\"Coins\":60.0}"})"
                                                    "\n"
                                                    R"({"shop.dat":"{\"Coins\":40.0}"})"
                                                    "\n");
    EXPECT_EQ(PaidOnDisk(), 40);
}

TEST_F(StorageTest, AFailingRecordDoesNotBlockOtherSaves)
{
    struct Broken : AJsonSaveObjectDirty
    {
        static void Describe(TypeBuilder<Broken>& type)
        {
            type.Property(
                "Value", [](const Broken&) -> int { throw Error("no value"); }, [](Broken&, int) {});
        }
        void WriteDefaults() override {}
    };
    auto broken = Make<JsonDataStorageDirty<Broken>>("broken");
    auto board = Make<Store>("board");
    broken->SetDirty(DirtyFlag::OnEndOfFrame);
    board->SetDirty(DirtyFlag::OnEndOfFrame);
    Run(std::chrono::milliseconds(500));
    EXPECT_EQ(CoinsOnDisk(), 100);
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("no value")));
    Run(std::chrono::milliseconds(600));
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("no value")));
    broken->Dispose();
}

TEST_F(StorageTest, QueuedStoresLoadOneByOneAndNewOnesGetTheirFile)
{
    files::Write(Path("old.dat"), R"({"Coins":5.0})");
    auto fresh = Make<Store>("fresh"), old = Make<Store>("old");
    std::vector<std::string> order;
    LoadingUtility::Load(fresh, [&] {
        order.push_back("fresh");
        EXPECT_THAT(File("fresh.dat"), HasSubstr("100.0"));
    });
    LoadingUtility::Load(old, [&] { order.push_back("old"); });
    EXPECT_FALSE(fresh->SaveAsync({})); // busy
    fresh->SetDirty(DirtyFlag::OnEndOfFrame);
    int frames = 0;
    for (; LoadingUtility::NumProcessesRunning() > 0 && frames < 10; ++frames)
        Frame();
    EXPECT_LT(frames, 10);
    EXPECT_THAT(order, ElementsAre("fresh", "old"));
    EXPECT_EQ(old->Data().Coins, 5);
    Frame();
    EXPECT_FALSE(fresh->IsDirty());
}

TEST_F(StorageTest, AFileThatCannotBeOpenedIsLeftAlone)
{
    // A link to itself: not even root can open it.
    std::filesystem::create_symlink("board.dat", Path("board.dat"));
    auto store = Make<Store>("board", "", true);
    EXPECT_EQ(store->Data().Coins, 100);
    EXPECT_FALSE(store->Save());
    LoadingUtility::Load(store);
    store->SetDirty(DirtyFlag::OnEndOfFrame);
    Run(std::chrono::seconds(2));
    EXPECT_TRUE(std::filesystem::is_symlink(Path("board.dat")));
    EXPECT_EQ(TakeErrors().size(), 2u);

    files::Delete(Path("board.dat"));
    files::Write(Path("board.dat"), R"({"Coins":5.0})");
    EXPECT_TRUE(store->Load());
    EXPECT_EQ(store->Data().Coins, 5);
    EXPECT_TRUE(store->Save());
}

TEST_F(StorageTest, ChangesBeforeLoadingDoNotOverwriteTheFile)
{
    files::Write(Path("board.dat"), R"({"Coins":5.0})");
    auto store = Make<Store>("board");
    store->Data().Name = "early";
    store->SetDirty(DirtyFlag::OnEndOfFrame);
    Run(std::chrono::milliseconds(100));
    EXPECT_EQ(CoinsOnDisk(), 5);
    LoadingUtility::Load(store);
    Run(std::chrono::milliseconds(100));
    EXPECT_EQ(store->Data().Coins, 5);
    EXPECT_FALSE(store->IsDirty());
}

TEST_F(StorageTest, FailingHooksAndDisposedStoresDoNotBlockLoading)
{
    struct Failing : BoardSO
    {
        void OnLoaded() override { throw Error("bad hook"); }
    };
    auto failing = Make<JsonDataStorageDirty<Failing>>("failing");
    auto going = Make<Store>("going"), last = Make<Store>("last");
    int loaded = 0;
    for (const Ref<ADataStorage>& store : std::initializer_list<Ref<ADataStorage>>{failing, going, last})
        LoadingUtility::Load(store, [&] { ++loaded; });
    Frame();
    going->Dispose();
    Run(std::chrono::milliseconds(200));
    EXPECT_EQ(LoadingUtility::NumProcessesRunning(), 0);
    EXPECT_GE(loaded, 2);
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(StorageTest, ChangesWaitingForAPauseAreSavedEvery30Seconds)
{
    auto store = Make<Store>("board");
    store->Save();
    SavingManager::OnSaving().Add([&] { store->Data().Name = "then"; });
    store->Data().Coins = 7;
    store->SetDirty(DirtyFlag::OnApplicationPause);
    Run(std::chrono::seconds(28));
    EXPECT_EQ(CoinsOnDisk(), 100);
    Run(std::chrono::seconds(3));
    EXPECT_EQ(CoinsOnDisk(), 7);
    EXPECT_THAT(File("board.dat"), HasSubstr("then"));
}

TEST_F(StorageTest, TheManagerExistsOnlyWhileStoresExist)
{
    EXPECT_FALSE(AGame::Service<SavingManager>());
    auto a = Make<Store>("a"), b = Make<Store>("b");
    EXPECT_TRUE(AGame::Service<SavingManager>());
    a->Dispose();
    EXPECT_TRUE(AGame::Service<SavingManager>());
    b->Dispose();
    EXPECT_FALSE(AGame::Service<SavingManager>());
    EXPECT_FALSE(b->Save());
}

TEST_F(StorageTest, MarkingARecordDirtyDuringInitializationThrows)
{
    struct Eager : BoardSO
    {
        void OnInitialized() override { SetDirty(DirtyFlag::OnEndOfFrame); }
    };
    EXPECT_THROW(Make<JsonDataStorageDirty<Eager>>("eager"), Error);
}
