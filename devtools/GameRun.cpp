#include "devtools/GameRun.h"

#include <random>

#include "devtools/QuitSignals.h"
#include "devtools/RemoteRules.h"
#include "devtools/Types.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Runtime.h"
#include "engine/core/Scene.h"
#include "engine/draw/Renderer.h"
#include "engine/services/Device.h"
#include "engine/services/LocalAnswers.h"
#include "engine/services/RemoteDefaults.h"
#include "engine/ui/Presentation.h"
#include "engine/ui/Screen.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "services/ads/local/LocalAdNetwork.h"
#include "services/consent/ConsentManager.h"
#include "services/store/LocalStore.h"

namespace devtools
{
namespace
{

using namespace engine;

// The machine's clock, set to another time.
class ShiftedClock : public IClock
{
public:
    explicit ShiftedClock(int64_t startUtc) : _startUtc(startUtc), _start(std::chrono::steady_clock::now()) {}
    double Monotonic() override
    {
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - _start).count();
    }
    int64_t UtcTicks() override { return _startUtc + int64_t(Monotonic() * TimeSpan::TicksPerSecond); }
    int64_t LocalOffsetTicks() override { return 0; }

private:
    int64_t _startUtc;
    std::chrono::steady_clock::time_point _start;
};

// Driven runs must be repeatable, so they don't start at the machine's time.
DateTime DefaultUtc()
{
    return DateTime::Of(2026, 1, 31, 10);
}

} // namespace

GameRun::GameRun(Arguments arguments) : _arguments(std::move(arguments))
{
    RegisterAllTypes();
    Presentation::Install();
    // Headless: sizes of pictures and texts count, their pixels don't.
    if (_arguments.Drive)
        draw::Graphics::Start(nullptr, ArtFolders());
    _utc = _arguments.Utc.value_or(DefaultUtc()).Ticks();
    // Without a folder of its own, a script would play on the player's saves.
    if (_arguments.Drive && _arguments.DataFolder.empty())
    {
        _ownFolder = std::make_unique<TemporaryFolder>();
        _arguments.DataFolder = _ownFolder->Path();
    }
}

GameRun::~GameRun()
{
    if (_running)
        Kill();
    draw::Graphics::Stop(); // while everything it draws with still exists
}

draw::Graphics::Options GameRun::ArtFolders()
{
    return {"out/assets/pictures", "content/fonts"};
}

void GameRun::Start()
{
    StartEmpty();
    Scenes::Load(_arguments.Scene);
}

void GameRun::StartFromNotification(int id)
{
    _startNotificationId = id;
    Start();
}

void GameRun::StartEmpty()
{
    Runtime::Options options;
    options.DataFolder = _arguments.DataFolder;
    options.ContentFolder = "content";
    // Each start has a different seed, but a script gets the same ones in every run.
    options.Seed = _arguments.Seed.value_or(_arguments.Drive ? 1 : int(std::random_device()())) + _starts++;
    options.WaitForFiles = _arguments.Drive;
    if (_arguments.Drive)
    {
        auto clock = std::make_unique<ManualClock>();
        clock->Seconds = _seconds;
        clock->Utc = _utc;
        _clock = clock.get();
        options.Clock = std::move(clock);
    }
    else if (_arguments.Utc)
        options.Clock = std::make_unique<ShiftedClock>(_utc);
    Runtime::Start(std::move(options));
    UseDevice<IAdNetwork>(std::make_shared<velk::LocalAdNetwork>());
    UseDevice<ILinks>(std::make_shared<velk::LocalStore>());
    if (_arguments.Drive) // otherwise the window sets it
        Screen::FitToWindow(_arguments.Size);
    if (!_arguments.RemoteFile.empty())
    {
        LocalSettings::Set("remote", "file", _arguments.RemoteFile);
        const Json values = ReadRemoteFile(_arguments.RemoteFile);
        for (const auto& [name, value] : values.Members())
            if (const std::string error = UnknownRemoteValue(name); !error.empty())
                log::Error("{}: {}", _arguments.RemoteFile, error);
    }
    if (const int id = std::exchange(_startNotificationId, 0))
        LocalSettings::Set("notifications", "openedFrom", id);
    if (_arguments.Drive && !_arguments.AskConsent)
        AnswerConsentQuestions();
    if (_arguments.Drive)
        LocalSettings::Set("store", "viewer", "back");
    game::FeatureUnlockAnim::SetSilent(_arguments.Drive && !_arguments.AskConsent);
    _running = true;
}

void GameRun::AnswerConsentQuestions()
{
    Preferences& answers = Preferences::Shared();
    answers.SetInt(velk::ConsentManager::PRIVACY_POLICY_AND_TOS_CONSENT_NAME, 1);
    answers.SetInt(velk::ConsentManager::PERSONALIZED_ADS_CONSENT_DISPLAYED_NAME, 1);
}

void GameRun::Quit()
{
    _running = false;
    Runtime::Quit();
}

void GameRun::Kill()
{
    _running = false;
    Runtime::Kill();
}

void GameRun::Frame(double seconds)
{
    PassTime(seconds);
    Runtime::Frame();
    if (AfterFrame)
        AfterFrame();
}

void GameRun::PassTime(double seconds)
{
    ManualClock stoppedClock; // the game's own clock only exists while it runs
    stoppedClock.Seconds = _seconds;
    stoppedClock.Utc = _utc;
    ManualClock& clock = _running ? *_clock : stoppedClock;
    clock.Advance(seconds);
    _seconds = clock.Seconds;
    _utc = clock.Utc;
}

void GameRun::QuitWhenAsked()
{
    if (_running && (Runtime::IsQuitRequested() || QuitSignals::WasReceived()))
        Quit();
}

} // namespace devtools
