#include <memory>

#include "devtools/Driver.h"
#include "devtools/Game.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Errors.h"
#include "engine/core/Assets.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/events/EventManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/skins/AGameModeSkin.h"

// The current game mode, its money and progress; screens, windows and timers.
namespace devtools
{
namespace
{

std::vector<std::string> Windows()
{
    std::vector<std::string> ids;
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        for (const Ref<WindowDetail>& window : windows->OpenedWindows())
            ids.push_back(window->WindowDefinition()->ID);
    return ids;
}

Json ToJson(const std::vector<std::string>& texts)
{
    Json list = Json::Array();
    for (const std::string& text : texts)
        list.Add(text);
    return list;
}

// The windows that have opened since the last report, however briefly.
class OpenedWindows
{
public:
    void Update()
    {
        std::vector<std::string> current = Windows();
        std::ranges::copy_if(current, std::back_inserter(_opened), [this](const std::string& id) {
            return std::ranges::find(_previous, id) == _previous.end();
        });
        _previous = std::move(current);
    }
    Json TakeReport() { return ToJson(std::exchange(_opened, {})); }

private:
    std::vector<std::string> _previous, _opened;
};

std::string Announcement()
{
    const Ref<FeatureUnlockAnim> banner = FeatureUnlockAnim::Instance();
    return banner ? banner->Announced() : "";
}

Json Currencies()
{
    Json amounts = Json::Object();
    Ref<Currency> wallet = Currency::Instance();
    if (!wallet || !wallet->IsLoaded())
        return amounts;
    for (int id = int(CurrencyID::Coins); id <= int(CurrencyID::UpgradeTokens); ++id)
        if (wallet->GetCurrencyDefinition(CurrencyID(id)))
            amounts.Set(std::string(EnumName(CurrencyID(id))), wallet->GetCurrency(CurrencyID(id)));
    return amounts;
}

Json Timers()
{
    Json secondsLeft = Json::Object();
    if (Ref<TimerManager> timers = TimerManager::Instance(); timers && timers->tm)
        for (const Ref<TimerInfoSO>& timer : timers->tm->GetTimersWithPrefix(""))
            secondsLeft.Set(timer->ID, std::max(0., timers->tm->GetTimerExpirationDuration(*timer)));
    return secondsLeft;
}

Json OfMode(Json (*answer)(GameMode& mode))
{
    const Ref<GameMode> mode = PlayedMode();
    return mode ? answer(*mode) : Json();
}

void Give(CommandWords& words)
{
    const std::string name = words.Word("CURRENCY");
    const double amount = words.Number("AMOUNT");
    words.End();
    CurrencyID currency{};
    if (!EnumFromName(name, currency))
        throw ArgumentError("there is no currency \"" + name + "\"");
    GameMode& mode = RequirePlayedMode();
    if (currency == CurrencyID::XP) // which the economy counts, not the wallet
        return mode.Economy().AddPlayerXP(int(amount));
    Currency::Instance()->AddCurrency(currency, amount, true);
}

// Otherwise the calendar would give the next event's theme to a live event that is played outside it.
void StopCalendar(const GameModeDefinition& mode)
{
    constexpr float Century = 100.f * 365 * 24 * 3600; // seconds
    const Ref<AEventManager> events = AEventManager::Instance();
    if (!events || &mode == GameMode::Main())
        return;
    if (const Ref<EventDefinition> event = events->CurrentEvent();
        event && event->GameModeDefinition == &mode)
        return;
    TimerManager::Service()->CreateTimer(EventManager::TimerID, Century);
}

void ChangeMode(CommandWords& words)
{
    const std::string name = words.Word("MODE");
    const std::string theme = words.IsEmpty() ? "" : words.Word("THEME");
    words.End();
    Ref<GameModeDefinition> mode = Assets::Load<GameModeDefinition>(name);
    if (!mode)
        throw ArgumentError("there is no game mode \"" + name + "\"");
    if (!theme.empty())
    {
        Ref<AGameModeSkin> skin = Assets::Load<AGameModeSkin>(theme);
        if (!skin)
            throw ArgumentError("there is no theme \"" + theme + "\"");
        if (mode == RequirePlayedMode().Definition())
            throw ArgumentError("the theme of the current mode can't be changed");
        mode->SetGameModeSkin(skin);
    }
    if (!MainScreenController::Instance()) // nothing would react to it
        throw Error(StillLoadingMessage);
    StopCalendar(*mode);
    MainScreenController::ChangeMode(*mode);
}

} // namespace

void AddModeCommands(Driver& driver)
{
    driver.AddState("mode",
                    [] { return OfMode([](GameMode& mode) { return Json(mode.Definition()->Name()); }); });
    driver.AddState("screen", [] {
        Ref<ScreenManager> screens = MergerGame::ScreenMgr();
        return screens && !screens->IsChanging() ? Json(screens->CurrentScreenID()) : Json("");
    });
    driver.AddState("windows", [] { return ToJson(Windows()); });
    const auto opened = std::make_shared<OpenedWindows>();
    driver.AddWatch([opened] { opened->Update(); });
    driver.AddState("opened", [opened] { return opened->TakeReport(); });
    driver.AddState("announcement", [] { return Json(Announcement()); });
    driver.AddState("currencies", &Currencies);
    driver.AddState("playerLevel", [] {
        return OfMode([](GameMode& mode) { return Json(mode.Economy().GetPlayerLevel()); });
    });
    driver.AddState(
        "xp", [] { return OfMode([](GameMode& mode) { return Json(mode.Economy().PlayerLevelXP()); }); });
    driver.AddState("highestUnit", [] {
        return OfMode([](GameMode& mode) { return Json(mode.Economy().CurrentLastUnitLevelDiscovered()); });
    });
    driver.AddState("lastUnit", [] {
        return OfMode([](GameMode& mode) { return Json(mode.Definition()->GetMaxUnitLevel()); });
    });
    driver.AddState("timers", &Timers);
    driver.AddCommand("give", "give CURRENCY AMOUNT", [](CommandWords& words, Json&) { Give(words); });
    driver.AddCommand("mode", "mode MODE [THEME]", [](CommandWords& words, Json&) { ChangeMode(words); });
}

} // namespace devtools
