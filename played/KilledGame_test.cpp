#include <set>

#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/Files.h"
#include "engine/core/Time.h"
#include "framework/data/storage/SaveFiles.h"
#include "game/model/save/SaveData.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

struct PaidAction
{
    const char* Name;
    std::vector<std::string> Before, Action; // commands for the driver
    // Describes what was paid and what it brought, after the next start.
    std::function<std::string(const Json& state)> DescribeOutcome;

    friend void PrintTo(const PaidAction& action, std::ostream* out) { *out << action.Name; }
};

double AmountOf(const Json& state, const char* currency)
{
    return state["currencies"][currency].As<double>();
}

double SecondsOf(const Json& state, const char* timer)
{
    return state["timers"][timer].Or(0.0);
}

// Everything that a level, a quest or a place on the board may bring.
std::string Everything(const Json& state)
{
    std::string all;
    for (const char* member :
         {"currencies", "xp", "playerLevel", "highestUnit", "slots", "quests", "windows"})
        all += state[member].Write() + " ";
    return all;
}

// The game is killed before each single step on the disk, or plays on while the disk refuses everything from
// some step on. After the next start the player has the price or what it bought, never both or neither.
class KilledGame : public PlayedGame, public testing::WithParamInterface<PaidAction>
{
protected:
    using Saves = std::map<std::string, std::string>; // contents by file

    Saves ReadSaves() const
    {
        Saves saves;
        for (const std::string& name : files::List(_device.Path()))
            saves[name] = files::Read(_device / name).value_or("");
        return saves;
    }
    void Restore(const Saves& saves) const
    {
        for (const std::string& name : files::List(_device.Path()))
            files::Delete(_device / name);
        for (const auto& [name, content] : saves)
            files::Write(_device / name, content);
    }
    void DoAll(const std::vector<std::string>& commands)
    {
        for (const std::string& command : commands)
            command == "dismiss report" ? DismissReport() : void(Do(command));
    }

    // The saves that a kill before each step leaves behind.
    std::vector<Saves> Kill()
    {
        std::vector<Saves> snapshots;
        files::WatchSteps([&](files::Step, const std::string&) { snapshots.push_back(ReadSaves()); });
        DoAll(GetParam().Action);
        files::WatchSteps({});
        snapshots.push_back(ReadSaves());
        _killedAt = Time::UtcNow();
        _game.Kill();
        return snapshots;
    }
    // Runs in a copy of the process, so that the game can do the same again.
    bool PlayWithFullDisk(int fromStep)
    {
        const pid_t game = fork();
        if (game == 0)
        {
            int steps = 0;
            files::WatchSteps([&](files::Step step, const std::string& path) {
                if (step == files::Step::Write && steps++ >= fromStep)
                    throw FileError("No space left for " + path);
            });
            std::freopen("/dev/null", "w", stderr);
            DoAll(GetParam().Action);
            _exit(steps > fromStep);
        }
        int result = 0;
        waitpid(game, &result, 0);
        EXPECT_TRUE(WIFEXITED(result));
        return WEXITSTATUS(result) != 0;
    }
    std::string OutcomeAfter(const Saves& saves)
    {
        Restore(saves);
        _game.Start();
        Do(R"(until {"screen": "Main"} 10)");
        Do("run 1");
        const std::string outcome = GetParam().DescribeOutcome(Do("state"));
        _game.PassTime((_killedAt - Time::UtcNow()).TotalSeconds()); // each starts at the same moment
        _game.Kill();
        return outcome;
    }

private:
    DateTime _killedAt;
};

} // namespace

TEST_P(KilledGame, KeepsEitherThePriceOrThePurchase)
{
    DoAll(GetParam().Before);
    Do("background"); // saves everything
    Do("foreground");
    const Saves before = ReadSaves();
    std::vector<Saves> snapshots;
    for (int step = 0; PlayWithFullDisk(step); ++step)
    {
        snapshots.push_back(ReadSaves());
        Restore(before);
    }
    Restore(before);
    std::ranges::move(Kill(), std::back_inserter(snapshots));
    const Saves after = snapshots.back();

    const std::string outcomeBefore = OutcomeAfter(before), outcomeAfter = OutcomeAfter(after);
    EXPECT_NE(outcomeBefore, outcomeAfter);
    std::set<Saves> seen{before, after};
    for (const Saves& saves : snapshots)
    {
        Restore(saves);
        velk::SaveFiles::Open(_device.Path()); // after which many of them are equal
        const Saves recovered = ReadSaves();
        if (!seen.insert(recovered).second)
            continue;
        EXPECT_THAT(OutcomeAfter(recovered), testing::AnyOf(outcomeBefore, outcomeAfter));
    }
    _game.Start();
}

