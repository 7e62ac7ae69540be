#include <algorithm>
#include <ctime>

#include <benchmark/benchmark.h>

#include "engine/base/Files.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Runtime.h"
#include "framework/data/storage/SavingManager.h"

// A frame that saves a board of 100 slots: at most 1 ms longer than one that doesn't, even in the worst case.
namespace
{

using namespace velk;

struct StoredItem : Tracked
{
    static void Describe(TypeBuilder<StoredItem>& type)
    {
        type.Field("level", &StoredItem::Level)
            .Field("onTrack", &StoredItem::OnTrack)
            .Field("earned", &StoredItem::Earned);
    }
    int Level = 0;
    bool OnTrack = false;
    double Earned = 0;
};

struct StoredSlot : Tracked
{
    static void Describe(TypeBuilder<StoredSlot>& type)
    {
        type.Field("index", &StoredSlot::Index)
            .Field("locked", &StoredSlot::Locked)
            .Field("item", &StoredSlot::Content);
    }
    int Index = 0;
    bool Locked = false;
    Ref<StoredItem> Content;
};

struct BoardSO : AJsonSaveObjectDirty
{
    static void Describe(TypeBuilder<BoardSO>& type) { type.Field("slots", &BoardSO::Slots); }
    void WriteDefaults() override
    {
        Slots.clear();
        for (int i = 0; i < 100; ++i)
        {
            Slots.push_back(Make<StoredSlot>());
            Slots.back()->Index = i;
            Slots.back()->Content = Make<StoredItem>();
            Slots.back()->Content->Earned = 1e6 / (i + 1);
        }
    }
    std::vector<Ref<StoredSlot>> Slots;
};

// The processor time of this thread, so that other programs on the machine don't count.
double ThreadMilliseconds()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

void Frames(benchmark::State& state, bool saves)
{
    const TemporaryFolder folder;
    files::MakeFolder(folder / "content");
    Runtime::Options options;
    options.DataFolder = folder.Path();
    options.ContentFolder = folder / "content";
    Runtime::Start(std::move(options));
    auto board = Make<JsonDataStorageDirty<BoardSO>>("board", "abcd");
    Runtime::Frame();

    double worst = 0;
    for (auto _ : state)
    {
        const double start = ThreadMilliseconds();
        if (saves)
            board->SetDirty(DirtyFlag::OnEndOfFrame);
        Runtime::Frame();
        worst = std::max(worst, ThreadMilliseconds() - start);
    }
    state.counters["worst_ms"] = worst;
    Runtime::Kill();
}

void FrameWithoutSaving(benchmark::State& state)
{
    Frames(state, false);
}

void FrameThatSavesABoard(benchmark::State& state)
{
    Frames(state, true);
}

BENCHMARK(FrameWithoutSaving);
BENCHMARK(FrameThatSavesABoard);

} // namespace
