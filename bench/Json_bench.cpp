#include <benchmark/benchmark.h>
#include <nlohmann/json.hpp>

#include "engine/core/JsonSerializer.h"

// Reading a board of 100 slots into records: at most 1.5 x the time of a JSON parser alone.
namespace
{

class Item : public engine::Tracked
{
public:
    static void Describe(engine::TypeBuilder<Item>& type) { type.Field("level", &Item::Level); }
    int Level = 0;
};

class Unit : public Item
{
public:
    static void Describe(engine::TypeBuilder<Unit>& type)
    {
        type.Base<Item>().JsonName("Unit").Field("onTrack", &Unit::OnTrack).Field("earned", &Unit::Earned);
    }
    bool OnTrack = false;
    double Earned = 0;
};

class Slot : public engine::Tracked
{
public:
    static void Describe(engine::TypeBuilder<Slot>& type)
    {
        type.Field("index", &Slot::Index).Field("locked", &Slot::Locked).Field("item", &Slot::Content);
    }
    int Index = 0;
    bool Locked = false;
    engine::Ref<Item> Content;
};

struct Board
{
    static void Describe(engine::TypeBuilder<Board>& type) { type.Field("slots", &Board::Slots); }
    std::vector<engine::Ref<Slot>> Slots;
};

std::string BoardText()
{
    engine::TypeRegistry::Instance().Module("bench").Add<Unit>();
    Board board;
    for (int i = 0; i < 100; ++i)
    {
        auto slot = engine::Make<Slot>();
        auto unit = engine::Make<Unit>();
        unit->Level = i % 40;
        unit->Earned = i * 1234.5;
        slot->Index = i;
        slot->Content = unit;
        board.Slots.push_back(slot);
    }
    return engine::JsonSerializer().Write(board);
}

void ReadBoard_Baseline_ParserAlone(benchmark::State& state)
{
    const std::string text = BoardText();
    for (auto _ : state)
        benchmark::DoNotOptimize(nlohmann::json::parse(text));
}
BENCHMARK(ReadBoard_Baseline_ParserAlone);

void ReadBoard(benchmark::State& state)
{
    const std::string text = BoardText();
    const engine::JsonSerializer serializer;
    for (auto _ : state)
    {
        Board board;
        serializer.Fill(board, text);
        benchmark::DoNotOptimize(board);
        board.Slots.clear();
        engine::SweepMemory();
    }
}
BENCHMARK(ReadBoard);

} // namespace
