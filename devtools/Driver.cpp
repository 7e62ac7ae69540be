#include "devtools/Driver.h"

#include <algorithm>
#include <cmath>
#include <functional>

#include <fmt/format.h>

#include "engine/base/Errors.h"
#include "engine/base/NumberText.h"
#include "engine/base/Unicode.h"
#include "engine/content/ContentFiles.h"
#include "engine/core/Scene.h"
#include "engine/ui/CanvasGroup.h"

namespace devtools
{

using namespace engine;

// ---- Words --------------------------------------------------------------------------------------

namespace
{

double ParseNonNegative(std::string_view text, const char* description)
{
    const std::optional<double> number = ParseDouble(text);
    if (!number || !std::isfinite(*number) || *number < 0)
        throw ArgumentError(fmt::format("{} must be 0 or more, not \"{}\"", description, text));
    return *number;
}

} // namespace

CommandWords::CommandWords(std::string_view text) : _rest(unicode::Trim(text)) {}

std::string CommandWords::Word(const char* description)
{
    if (_rest.empty())
        throw ArgumentError(fmt::format("{} is missing", description));
    const std::string word(_rest.substr(0, _rest.find_first_of(" \t")));
    _rest = unicode::Trim(_rest.substr(word.size()));
    return word;
}

double CommandWords::Number(const char* description)
{
    return ParseNonNegative(Word(description), description);
}

Json CommandWords::Value(const char* description)
{
    auto [value, error] = ParseJson(std::exchange(_rest, {}));
    if (error)
        throw ArgumentError(
            fmt::format("{} isn't valid JSON: column {}: {}", description, error->Column, error->Message));
    return std::move(value);
}

double CommandWords::LastNumber(const char* description)
{
    const size_t start = _rest.find_last_of(" \t");
    const std::string_view word = start == _rest.npos ? _rest : _rest.substr(start + 1);
    const double number = ParseNonNegative(word, description);
    _rest = unicode::Trim(_rest.substr(0, _rest.size() - word.size()));
    return number;
}

void CommandWords::End() const
{
    if (!_rest.empty())
        throw ArgumentError(fmt::format("unexpected \"{}\"", _rest));
}

// ---- Driver -------------------------------------------------------------------------------------

namespace
{

// These work even after the game has quit.
constexpr std::array LastingCommands{"help", "log", "notification", "quit", "remote", "restart", "state"};

} // namespace

Driver::Driver(GameRun& game) : _game(game)
{
    AddCommand("help", "help", [this](CommandWords& words, Json& answer) {
        words.End();
        Json usages = Json::Array();
        for (const auto& [name, command] : _commands)
            usages.Add(command.Usage);
        answer.Set("commands", std::move(usages));
    });
}

void Driver::AddCommand(std::string name, std::string usage, Command command)
{
    _commands[std::move(name)] = {std::move(usage), std::move(command)};
}

void Driver::AddState(std::string name, std::function<Json()> value)
{
    _state.emplace_back(std::move(name), std::move(value));
}

void Driver::AddWatch(std::function<void()> callback)
{
    _watches.push_back(std::move(callback));
}

void Driver::AddTarget(std::string name, std::function<SceneObject*(const std::string&)> find)
{
    _targets[std::move(name)] = std::move(find);
}

std::string Driver::Answer(std::string_view line)
{
    Json answer = Json::Object({{"ok", true}});
    std::string usage;
    try
    {
        CommandWords words(line);
        const std::string name = words.Word("the command");
        const auto command = _commands.find(name);
        if (command == _commands.end())
        {
            std::vector<std::string> names;
            for (const auto& [commandName, entry] : _commands)
                names.push_back(commandName);
            throw ArgumentError(fmt::format("there is no command \"{}\"{}", name, DidYouMean(name, names)));
        }
        if (std::ranges::find(LastingCommands, name) == LastingCommands.end())
            RequireRunning();
        usage = command->second.Usage;
        command->second.Run(words, answer);
    }
    catch (const ArgumentError& error)
    {
        const std::string help = usage.empty() ? "" : "; usage: " + usage;
        answer = Json::Object({{"ok", false}, {"error", error.what() + help}});
    }
    catch (const std::exception& error)
    {
        answer = Json::Object({{"ok", false}, {"error", error.what()}});
    }
    return answer.Write();
}

void Driver::RequireRunning() const
{
    if (!_game.IsRunning())
        throw Error("the game has quit; \"restart\" starts it again");
}

void Driver::Frame()
{
    RequireRunning();
    _game.Frame();
    for (const std::function<void()>& callback : _watches)
        callback();
    _game.QuitWhenAsked();
}

void Driver::Run(double seconds)
{
    for (auto frames = int64_t(std::ceil(seconds * GameRun::FramesPerSecond - 1e-6)); frames > 0; --frames)
        Frame();
}

Json Driver::State() const
{
    Json state = Json::Object();
    for (const auto& [name, value] : _state)
        state.Set(name, value());
    return state;
}

namespace
{

// Members that aren't in `wanted` may be anything; lists must have the same length.
bool MatchesJson(const Json& actual, const Json& wanted)
{
    if (wanted.IsObject())
    {
        for (const auto& [name, value] : wanted.Members())
            if (const Json* member = actual.Find(name); !member || !MatchesJson(*member, value))
                return false;
        return actual.IsObject();
    }
    if (wanted.IsArray())
        return actual.IsArray() && std::ranges::equal(actual.Items(), wanted.Items(), MatchesJson);
    if (wanted.IsNumber() && actual.IsNumber())
        return actual.As<double>() == wanted.As<double>();
    return actual == wanted;
}

} // namespace

bool Driver::StateMatches(const Json& wanted) const
{
    for (const auto& [name, value] : wanted.Members())
    {
        const auto member = std::ranges::find(
            _state, name, [](const auto& entry) -> auto& { return entry.first; });
        if (member == _state.end())
            throw ArgumentError(fmt::format("the state has no \"{}\"", name));
        if (!MatchesJson(member->second(), value))
            return false;
    }
    return true;
}

// ---- Finding objects ----------------------------------------------------------------------------

namespace
{

// Whether the object's path is this one, or ends with it.
bool EndsWith(const SceneObject* object, std::string_view path)
{
    for (; object && !path.empty(); object = object->Parent())
    {
        const size_t slash = path.rfind('/');
        if (object->Name() != path.substr(slash + 1)) // the whole path if there is no slash
            return false;
        path = slash == path.npos ? "" : path.substr(0, slash);
    }
    return path.empty();
}

void CollectAtEnd(std::string_view path, SceneObject& object, std::vector<SceneObject*>& found)
{
    if (EndsWith(&object, path))
        found.push_back(&object);
    for (SceneObject* child : object.Children())
        CollectAtEnd(path, *child, found);
}

std::vector<SceneObject*> ObjectsAtEnd(std::string_view path)
{
    std::vector<SceneObject*> found;
    for (const Ref<Scene>& scene : Scenes::Loaded())
        for (SceneObject* root : scene->Roots())
            CollectAtEnd(path, *root, found);
    for (SceneObject* root : Scenes::Persistent().Roots())
        CollectAtEnd(path, *root, found);
    return found;
}

// Removes the objects that aren't meant, unless none would be left.
template <class Test>
void Prefer(std::vector<SceneObject*>& found, Test isMeant)
{
    if (std::ranges::any_of(found, isMeant))
        std::erase_if(found, std::not_fn(isMeant));
}

} // namespace

SceneObject& Driver::FindObject(const std::string& target) const
{
    RequireRunning();
    const size_t colon = target.find(':');
    if (const auto named = _targets.find(target.substr(0, colon)); named != _targets.end())
    {
        SceneObject* object = named->second(colon == target.npos ? "" : target.substr(colon + 1));
        if (!object)
            throw ArgumentError(fmt::format("there is no \"{}\" now", target));
        return *object;
    }

    std::vector<SceneObject*> found = ObjectsAtEnd(target);
    // Prefers objects that can be seen and, of these, touched: a tutorial may be fading out below the next.
    Prefer(found, [](const SceneObject* object) { return object->IsActive(); });
    Prefer(found, [](const SceneObject* object) { return CanvasGroup::AllowsRaycasts(*object); });
    if (found.empty())
        throw ArgumentError(fmt::format("there is no object \"{}\"", target));
    if (found.size() > 1)
        throw ArgumentError(fmt::format("there are {} objects called \"{}\", such as \"{}\" and \"{}\"",
                                        found.size(), target, found[0]->Path(), found[1]->Path()));
    return *found[0];
}

} // namespace devtools
