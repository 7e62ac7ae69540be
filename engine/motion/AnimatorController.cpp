#include "engine/motion/AnimatorController.h"

#include "engine/base/JsonWriter.h"
#include "engine/base/Log.h"
#include "engine/base/NumberText.h"
#include "engine/base/Unicode.h"

namespace engine
{
namespace
{

using Test = AnimatorCondition::Test;

constexpr std::string_view StartName = "start";
constexpr std::string_view EndName = "end";

constexpr std::pair<std::string_view, Test> Comparisons[] = {
    {"==", Test::Equal},          {"!=", Test::NotEqual}, {"<=", Test::LessOrEqual},
    {">=", Test::GreaterOrEqual}, {"<", Test::Less},      {">", Test::Greater},
};

// "isOpen", "!isOpen", "level >= 3"
bool ReadCondition(std::string_view text, AnimatorCondition& condition)
{
    for (const auto& [sign, test] : Comparisons)
    {
        size_t at = text.find(sign);
        if (at == std::string_view::npos)
            continue;
        condition.Name = unicode::Trim(text.substr(0, at));
        condition.Comparison = test;
        const auto value = ParseNumber<float>(text.substr(at + sign.size()));
        condition.Value = value.value_or(0);
        return value && !condition.Name.empty();
    }
    if (text.starts_with('!'))
    {
        condition.Comparison = Test::NotSet;
        text = unicode::Trim(text.substr(1));
    }
    condition.Name = text;
    return !text.empty();
}

// Conditions joined by "&". "end" among them waits for the end of the clip.
bool ReadConditions(std::string_view text, AnimatorTransition& transition)
{
    while (true)
    {
        size_t end = text.find('&');
        std::string_view term = unicode::Trim(text.substr(0, end));
        AnimatorCondition condition;
        if (term == EndName)
            transition.Exit = 1;
        else if (ReadCondition(term, condition))
            transition.If.push_back(std::move(condition));
        else
            return false;
        if (end == std::string_view::npos)
            return true;
        text.remove_prefix(end + 1);
    }
}

void ReadTransition(const std::string& to, const Json& json, AnimatorTransitions& transitions,
                    ReadContext& context)
{
    AnimatorTransition transition;
    transition.To = to;
    const Json& conditions = json.IsObject() ? json["if"] : json;
    for (const JsonMember& member : json.Members())
    {
        bool isRead = member.Name == "if" ||
                      (member.Name == "exit" && member.Value.TryGet(transition.Exit)) ||
                      (member.Name == "blend" && member.Value.TryGet(transition.Blend));
        if (!isRead)
            context.ReportError(member.Value,
                                "a transition has \"if\", \"exit\" (0 to 1) and \"blend\" (seconds)");
    }
    bool isFree = json.IsObject() && !conditions.Exists();
    if (isFree && transition.Exit < 0)
        transition.Exit = 1;
    if (isFree || (conditions.IsText() && ReadConditions(conditions.AsText(), transition)))
        transitions.push_back(std::move(transition));
    else
        context.ReportError(
            json, "conditions look like \"isOpen & level >= 3\", or \"end\" for the end of the clip");
}

std::string TextOf(const AnimatorTransition& transition)
{
    std::string text;
    for (const AnimatorCondition& condition : transition.If)
    {
        if (!text.empty())
            text += " & ";
        if (condition.Comparison == Test::NotSet)
            text += '!';
        text += condition.Name;
        for (const auto& [sign, test] : Comparisons)
            if (test == condition.Comparison)
                text += fmt::format(" {} {}", sign, condition.Value);
    }
    return text;
}

} // namespace

void AStateBehaviour::Describe(TypeBuilder<AStateBehaviour>&) {}

void AnimatorState::Describe(TypeBuilder<AnimatorState>& type)
{
    type.Field("clip", &AnimatorState::Clip, Field::Main)
        .Field("speed", &AnimatorState::Speed)
        .Field("speedBy", &AnimatorState::SpeedBy)
        .Field("loop", &AnimatorState::Loops)
        .Field("behaviours", &AnimatorState::Behaviours)
        .Field("to", &AnimatorState::To);
}

void AnimatorController::Describe(TypeBuilder<AnimatorController>& type)
{
    type.Base<Asset>()
        .Field("parameters", &AnimatorController::_parameters)
        .Field("states", &AnimatorController::_states)
        .Field("start", &AnimatorController::_start)
        .Field("any", &AnimatorController::_any)
        .Field("behaviours", &AnimatorController::_behaviours);
}

int AnimatorController::FindParameter(int hash) const
{
    for (size_t i = 0; i < _parameterList.size(); ++i)
        if (_parameterList[i].Hash == hash)
            return int(i);
    return -1;
}

int AnimatorController::FindState(int hash) const
{
    for (size_t i = 0; i < _stateList.size(); ++i)
        if (_stateList[i].Hash == hash)
            return int(i);
    return -1;
}

void AnimatorController::OnLoad()
{
    ReadParameters();
    _stateList.clear();
    for (const auto& [name, state] : _states)
    {
        AnimatorState& added = _stateList.emplace_back(state);
        added.Name = name;
        added.Hash = Hash(name);
    }
    for (AnimatorState& state : _stateList)
    {
        Resolve(state.To);
        if (!state.SpeedBy.empty() && (state.SpeedParameter = FindParameter(Hash(state.SpeedBy))) < 0)
            LogError("no parameter \"" + state.SpeedBy + "\"");
    }
    Resolve(_start);
    Resolve(_any);
}

void AnimatorController::ReadParameters()
{
    using Kind = AnimatorParameter::Kind;
    _parameterList.clear();
    for (const JsonMember& member : _parameters.Members())
    {
        const Json& value = member.Value;
        AnimatorParameter parameter{member.Name, Hash(member.Name), Kind::Trigger, 0};
        if (bool on; value.TryGet(on))
            parameter = {member.Name, parameter.Hash, Kind::Bool, on ? 1.f : 0.f};
        else if (value.TryGet(parameter.Start))
            parameter.What = value.Kind() == JsonKind::Integer ? Kind::Int : Kind::Float;
        else if (!value.IsText() || value.AsText() != "trigger")
            LogError("parameter \"" + member.Name + "\" starts as true, false, a number or \"trigger\"");
        _parameterList.push_back(std::move(parameter));
    }
}

void AnimatorController::Resolve(AnimatorTransitions& transitions)
{
    for (AnimatorTransition& transition : transitions)
    {
        transition.State = FindState(Hash(transition.To));
        if (transition.State < 0 && transition.To != StartName)
            LogError("no state \"" + transition.To + "\"");
        for (AnimatorCondition& condition : transition.If)
            if ((condition.Parameter = FindParameter(Hash(condition.Name))) < 0)
                LogError("no parameter \"" + condition.Name + "\"");
    }
}

void AnimatorController::LogError(const std::string& message) const
{
    log::Error("[AnimatorController] {}: {}", Name(), message);
}

// ---- Content files -------------------------------------------------------------------------------------

bool ValueIo<AnimatorTransitions>::Read(const Json& json, AnimatorTransitions& transitions,
                                        ReadContext& context)
{
    transitions.clear();
    if (json.IsText()) // a single target state
    {
        transitions.push_back({json.AsText(), {}});
        return true;
    }
    if (!json.IsObject())
        return false;
    for (const JsonMember& member : json.Members())
    {
        if (member.Value.IsArray()) // several transitions to that state
            for (const Json& item : member.Value.Items())
                ReadTransition(member.Name, item, transitions, context);
        else
            ReadTransition(member.Name, member.Value, transitions, context);
    }
    return true;
}

void ValueIo<AnimatorTransitions>::Write(const AnimatorTransitions& transitions, JsonWriter& writer,
                                         WriteContext&)
{
    std::vector<std::string> written;
    writer.BeginObject();
    for (const AnimatorTransition& first : transitions)
    {
        if (std::ranges::find(written, first.To) != written.end())
            continue;
        written.push_back(first.To);
        writer.Key(first.To);
        writer.BeginArray();
        for (const AnimatorTransition& transition : transitions)
        {
            if (transition.To != first.To)
                continue;
            writer.BeginObject();
            if (!transition.If.empty())
            {
                writer.Key("if");
                writer.Value(TextOf(transition));
            }
            writer.Key("exit");
            writer.Value(transition.Exit);
            writer.Key("blend");
            writer.Value(transition.Blend);
            writer.EndObject();
        }
        writer.EndArray();
    }
    writer.EndObject();
}

} // namespace engine
