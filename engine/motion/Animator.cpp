#include "engine/motion/Animator.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/motion/ClipPose.h"
#include "engine/motion/MomentTolerance.h"

namespace engine
{
namespace
{

constexpr int MaxStateChanges = 1000; // in one step; with more, its transitions form an endless loop

bool Compare(const AnimatorCondition& condition, float value)
{
    using Test = AnimatorCondition::Test;
    switch (condition.Comparison)
    {
    case Test::Set:
        return value != 0.f;
    case Test::NotSet:
        return value == 0.f;
    case Test::Equal:
        return value == condition.Value;
    case Test::NotEqual:
        return value != condition.Value;
    case Test::Less:
        return value < condition.Value;
    case Test::Greater:
        return value > condition.Value;
    case Test::LessOrEqual:
        return value <= condition.Value;
    case Test::GreaterOrEqual:
        return value >= condition.Value;
    }
    return false;
}

bool IsTrigger(const AnimatorController& controller, const AnimatorCondition& condition)
{
    return controller.Parameters()[size_t(condition.Parameter)].What == AnimatorParameter::Kind::Trigger;
}

} // namespace

void Animator::Describe(TypeBuilder<Animator>& type)
{
    type.Base<Component>()
        .Implements<ISpawnable>()
        .Field("controller", &Animator::_controller, Field::Main)
        .Property("speed", &Animator::Speed, &Animator::SetSpeed)
        .Field("unscaled", &Animator::_unscaled)
        .Operation("SetTrigger", &Animator::SetTriggerNamed);
}

Animator::Animator() = default;
Animator::~Animator() = default;

// ---- Parameters ----------------------------------------------------------------------------------------

void Animator::SetController(AnimatorController* controller)
{
    if (_controller == controller)
        return;
    _controller = controller;
    _values.clear();
    _poses.clear();
    _pose = nullptr;
    _state = -1;
    _mustRestart = true;
    if (IsCreated() && IsActiveAndEnabled())
        OnEnable();
}

std::vector<float>& Animator::Values()
{
    if (_values.empty() && _controller)
        ResetParameters();
    return _values;
}

void Animator::ResetParameters()
{
    _values.clear();
    if (_controller)
        for (const AnimatorParameter& parameter : _controller->Parameters())
            _values.push_back(parameter.Start);
}

void Animator::Set(AnimatorName name, float value)
{
    int index = _controller ? _controller->FindParameter(name.Hash) : -1;
    if (index < 0)
        return WarnOnce(name, "parameter");
    if (std::exchange(Values()[size_t(index)], value) != value)
        Wake(*this);
}

void Animator::SetBool(AnimatorName name, bool value)
{
    Set(name, value ? 1.f : 0.f);
}

void Animator::SetInt(AnimatorName name, int value)
{
    Set(name, float(value));
}

void Animator::SetFloat(AnimatorName name, float value)
{
    Set(name, value);
}

void Animator::SetTrigger(AnimatorName name)
{
    Set(name, 1.f);
}

void Animator::ResetTrigger(AnimatorName name)
{
    Set(name, 0.f);
}

float Animator::GetFloat(AnimatorName name) const
{
    int index = _controller ? _controller->FindParameter(name.Hash) : -1;
    if (index < 0)
        return 0.f;
    return _values.empty() ? _controller->Parameters()[size_t(index)].Start : _values[size_t(index)];
}

bool Animator::HasParameter(AnimatorName name) const
{
    return _controller && _controller->FindParameter(name.Hash) >= 0;
}

void Animator::WarnOnce(AnimatorName name, const char* kind) const
{
    if (std::ranges::find(_reportedNames, name.Hash) != _reportedNames.end())
        return;
    _reportedNames.push_back(name.Hash);
    log::Warning("[Animator] \"{}\" has no {} \"{}\"", OwnerOrNull() ? Owner().Path() : "", kind,
                 name.Text.empty() ? std::to_string(name.Hash) : std::string(name.Text));
}

// ---- States --------------------------------------------------------------------------------------------

const AnimatorState* Animator::State() const
{
    return _controller && _state >= 0 ? &_controller->States()[size_t(_state)] : nullptr;
}

void Animator::OnEnable()
{
    if (std::exchange(_mustRestart, false))
        EnterMachine();
    Wake(*this);
}

void Animator::OnDisable()
{
    if (Owner().IsActive())
        return; // only disabled: it keeps its pose and continues from there
    _mustRestart = true;
    if (_controller)
        for (size_t i = 0; i < _values.size(); ++i)
            if (_controller->Parameters()[i].What == AnimatorParameter::Kind::Trigger)
                _values[i] = 0;
}

// The next user of a pooled object begins with the first state, which may have no clip: a clip that was cut
// short would leave its pose behind.
void Animator::OnParked()
{
    if (_pose && _pose->IsCurrent() && !_clock.Repeats() && _clock.Time() < _clock.Length())
        _pose->Apply(float(_clock.Length()));
    ResetParameters();
}

void Animator::EnterMachine()
{
    if (!_controller || _controller->States().empty())
        return;
    Values();
    for (AStateBehaviour* behaviour : _controller->Behaviours())
        if (behaviour)
            behaviour->OnMachineEnter(*this);
    for (const AnimatorTransition& transition : _controller->FromStart())
        if (transition.State >= 0 && AreConditionsMet(transition))
            return Enter(transition.State, 0, 0);
    Enter(0, 0, 0);
}

void Animator::Enter(int index, float blend, float normalizedTime)
{
    ++_entries;
    _state = index;
    const AnimatorState& state = *State();
    AnimationClip* clip = state.Clip;
    WrapMode wrap = !state.Loops ? WrapMode::Default : *state.Loops ? WrapMode::Loop : WrapMode::Once;
    _clock.Start(clip, wrap, clip ? normalizedTime * clip->Length() : 0);
    _exitsSeen = _clock.Time();

    _pose = nullptr;
    if (clip)
    {
        std::erase_if(_poses, [](const auto& pose) { return !pose->IsCurrent(); });
        auto found = std::ranges::find(_poses, clip, [](const auto& pose) { return pose->Clip(); });
        if (found == _poses.end())
            found = _poses.insert(found, std::make_unique<ClipPose>(Owner(), *clip));
        _pose = found->get();
    }
    _blend = _pose ? blend : 0;
    _blended = 0;
    if (_blend > 0)
        _pose->CaptureBlendStart();
    ShowPose();

    int entry = _entries;
    for (AStateBehaviour* behaviour : state.Behaviours)
        if (behaviour && entry == _entries)
            behaviour->OnStateEnter(*this);
}

void Animator::Leave()
{
    const AnimatorState* state = State();
    if (!state)
        return;
    ShowPose();
    for (AStateBehaviour* behaviour : state->Behaviours)
        if (behaviour)
            behaviour->OnStateExit(*this);
}

void Animator::TakeTransition(const AnimatorTransition& transition)
{
    for (const AnimatorCondition& condition : transition.If)
        if (IsTrigger(*_controller, condition))
            _values[size_t(condition.Parameter)] = 0;
    int entry = _entries;
    Leave();
    if (entry != _entries)
        return;
    if (transition.State >= 0)
        return Enter(transition.State, transition.Blend, 0);
    for (AStateBehaviour* behaviour : _controller->Behaviours())
        if (behaviour)
            behaviour->OnMachineExit(*this);
    if (entry == _entries)
        EnterMachine();
}

void Animator::Play(AnimatorName name, float normalizedTime)
{
    int index = _controller ? _controller->FindState(name.Hash) : -1;
    if (index < 0)
        return WarnOnce(name, "state");
    if (!IsActiveAndEnabled())
        return; // activating its object starts over anyway
    int entry = _entries;
    Leave();
    if (entry == _entries)
        Enter(index, 0, normalizedTime);
    Wake(*this);
}

// ---- Transitions ---------------------------------------------------------------------------------------

bool Animator::AreConditionsMet(const AnimatorTransition& transition) const
{
    return std::ranges::all_of(transition.If, [this](const AnimatorCondition& condition) {
        return condition.Parameter >= 0 && Compare(condition, _values[size_t(condition.Parameter)]);
    });
}

bool Animator::UsesTrigger(const AnimatorTransition& transition) const
{
    return std::ranges::any_of(transition.If,
                               [this](const auto& condition) { return IsTrigger(*_controller, condition); });
}

const AnimatorTransition* Animator::FindDueTransition() const
{
    // A state restarts only for a trigger; a bool would restart it in every frame.
    for (const AnimatorTransition& transition : _controller->FromAny())
        if (AreConditionsMet(transition) && (transition.State != _state || UsesTrigger(transition)))
            return &transition;

    // A clip that plays once has passed its exit points for good.
    double progress = _clock.Length() > 0 ? _clock.Time() / _clock.Length() : 1;
    for (const AnimatorTransition& transition : State()->To)
    {
        bool hasPassed =
            transition.Exit < 0 || (!_clock.Repeats() && progress >= transition.Exit - MomentTolerance);
        if (hasPassed && AreConditionsMet(transition))
            return &transition;
    }
    return nullptr;
}

const AnimatorTransition* Animator::FindNextTransition(double& seconds) const
{
    const AnimatorTransition* next = nullptr;
    double length = _clock.Length();
    for (const AnimatorTransition& transition : State()->To)
    {
        if (transition.Exit < 0 || !AreConditionsMet(transition))
            continue;
        double point = transition.Exit * length;
        if (_clock.Repeats()) // the next time round
            point += std::max(0.0, std::floor((_exitsSeen - point) / length) + 1) * length;
        double distance = point - _clock.Time();
        if (distance <= seconds + MomentTolerance && (distance > 0 || _clock.Repeats()))
        {
            seconds = std::clamp(distance, 0.0, seconds);
            next = &transition;
        }
    }
    return next;
}

// ---- Time ----------------------------------------------------------------------------------------------

double Animator::StateSpeed() const
{
    const AnimatorState& state = *State();
    double factor = state.SpeedParameter >= 0 ? _values[size_t(state.SpeedParameter)] : 1;
    return std::max(0.0, double(_speed) * state.Speed * factor);
}

// Moves from event to event and from state to state. Anything may have changed after each.
void Animator::MoveBy(double seconds)
{
    for (int changes = 0; State() && changes < MaxStateChanges; ++changes)
    {
        if (const AnimatorTransition* due = FindDueTransition())
        {
            TakeTransition(*due);
            continue;
        }
        double speed = StateSpeed();
        if (speed <= 0)
            return;

        double step = seconds * speed;
        double left = step;
        const AnimatorTransition* next = FindNextTransition(step);
        left -= step;

        const ClipEvent* event = nullptr;
        double unused = _clock.Advance(step, event, next != nullptr);
        _blended += float((event ? step - unused : step) / speed); // also after the end of a short clip
        _exitsSeen = event ? _clock.Time() - 2 * MomentTolerance : _clock.Time();
        if (event)
        {
            seconds = (unused + left) / speed;
            ShowPose();
            CallClipEvent(Owner(), *event);
            if (!IsActiveAndEnabled())
                return;
        }
        else if (next)
        {
            seconds = left / speed;
            TakeTransition(*next);
        }
        else
            return;
    }
    if (State())
        log::Warning("[Animator] \"{}\": the transitions of {} form an endless loop", Owner().Path(),
                     _controller->Name());
}

bool Animator::Move(float seconds)
{
    if (!State())
        return false;
    MoveBy(seconds);
    if (!IsActiveAndEnabled())
        return false;
    ShowPose();
    return !IsIdle();
}

void Animator::Advance(float seconds)
{
    if (!State() || !IsActiveAndEnabled())
        return;
    MoveBy(seconds);
    ShowPose();
    Wake(*this);
}

bool Animator::IsIdle() const
{
    if (!State() || StateSpeed() <= 0)
        return true;
    return _clock.IsOver() && _blended >= _blend && !FindDueTransition();
}

void Animator::ShowPose()
{
    if (!_pose || !_pose->IsCurrent()) // a clip with new tracks is shown from its next start on
        return;
    if (_blended < _blend)
        _pose->Blend(_clock.Position(), _blended / _blend);
    else
        _pose->Apply(_clock.Position());
}

void Animator::SetSpeed(float speed)
{
    _speed = speed;
    if (OwnerOrNull())
        Wake(*this);
}

// ---- Queries -------------------------------------------------------------------------------------------

int Animator::CurrentState() const
{
    return State() ? State()->Hash : 0;
}

std::string Animator::CurrentStateName() const
{
    return State() ? State()->Name : std::string();
}

float Animator::CurrentStateLength() const
{
    if (!State())
        return 0.f;
    double speed = StateSpeed();
    return speed > 0 ? float(_clock.Length() / speed) : std::numeric_limits<float>::infinity();
}

float Animator::NormalizedTime() const
{
    return _clock.Length() > 0 ? float(_clock.Time() / _clock.Length()) : 1.f;
}

float Animator::FirstClipLength() const
{
    if (_controller)
        for (const AnimatorState& state : _controller->States())
            if (state.Clip)
                return state.Clip->Length();
    return 0.f;
}

} // namespace engine
