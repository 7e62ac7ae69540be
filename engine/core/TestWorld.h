#pragma once

#include <chrono>
#include <filesystem>
#include <fstream>

#include <gtest/gtest.h>

#include "engine/base/DateTime.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Runtime.h"
#include "engine/core/Scene.h"

namespace engine
{

// A fresh world for every test: nothing loaded, a clock that moves only with the frames, its own data folder,
// random numbers from a fixed seed. An error in the log that the test doesn't take makes it fail.
//
//     class ShopTest : public TestWorld { ... };
class TestWorld : public testing::Test
{
protected:
    // `ownContent`: the content folder is empty, and the test writes its files (`AddContent`).
    explicit TestWorld(bool ownContent = false)
    {
        log::TakeLines();
        auto clock = std::make_unique<ManualClock>();
        _clock = clock.get();
        _clock->Utc = DateTime::Of(2026, 1, 1, 10).Ticks();

        Runtime::Options options;
        options.DataFolder = _folder.Path();
        options.ContentFolder = ownContent ? _folder.Path() + "/content" : "content";
        options.Clock = std::move(clock);
        options.WaitForFiles = true;
        Runtime::Start(std::move(options));
        Scenes::Create("Test");
    }

    ~TestWorld() override
    {
        Runtime::Kill();
        log::SetPrinting(true); // a test may have switched it off
    }

    void TearDown() override
    {
        for (const std::string& error : TakeErrors())
            ADD_FAILURE() << "unexpected error in the log: " << error;
    }

    // Runs one frame, `seconds` after the last one.
    void Frame(double seconds = 1.0 / 60)
    {
        _clock->Advance(seconds);
        Runtime::Frame();
    }

    // Runs frames for that long, at 60 a second.
    void Run(std::chrono::duration<double> time)
    {
        for (int frames = int(time.count() * 60 + 0.5); frames > 0; --frames)
            Frame();
    }

    // Call it before anything is loaded.
    void AddContent(const std::string& path, std::string_view text)
    {
        const std::filesystem::path file = Runtime::ContentFolder() + "/" + path;
        std::filesystem::create_directories(file.parent_path());
        std::ofstream(file, std::ios::binary) << text;
    }

    ManualClock& Clock() { return *_clock; }
    const std::string& DataFolder() const { return _folder.Path(); }

    // The lines since the last call. Taking them means that the test expected them.
    std::vector<std::string> TakeErrors() { return Take(LogLevel::Error); }
    std::vector<std::string> TakeWarnings() { return Take(LogLevel::Warning); }

private:
    std::vector<std::string> Take(LogLevel level)
    {
        for (LogLine& line : log::TakeLines())
            _lines.push_back(std::move(line));
        std::vector<std::string> taken;
        std::erase_if(_lines, [&](const LogLine& line) {
            if (line.Level == level)
                taken.push_back(line.Text);
            return line.Level == level;
        });
        return taken;
    }

    TemporaryFolder _folder;
    ManualClock* _clock = nullptr;
    std::vector<LogLine> _lines;
};

} // namespace engine