INSTANTIATE_TEST_SUITE_P(
    Everywhere, KilledGame,
    testing::Values(
        PaidAction{"a car",
                   {},
                   {"tap MainButtons/Buy", "run 1"},
                   [](const Json& state) {
                       return fmt::format("{} coins, {}", AmountOf(state, "Coins"),
                                          state["slots"][0].Write());
                   }},
        PaidAction{"a night's pay for diamonds",
                   {"unit 5", "drag slot:0 track", "give Diamonds 80", "run 1", "sleep 28800",
                    R"(until {"windows": ["OfflineEarnings"]} 5)", "run 1"},
                   {"tap OfflineEarnings/Frame/DiamondRewardButton", "run 3"},
                   [](const Json& state) {
                       return fmt::format("{} diamonds, {}, {}", AmountOf(state, "Diamonds"),
                                          AmountOf(state, "Coins") > 600000 ? "rich" : "poor",
                                          state["windows"].Write());
                   }},
        PaidAction{"auto-merge behind a window",
                   {"unit AutoMerge", "run 5", "dismiss report"},
                   {"tap MainButtons/AutoMerge", "run 1", "tap MainButtons/Shop", "run 1", "back", "run 1"},
                   [](const Json& state) {
                       return fmt::format("{} {}", game::SaveData::AppData()->HasEverActivatedAutoMerge.Get(),
                                          SecondsOf(state, "auto_merge") > 10);
                   }},
        PaidAction{"turbo for diamonds",
                   {"tap EarningsBoard/Boost", "run 1"},
                   {"tap SpeedUp/Frame/PurchaseWithDiamondsButton", "run 1"},
                   [](const Json& state) {
                       return fmt::format("{} {}", AmountOf(state, "Diamonds"),
                                          SecondsOf(state, "maindouble_speed") > 100);
                   }},
        PaidAction{
            "a spin of the wheel",
            {"unit LuckyWheel", "run 5", "dismiss report", "tap More", "run 0.5", "tap Menu/Wheel", "run 1"},
            {"tap LuckyWheel/Hero/BuySpin", "run 7"},
            [](const Json& state) { return fmt::format("{} diamonds", AmountOf(state, "Diamonds")); }},
        PaidAction{"a quest's prize",
                   {"unit Quests", "run 5", "dismiss report", "tap QuestsButton", "run 1"},
                   {"tap Quests/Frame/List/Content/1/ClaimableState/ClaimButton", "run 3"},
                   &Everything},
        PaidAction{"an upgrade",
                   {"unit 8", "run 5", "dismiss report", "give Coins 2000", "tap MainButtons/Tune", "run 1"},
                   {"tap Content/1/PurchaseButton", "run 2"},
                   [](const Json& state) {
                       return fmt::format("{} {}", AmountOf(state, "Coins"),
                                          SecondsOf(state, "mainUpgradeTrack") > 0);
                   }},
        PaidAction{"a potion",
                   {"unit TimePotions", "run 5", "dismiss report", "tap More", "run 0.5", "tap Menu/Potions",
                    "run 1"},
                   {"tap TimePotions/Frame/Rows/Small/Buy", "run 3"},
                   &Everything},
        PaidAction{"the shop's present",
                   {"unit 10", "run 5", "dismiss report", "tap Rare/Pill/Plus", "run 1"},
                   {"tap Shop/Frame/FreeGems/ClaimButton", "run 1"},
                   [](const Json& state) {
                       return fmt::format("{} diamonds, {}", AmountOf(state, "Diamonds"),
                                          SecondsOf(state, "shop_free_gems") > 0);
                   }},
        PaidAction{"a small mystery box",
                   {"unit MysteryBox", "run 5", "dismiss report", "tap More", "run 0.5", "tap Menu/Mystery",
                    "run 1", "ads watch"},
                   {"tap MysteryBox/Frame/Boxes/1/Open", "run 9"},
                   [](const Json& state) {
                       return fmt::format("{} {} {} {}",
                                          game::SaveData::AppData()->SubMysteryBoxIndexToOpenNext.Get(),
                                          AmountOf(state, "Coins"), AmountOf(state, "Diamonds"),
                                          SecondsOf(state, "maindouble_speed") > 0);
                   }},
        PaidAction{
            "a place on the board",
            {"give XP 16", "run 3", "tap LevelUp/Hero/Continue", "run 3", "tap BoardNextSlot", "run 5"},
            {"tap BoardNextSlot", "run 2"},
            &Everything},
        PaidAction{"an event's prize",
                   {"unit Events", "run 6", "dismiss report", "sleep 26000", "ads none", "run 4",
                    "tap OfflineEarnings/Frame/ClaimButton", "run 3", "tap EventButton", "run 6", "unit 5",
                    "drag slot:0 track", "run 30", "sleep 260000", "run 8",
                    "tap OfflineEarnings/Frame/ClaimButton", "run 5"},
                   {"tap ClaimRewardsButton", "run 5"},
                   [](const Json& state) {
                       return fmt::format("{} diamonds, {}", AmountOf(state, "Diamonds"),
                                          state["windows"].Write());
                   }},
        PaidAction{"a sale", {"unit 1", "unit 3", "run 1"}, {"drag slot:0 bin", "run 1"}, &Everything},
        PaidAction{"a merge", {"unit 1", "unit 1", "run 1"}, {"drag slot:0 slot:1", "run 3"}, &Everything},
        PaidAction{"a level", {"give XP 16", "run 3"}, {"tap LevelUp/Hero/Continue", "run 3"}, &Everything}));

} // namespace played
