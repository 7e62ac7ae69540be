#include "devtools/Play.h"

#include <chrono>
#include <cstdio>
#include <iostream>
#include <random>
#include <thread>

#include "devtools/Driver.h"
#include "devtools/QuitSignals.h"
#include "engine/base/Files.h"
#include "engine/core/Runtime.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/platform/SystemLanguages.h"
#include "engine/platform/Window.h"
#include "engine/services/Device.h"
#include "engine/services/WindowAppHost.h"
#include "engine/sound/Audio.h"
#include "engine/ui/FirstLanguage.h"
#include "engine/ui/PngPicture.h"
#include "engine/ui/Presentation.h"

namespace devtools
{
namespace
{

using namespace engine;
using namespace std::chrono_literals;

constexpr auto PollInterval = 50ms; // while the window is minimised

bool StartDrawing(platform::Window& window)
{
    auto renderer = draw::CreateGlRenderer(window.PixelSize());
    if (!renderer)
        return false;
    draw::Graphics::Start(std::move(renderer), GameRun::ArtFolders());
    Presentation::SetWindow(&window);
    return true;
}

} // namespace

int Play(GameRun& game, const Arguments& arguments)
{
    platform::WindowOptions options;
    options.Title = "Merger";
    options.Size = arguments.Size;
    const auto iconFile = files::Read(GameRun::ArtFolders().ArtFolder + "/web/app_icon.png");
    if (auto icon = PngPicture::Read(iconFile.value_or("")))
    {
        options.IconSize = icon->Size;
        options.Icon = std::move(icon->Pixels);
    }
    const std::unique_ptr<platform::Window> window = platform::Window::Open(options);
    if (!window || !StartDrawing(*window))
    {
        std::fputs("merger: can't open a window here; --drive plays without one\n", stderr);
        return 1;
    }

    Runtime::OnRuntimeStart([&window] { UseDevice<IAppHost>(std::make_shared<WindowAppHost>(*window)); });
    Runtime::OnRuntimeStart([] { SuggestLanguages(platform::SystemLanguages()); });
    Audio::SetDevice(sound::OpenAudioDevice(std::random_device()()));
    game.Start();
    while (game.IsRunning())
    {
        Runtime::Frame();
        if (Runtime::IsPaused())
            std::this_thread::sleep_for(PollInterval);
        game.QuitWhenAsked();
    }
    Audio::SetDevice(nullptr);
    Presentation::SetWindow(nullptr);
    draw::Graphics::Stop();
    return 0;
}

int Drive(GameRun& game)
{
    Driver driver(game);
    AddAllCommands(driver);
    game.Start();
    std::string line;
    while (!driver.IsOver() && !QuitSignals::WasReceived() && std::getline(std::cin, line))
        if (!line.empty())
            std::cout << driver.Answer(line) << std::endl;
    if (game.IsRunning())
        game.Quit();
    return 0;
}

} // namespace devtools
