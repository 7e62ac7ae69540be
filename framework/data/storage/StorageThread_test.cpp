#include <atomic>
#include <thread>

#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Runtime.h"
#include "framework/data/storage/LoadingUtility.h"
#include "framework/data/storage/SavingManager.h"

using namespace velk;

namespace
{

struct CounterSO : AJsonSaveObjectDirty
{
    static void Describe(TypeBuilder<CounterSO>& type) { type.Field("Count", &CounterSO::Count); }
    void WriteDefaults() override { Count = 0; }
    int Count = 0;
};

// As players run it: files are written while the frames continue.
struct StorageThreadTest : testing::Test
{
    StorageThreadTest() { StartRun(); }
    ~StorageThreadTest() override { Runtime::Kill(); }
    void StartRun()
    {
        Runtime::Options options;
        options.DataFolder = Folder.Path();
        options.ContentFolder = "content";
        Runtime::Start(std::move(options));
    }
    TemporaryFolder Folder;
};

} // namespace

TEST_F(StorageThreadTest, BackgroundSavesEndWithTheLatestState)
{
    using Store = JsonDataStorageDirty<CounterSO>;
    auto store = Make<Store>("counter", "abcd");
    for (int i = 1; i <= 50; ++i)
    {
        store->Data().Count = i;
        store->SetDirty(DirtyFlag::OnEndOfFrame);
        Runtime::Frame();
    }
    while (store->IsDirty())
        Runtime::Frame();
    auto copy = Make<Store>("counter", "abcd");
    bool isLoaded = false;
    LoadingUtility::Load(copy, [&] { isLoaded = true; });
    while (LoadingUtility::NumProcessesRunning() > 0)
        Runtime::Frame();
    EXPECT_TRUE(isLoaded);
    EXPECT_EQ(copy->Data().Count, 50);

    store->Data().Count = 51;
    store->SetDirty(DirtyFlag::OnEndOfFrame);
    Runtime::Quit(); // waits for the disk
    StartRun();
    EXPECT_EQ((Make<JsonDataStorage<CounterSO>>("counter", "abcd", true)->Data().Count), 51);
}

TEST_F(StorageThreadTest, DeletingDoesNotWaitForASlowDisk)
{
    auto store = Make<JsonDataStorageDirty<CounterSO>>("counter");
    store->Save();
    std::atomic<bool> goesOn = false, hasWaited = false;
    files::WatchSteps([&](files::Step, const std::string&) {
        for (int ms = 0; ms < 5000 && !goesOn; ++ms)
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        hasWaited = hasWaited || !goesOn;
    });
    store->DeleteData();
    goesOn = true;
    Runtime::Quit();
    files::WatchSteps({});
    EXPECT_FALSE(hasWaited);
    EXPECT_FALSE(files::Exists(Folder / "counter.dat"));
}

TEST_F(StorageThreadTest, ImmediateSavesIncludePendingOnes)
{
    using Store = JsonDataStorageDirty<CounterSO>;
    auto price = Make<Store>("price"), goods = Make<Store>("goods");
    std::atomic<bool> isDiskBusy = true;
    files::WatchSteps([&](files::Step, const std::string&) {
        while (isDiskBusy)
            std::this_thread::yield();
    });
    for (int i = 1; i <= 3; ++i)
    {
        for (const Ref<Store>& store : {price, goods})
        {
            store->Data().Count = i;
            store->SetDirty(DirtyFlag::OnEndOfFrame);
        }
        Runtime::Frame();
    }
    isDiskBusy = false;
    price->Save();
    files::WatchSteps({});
    Runtime::Kill();
    StartRun();
    EXPECT_EQ((Make<JsonDataStorage<CounterSO>>("price", "", true)->Data().Count), 3);
    EXPECT_EQ((Make<JsonDataStorage<CounterSO>>("goods", "", true)->Data().Count), 3);
}
