#pragma once

#include <functional>
#include <memory>
#include <string>

#include "devtools/Arguments.h"
#include "engine/draw/Graphics.h"

namespace engine
{
class ManualClock;
class TemporaryFolder;
} // namespace engine

namespace devtools
{

// One installed game on one device, which can be started, quit and started again on the same data.
class GameRun
{
public:
    explicit GameRun(Arguments arguments);
    ~GameRun();

    void Start();
    void StartFromNotification(int id); // which the player has tapped
    void StartEmpty();                  // without the first scene
    void Quit();                        // as a player does
    void Kill();                        // without saving anything more
    bool IsRunning() const { return _running; }
    glm::ivec2 WindowSize() const { return _arguments.Size; }

    static constexpr int FramesPerSecond = 60;
    // Only while driven: time stands still between frames.
    void Frame(double seconds = 1.0 / FramesPerSecond);
    std::function<void()> AfterFrame; // may be empty
    // Lets time pass without a frame.
    void PassTime(double seconds);
    // Quits if the game or a signal has asked for it.
    void QuitWhenAsked();

    static engine::draw::Graphics::Options ArtFolders();
    // Answers what new players are asked before the game loads, for games that play by themselves.
    static void AnswerConsentQuestions();

private:
    Arguments _arguments;
    std::unique_ptr<engine::TemporaryFolder> _ownFolder;
    engine::ManualClock* _clock = nullptr; // owned by the runtime
    double _seconds = 0;
    int64_t _utc = 0;
    int _starts = 0;
    int _startNotificationId = 0; // the notification that the next start comes from, or 0
    bool _running = false;
};

} // namespace devtools
