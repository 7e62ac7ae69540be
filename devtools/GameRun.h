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

// One installed game on one device: it is started, quit and started again on the same data.
class GameRun
{
public:
    explicit GameRun(Arguments arguments);
    ~GameRun();

    void Start();
    void StartFromNotification(int id); // which the player has tapped
    void StartEmpty();                  // without the first scene
    void Quit();                        // as a player does
    void Kill();                        // nothing is saved any more
    bool IsRunning() const { return _running; }
    glm::ivec2 WindowSize() const { return _arguments.Size; }

    static constexpr int FramesPerSecond = 60;
    // Only while driven: time stands still between frames.
    void Frame(double seconds = 1.0 / FramesPerSecond);
    std::function<void()> AfterFrame; // may be none
    // Time goes by without a frame.
    void PassTime(double seconds);
    // A game that asked to quit does so.
    void QuitWhenAsked();

    static engine::draw::Graphics::Options ArtFolders();
    // What new players are asked before the game loads, so that a game that plays by itself need not answer.
    static void AnswerFirstQuestions();

private:
    Arguments _arguments;
    std::unique_ptr<engine::TemporaryFolder> _ownFolder;
    engine::ManualClock* _clock = nullptr; // belongs to the runtime
    double _seconds = 0;
    int64_t _utc = 0;
    int _starts = 0;
    int _openedFrom = 0; // the notification that the next start comes from; 0: none
    bool _running = false;
};

} // namespace devtools
