#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "devtools/GameRun.h"
#include "engine/base/Json.h"
#include "engine/core/SceneObject.h"

namespace devtools
{

// The arguments of a command, taken word by word. A word that doesn't fit throws ArgumentError.
class CommandWords
{
public:
    explicit CommandWords(std::string_view text);

    std::string Word(const char* description);
    double Number(const char* description);      // not negative
    engine::Json Value(const char* description); // JSON up to the end
    double LastNumber(const char* description);  // taken from the end, so that JSON can precede it
    bool IsEmpty() const { return _rest.empty(); }
    void End() const; // throws if anything is left

private:
    std::string_view _rest;
};

// Plays the game by commands: one line in, one line of JSON out. The same commands give the same answers.
//
// Each feature adds its own state and commands, in a function that `AddAllCommands` calls:
//     driver.AddState("currencies", [] { return ... });
//     driver.AddCommand("give", "give CURRENCY AMOUNT", [](CommandWords& words, Json& answer) { ... });
class Driver
{
public:
    explicit Driver(GameRun& game);

    // Must take all its words before it changes anything. Throws if something goes wrong. Members added to
    // `answer` appear next to "ok".
    using Command = std::function<void(CommandWords& words, engine::Json& answer)>;
    void AddCommand(std::string name, std::string usage, Command command);
    // A member of `state`, computed when asked for.
    void AddState(std::string name, std::function<engine::Json()> value);
    // Called after each frame, for a state that reports what has come and gone.
    void AddWatch(std::function<void()> callback);
    // `tap slot:3` asks the target "slot" for the object "3". Null if there is none now.
    void AddTarget(std::string name, std::function<engine::SceneObject*(const std::string& which)> find);

    std::string Answer(std::string_view line);
    bool IsOver() const { return _isOver; } // after `quit`

    // For commands.
    GameRun& Game() { return _game; }
    void RequireRunning() const; // throws if the game has quit
    void Frame();
    void Run(double seconds); // at 60 frames a second
    engine::Json State() const;
    bool StateMatches(const engine::Json& wanted) const;
    // Takes a unique end of the object's path, or a target's name. Throws unless there is exactly one.
    engine::SceneObject& FindObject(const std::string& target) const;
    bool IsTarget(const std::string& name) const { return _targets.contains(name); }
    void End() { _isOver = true; }

private:
    struct Entry
    {
        std::string Usage;
        Command Run;
    };

    GameRun& _game;
    std::map<std::string, Entry> _commands;
    std::vector<std::pair<std::string, std::function<engine::Json()>>> _state;
    std::vector<std::function<void()>> _watches;
    std::map<std::string, std::function<engine::SceneObject*(const std::string&)>> _targets;
    bool _isOver = false;
};

// The commands and state of each feature.
void AddAppCommands(Driver& driver);   // time, restarts, what the device tells the app
void AddSceneCommands(Driver& driver); // looking at objects
void AddTouchCommands(Driver& driver);
void AddModeCommands(Driver& driver);  // the game mode, money, progress, screens, windows, timers
void AddBoardCommands(Driver& driver); // slots, units, the track
void AddAdsCommands(Driver& driver);
void AddGuidanceCommands(Driver& driver); // the running tutorial
void AddQuestCommands(Driver& driver);
void AddOfferCommands(Driver& driver);
void AddEventCommands(Driver& driver);
void AddStoreCommands(Driver& driver);
void AddSoundCommands(Driver& driver);
void AddAllCommands(Driver& driver);

} // namespace devtools
