// Plays a scene as fast as possible and prints what a frame costs; bench/README.md explains its use.
#include <chrono>
#include <cstdio>
#include <cstdlib>

#include "bench/frames/CountingRenderer.h"
#include "devtools/Play.h"
#include "devtools/Types.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Runtime.h"
#include "engine/core/Scene.h"
#include "engine/draw/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/services/Device.h"
#include "engine/ui/Presentation.h"
#include "game/board/items/SlotUnitController.h"
#include "game/guidance/tutorials/ATutorialsManager.h"
#include "game/guidance/tutorials/MergerTutorialController.h"
#include "game/guidance/tutorials/TutorialActions.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/skins/AGameModeSkin.h"
#include "services/ads/local/LocalAdNetwork.h"

using namespace engine;

namespace
{

constexpr int WarmUpFrames = 60;
constexpr int GameStartFrames = 900; // until the main screen has settled

// Stands in for a window when `CountingRenderer` only counts what would be drawn.
class CountedWindow final : public platform::Window
{
public:
    glm::ivec2 PixelSize() const override { return {1080, 1920}; }
    void SetTitle(const std::string&) override {}
    void SetVSync(bool) override {}
    void Minimise() override {}
    void Poll(std::vector<platform::InputEvent>&) override {}
    void Present() override {}
    void SetTargetFrameRate(int) override {}
    void StartTextInput() override {}
    void StopTextInput() override {}
};

CountingRenderer& StartCounting()
{
    auto renderer = std::make_unique<CountingRenderer>();
    CountingRenderer& counter = *renderer;
    draw::Graphics::Start(std::move(renderer), devtools::GameRun::ArtFolders());
    static CountedWindow window;
    Presentation::SetWindow(&window);
    return counter;
}

// Does the same as `merger --drive`, and counts what it draws.
int Drive(const std::vector<std::string>& arguments)
{
    devtools::GameRun game(devtools::Arguments::Parse(arguments));
    const CountingRenderer& counter = StartCounting();
    const int result = devtools::Drive(game);
    std::fprintf(stderr, "%s\n", counter.Summary().c_str());
    return result;
}

// Returns the seconds it took.
double RunFrames(int frames, ManualClock& time)
{
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < frames; ++i)
    {
        time.Advance(1. / 60);
        Runtime::Frame();
    }
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void PlayTheme(const char* theme, ManualClock& time)
{
    auto event = Assets::Require<game::GameModeDefinition>("event");
    event->SetGameModeSkin(Assets::Require<game::AGameModeSkin>(theme));
    game::MainScreenController::ChangeMode(*event);
    RunFrames(GameStartFrames, time);
}

// The measured player knows the game.
void EndTutorials()
{
    for (const Ref<game::ATutorialStepList>& steps : Assets::All<game::ATutorialStepList>())
        game::MarkAsCompleted(*steps);
    const auto service = velk::AGame::Service<game::ITutorialsManager>();
    const auto& tutorials = dynamic_cast<const game::ATutorialsManager&>(*service);
    if (auto* intro = dynamic_cast<game::IntroTutorial*>(tutorials.TutorialInstance()))
        intro->SkipIntroTutorial();
}

// Fills the largest board with the first cars, or with those up to `best`, and sends out as many as the road
// takes.
void FillBoard(ManualClock& time, int best)
{
    game::GameMode& mode = *game::GameMode::Current();
    game::Economy& economy = mode.Economy();
    if (best > 0)
    {
        economy.SetCurrentLastUnitLevelDiscovered(best);
        game::MergerGame::EventAggregator()->Trigger(game::EventSwitchBackground(best));
    }
    economy.State().PlayerLevel = economy.GetMaxPlayerLevel();
    economy.SetLastPlayerLevelRewardedFor(economy.GetMaxPlayerLevel());
    economy.SignalOnPlayerLevelChanged.Dispatch(economy.GetMaxPlayerLevel(), {});
    while (int(mode.SlotManager()->Slots().size()) < economy.MaxMergeSlots())
        mode.SlotManager()->AddSlotController(true); // players would build them one by one
    RunFrames(GameStartFrames, time);
    int level = std::max(1, best - economy.MaxMergeSlots() + 1);
    while (mode.SlotContentManager()->AddUnit(level, {}))
        ++level;
    for (const Ref<game::ABaseSlotController>& slot : mode.SlotManager()->Slots())
        if (auto* car = slot->ContentAs<game::SlotUnitController>(); car && !mode.EarningArea()->IsFull())
            car->SetIsEarning(true); // a slot may hold a crate instead
    std::printf("%d slots, %d cars on the road\n", int(mode.SlotManager()->Slots().size()),
                mode.EarningArea()->GetNumberOfUnitsOnRoad());
}

} // namespace

int main(int argc, char** argv)
{
    const std::string scene = argc > 1 ? argv[1] : "Boot"; // the game itself
    if (scene == "--drive")
        return Drive({argv + 1, argv + argc});
    const int frames = argc > 2 ? std::atoi(argv[2]) : 600;
    const bool counted = std::getenv("BENCH_COUNTED");
    const bool drawn = !counted && !std::getenv("BENCH_HEADLESS");

    devtools::RegisterAllTypes();
    Presentation::Install();
    platform::WindowOptions windowOptions;
    windowOptions.Mode = platform::Display::Offscreen;
    windowOptions.VSync = false;
    const std::unique_ptr<platform::Window> window = drawn ? platform::Window::Open(windowOptions) : nullptr;
    CountingRenderer* counter = counted ? &StartCounting() : nullptr;
    if (!counter)
    {
        draw::Graphics::Start(window ? draw::CreateGlRenderer(window->PixelSize()) : nullptr,
                              devtools::GameRun::ArtFolders());
        Presentation::SetWindow(window.get());
    }

    Runtime::Options options;
    const TemporaryFolder saves; // each run has a new player
    options.DataFolder = saves.Path();
    options.ContentFolder = "content";
    options.WaitForFiles = true;
    auto clock = std::make_unique<ManualClock>();
    ManualClock& time = *clock;
    options.Clock = std::move(clock);
    Runtime::Start(std::move(options));
    devtools::GameRun::AnswerConsentQuestions();
    UseDevice<IAdNetwork>(std::make_shared<velk::LocalAdNetwork>());
    Scenes::Load(scene);

    if (scene == "Boot")
    {
        RunFrames(GameStartFrames, time);
        EndTutorials();
        if (const char* theme = std::getenv("BENCH_THEME"))
            PlayTheme(theme, time);
        const char* best = std::getenv("BENCH_CAR");
        FillBoard(time, best ? std::atoi(best) : 0);
    }
    RunFrames(WarmUpFrames, time);
    if (counter)
        counter->RestartCounting();
    const double seconds = RunFrames(frames, time);
    std::printf("%s: %.0f frames a second, %.0f us a frame, %d draw calls\n", scene.c_str(), frames / seconds,
                1e6 * seconds / frames, draw::Graphics::Renderer().Stats().DrawCalls);
    if (counter)
        std::printf("%s\n", counter->Summary().c_str());

    Runtime::Kill();
    Presentation::SetWindow(nullptr);
    draw::Graphics::Stop();
    return 0;
}
