#include "devtools/Driver.h"
#include "devtools/RemoteRules.h"
#include "engine/base/Errors.h"
#include "engine/base/Log.h"
#include "engine/core/Runtime.h"
#include "engine/services/LocalRemoteBackend.h"

// Time, restarts, and what the device tells the app.
namespace devtools
{
namespace
{

using namespace engine;

void Until(Driver& driver, CommandWords& words, Json& answer)
{
    const double maxSeconds = words.LastNumber("SECONDS");
    const Json wanted = words.Value("the wanted state");
    if (!wanted.IsObject())
        throw ArgumentError("the wanted state must be an object");
    double waited = 0;
    bool met = driver.StateMatches(wanted);
    for (; !met && waited < maxSeconds; waited += 1.0 / GameRun::FramesPerSecond)
    {
        driver.Frame();
        met = driver.StateMatches(wanted);
    }
    answer.Set("met", met);
    answer.Set("seconds", waited);
}

void EnterBackground()
{
    Runtime::SetFocus(false);
    Runtime::SetOnScreen(false);
}

void ReturnToForeground()
{
    Runtime::SetOnScreen(true);
    Runtime::SetFocus(true);
}

void Restart(Driver& driver, CommandWords& words)
{
    const std::string option = words.IsEmpty() ? "" : words.Word("");
    if (!option.empty() && option != "kill")
        throw ArgumentError("the only option is \"kill\"");
    words.End();
    if (driver.Game().IsRunning())
        option.empty() ? driver.Game().Quit() : driver.Game().Kill();
    driver.Game().Start();
}

Json TakeLog()
{
    Json lines = Json::Array();
    for (const LogLine& line : log::TakeLines())
        lines.Add(Json::Object(
            {{"level", line.Level == LogLevel::Error ? "error" : "warning"}, {"text", line.Text}}));
    for (const std::string& name : UnlistedRemoteValues())
        lines.Add(Json::Object({{"level", "error"},
                                {"text", "The game requested the remote value \"" + name +
                                             "\", which isn't listed in devtools/RemoteRules.cpp"}}));
    return lines;
}

} // namespace

void AddAppCommands(Driver& driver)
{
    // Adds a command without arguments that reports an event to the app.
    auto addAppEvent = [&driver](const char* name, void (*action)()) {
        driver.AddCommand(name, name, [&driver, action](CommandWords& words, Json&) {
            words.End();
            driver.RequireRunning();
            action();
        });
    };
    addAppEvent("background", &EnterBackground);
    addAppEvent("foreground", &ReturnToForeground);
    addAppEvent("lowmemory", &Runtime::LowMemory);

    driver.AddCommand("run", "run SECONDS", [&driver](CommandWords& words, Json&) {
        const double seconds = words.Number("SECONDS");
        words.End();
        driver.Run(seconds);
    });
    driver.AddCommand("until", "until JSON SECONDS",
                      [&driver](CommandWords& words, Json& answer) { Until(driver, words, answer); });
    driver.AddCommand("sleep", "sleep SECONDS", [&driver](CommandWords& words, Json&) {
        const double seconds = words.Number("SECONDS");
        words.End();
        driver.RequireRunning();
        EnterBackground();
        driver.Game().PassTime(seconds);
        ReturnToForeground();
        driver.Frame();
    });
    driver.AddCommand("restart", "restart [kill]",
                      [&driver](CommandWords& words, Json&) { Restart(driver, words); });
    driver.AddCommand("notification", "notification ID", [&driver](CommandWords& words, Json&) {
        const int id = int(words.Number("ID"));
        words.End();
        if (driver.Game().IsRunning())
            driver.Game().Quit();
        driver.Game().StartFromNotification(id);
    });
    driver.AddCommand("quit", "quit", [&driver](CommandWords& words, Json&) {
        words.End();
        if (driver.Game().IsRunning())
            driver.Game().Quit();
        driver.End();
    });
    driver.AddCommand("log", "log", [](CommandWords& words, Json& answer) {
        words.End();
        answer.Set("lines", TakeLog());
    });
    driver.AddCommand("remote", "remote KEY JSON", [](CommandWords& words, Json&) {
        const std::string key = words.Word("KEY");
        const Json value = words.Value("the value");
        if (const std::string error = UnknownRemoteValue(key); !error.empty())
            throw ArgumentError(error);
        LocalRemoteBackend::SetForNextStart(key, value);
    });
}

} // namespace devtools
