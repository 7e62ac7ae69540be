// Plays the fixed load as fast as possible and prints the result; bench/README.md explains its use.
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "bench/workload/Workload.h"
#include "engine/base/Files.h"
#include "engine/core/Runtime.h"
#include "engine/core/Scene.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Presentation.h"
#include "engine/ui/UiTypes.h"

using namespace engine;

namespace
{

int Setting(const char* name, int fallback)
{
    const char* value = std::getenv(name);
    return value ? std::atoi(value) : fallback;
}

std::unique_ptr<platform::Window> OpenWindow()
{
    if (!Setting("BENCH_DRAWN", 0))
        return nullptr;
    platform::WindowOptions options;
    options.Mode = Setting("BENCH_DRAWN", 0) == 2 ? platform::Display::Offscreen : platform::Display::Window;
    options.Title = "Workload";
    options.VSync = false;
    return platform::Window::Open(options);
}

} // namespace

int main()
{
    Presentation::Install();
    RegisterUiTypes(TypeRegistry::Instance());
    const std::unique_ptr<platform::Window> window = OpenWindow();
    draw::Graphics::Options graphics;
    graphics.ArtFolder = "out/assets/pictures";
    graphics.FontFolder = "content/fonts";
    graphics.PixelScale = 0.5f;
    draw::Graphics::Start(window ? draw::CreateGlRenderer(window->PixelSize()) : nullptr, graphics);
    Presentation::SetWindow(window.get());

    Runtime::Options options;
    options.DataFolder = (std::filesystem::temp_directory_path() / "merger-workload").string();
    options.ContentFolder = "content";
    auto clock = std::make_unique<ManualClock>();
    ManualClock& time = *clock;
    options.Clock = std::move(clock);
    Runtime::Start(std::move(options));
    std::filesystem::create_directories(files::DataFolder());

    Scenes::Create("Workload");
    SceneObject::New("Camera").Add<Camera>().SetBackground({0.3f, 0.3f, 0.3f});
    SceneObject& canvas = SceneObject::New("Canvas", nullptr, true);
    canvas.Add<Canvas>();
    canvas.SetActive(false);
    auto& load = canvas.Add<workload::Workload>();
    load.Scale = Setting("BENCH_SCALE", 1);
    load.SaveFile = files::DataFolder() + "/save.json";
    canvas.SetActive(true);

    for (int frames = Setting("BENCH_FRAMES", 601); frames > 0; --frames)
    {
        time.Advance(1. / 60);
        Runtime::Frame();
    }
    std::printf("{\"coins\": %lld, \"draw_calls\": %d}\n", load.Coins(),
                draw::Graphics::Renderer().Stats().DrawCalls);
    std::fflush(stdout);

    Runtime::Kill();
    Presentation::SetWindow(nullptr);
    draw::Graphics::Stop();
    return 0;
}
