#include "engine/services/LocalAnswers.h"

#include <vector>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Runtime.h"

namespace engine
{
namespace
{

struct Settings
{
    Settings()
    {
        const std::string path = Runtime::ContentFolder() + "/services.json";
        const auto text = files::Read(path);
        if (!text)
            return;
        JsonParseResult parsed = ParseJson(*text, JsonSyntax::Relaxed);
        if (parsed.Error)
            log::Error("{}: {}", path, parsed.Error->Text());
        if (parsed.Root.IsObject())
            Root = std::move(parsed.Root);
    }

    Json Root = Json::Object();
};
RunStatic<Settings> CurrentSettings;

struct LateCalls
{
    struct Call
    {
        double Due;
        std::function<void()> Run;
    };
    std::vector<Call> Waiting;
    bool IsListening = false;
};
RunStatic<LateCalls> PendingCalls;

// Uses the machine's clock, because the game's own clocks stand still while the app is suspended.
void RunLateCalls()
{
    auto& waiting = PendingCalls->Waiting;
    if (waiting.empty())
        return;
    const double now = Runtime::Clock().Monotonic();
    std::vector<LateCalls::Call> due;
    std::erase_if(waiting, [&](LateCalls::Call& call) {
        if (call.Due > now)
            return false;
        due.push_back(std::move(call));
        return true;
    });
    std::ranges::stable_sort(due, {}, &LateCalls::Call::Due);
    for (const LateCalls::Call& call : due)
    {
        try
        {
            call.Run();
        }
        catch (...)
        {
            detail::LogCallbackError("Service callback", std::current_exception());
        }
    }
}

} // namespace

const Json& LocalSettings::Of(std::string_view service)
{
    return CurrentSettings->Root[service];
}

void LocalSettings::Set(std::string_view service, std::string_view name, Json value)
{
    Json& root = CurrentSettings->Root;
    Json* section = root.Find(service);
    if (!section || !section->IsObject())
        section = &root.Set(service, Json::Object());
    section->Set(name, std::move(value));
}

void CallLater(double seconds, std::function<void()> call)
{
    if (!Runtime::IsPlaying())
        throw Error("Services answer only while the game is running");
    if (!std::exchange(PendingCalls->IsListening, true))
        Runtime::OnStep(FrameStep::Inbox, RunLateCalls);
    PendingCalls->Waiting.push_back({Runtime::Clock().Monotonic() + seconds, std::move(call)});
}

void AnswerLater(std::string_view service, std::function<void(bool ok)> answer)
{
    const Json& settings = LocalSettings::Of(service);
    const double delay = settings["delay"].Or(0.0);
    const int failures = settings["failNext"].Or(0);
    if (failures > 0)
        LocalSettings::Set(service, "failNext", failures - 1);
    CallLater(delay, [answer = std::move(answer), ok = failures <= 0] { answer(ok); });
}

} // namespace engine
