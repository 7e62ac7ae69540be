#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/motion/AnimationClip.h"

namespace engine
{

class Animator;

// Something that happens when an animator enters or leaves a state. One object serves all animators of the
// controller.
class AStateBehaviour : public Tracked
{
public:
    static void Describe(TypeBuilder<AStateBehaviour>& type);

    // Called for a controller's own behaviours before its first state is chosen: they may set the parameters
    // that decide it.
    virtual void OnMachineEnter(Animator&) {}
    virtual void OnMachineExit(Animator&) {}
    virtual void OnStateEnter(Animator&) {}
    virtual void OnStateExit(Animator&) {}
};

struct AnimatorParameter
{
    enum class Kind : uint8_t
    {
        Bool,
        Int,
        Float,
        Trigger
    };
    std::string Name;
    int Hash = 0;
    Kind What = Kind::Bool;
    float Start = 0;
};

struct AnimatorCondition
{
    enum class Test : uint8_t
    {
        Set,
        NotSet,
        Equal,
        NotEqual,
        Less,
        Greater,
        LessOrEqual,
        GreaterOrEqual
    };
    std::string Name;
    Test Comparison = Test::Set;
    float Value = 0;
    int Parameter = -1;
    bool operator==(const AnimatorCondition&) const = default;
};

struct AnimatorTransition
{
    std::string To;
    std::vector<AnimatorCondition> If; // all must hold
    float Exit = -1;                   // only at that fraction of the clip (1: its end); below 0: any time
    float Blend = 0;                   // seconds
    int State = -1;                    // -1: the controller chooses its first state again
    bool operator==(const AnimatorTransition&) const = default;
};
using AnimatorTransitions = std::vector<AnimatorTransition>; // the first one that is due is used

struct AnimatorState
{
    static void Describe(TypeBuilder<AnimatorState>& type);

    Ref<AnimationClip> Clip;
    float Speed = 1;
    std::string SpeedBy;       // a parameter that the speed is multiplied by
    std::optional<bool> Loops; // empty: as set in the clip
    std::vector<Ref<AStateBehaviour>> Behaviours;
    AnimatorTransitions To;

    std::string Name;
    int Hash = 0;
    int SpeedParameter = -1;
};

// The states of an animator and the transitions between them. README.md describes the files.
class AnimatorController : public Asset
{
public:
    static void Describe(TypeBuilder<AnimatorController>& type);

    // A number that code may use instead of the name of a parameter or state. It never changes.
    static constexpr int Hash(std::string_view name)
    {
        uint32_t hash = 2166136261u;
        for (char c : name)
            hash = (hash ^ uint8_t(c)) * 16777619u;
        return int(hash);
    }

    const std::vector<AnimatorParameter>& Parameters() const { return _parameterList; }
    const std::vector<AnimatorState>& States() const { return _stateList; }
    const AnimatorTransitions& FromStart() const { return _start; }
    const AnimatorTransitions& FromAny() const { return _any; }
    const std::vector<Ref<AStateBehaviour>>& Behaviours() const { return _behaviours; }
    // -1 if there is none.
    int FindParameter(int hash) const;
    int FindState(int hash) const;

    void OnLoad() override;

private:
    void ReadParameters();
    void Resolve(AnimatorTransitions& transitions);
    void LogError(const std::string& message) const;

    Json _parameters;
    OrderedMap<std::string, AnimatorState> _states;
    AnimatorTransitions _start, _any;
    std::vector<Ref<AStateBehaviour>> _behaviours;

    std::vector<AnimatorParameter> _parameterList;
    std::vector<AnimatorState> _stateList;
};

template <>
struct ValueIo<AnimatorTransitions>
{
    static bool Read(const Json& json, AnimatorTransitions& transitions, ReadContext& context);
    static void Write(const AnimatorTransitions& transitions, JsonWriter& writer, WriteContext& context);
    static void Copy(const AnimatorTransitions& from, AnimatorTransitions& to, CopyContext&) { to = from; }
    static std::string Name() { return "transitions"; }
};

} // namespace engine
