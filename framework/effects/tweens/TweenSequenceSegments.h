#pragma once

#include "engine/core/Signal.h"
#include "framework/effects/tweens/ATweenObjectAction.h"
#include "framework/view/state/StatePreset.h"

// The segments in the lists of `TweenAnimationController` and `TweenAnimationPreset`. Each adds one element
// to the sequence that is being built, or nothing if it has nothing to animate.
namespace velk
{

class TweenAnimationPreset;

class IBaseTweenSequenceSegment
{
public:
    virtual ~IBaseTweenSequenceSegment() = default;
};

// Knows its own target, or needs none.
class ITweenSequenceSegment : public virtual IBaseTweenSequenceSegment
{
public:
    virtual void AddToSequence(const Tween& sequence) = 0;
};

// Animates whatever it is given.
class IContextTweenSequenceSegment : public virtual IBaseTweenSequenceSegment
{
public:
    virtual void AddToSequence(const Tween& sequence, Object* target) = 0;
};

class ITargetTweenSequenceSegment : public ITweenSequenceSegment
{
public:
    virtual Object* Target() const = 0;
};

using TweenSegments = std::vector<Ref<ITweenSequenceSegment>>;
using ContextTweenSegments = std::vector<Ref<IContextTweenSequenceSegment>>;

// ---- Tweens ----------------------------------------------------------------------------------------------

class ABaseTweenSequenceSegment : public Tracked
{
public:
    static void Describe(TypeBuilder<ABaseTweenSequenceSegment>& type);

    enum class AdditionOperation
    {
        Append,
        Prepend, // shifts all others
        Insert,  // at `InsertionPosition`
        Join     // starts with the element added last
    };
    AdditionOperation Operation = AdditionOperation::Append;
    float InsertionPosition = 0; // seconds

    std::string GetSummaryPrefix() const; // for tools: "Insert (0.5s)"

protected:
    void AddToSequence(const Tween& sequence, const Tween& tween) const;
};

class TweenSequenceSegment : public ABaseTweenSequenceSegment, public ITargetTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<TweenSequenceSegment>& type);
    Ref<Object> _Target;
    Ref<ATweenObjectAction<>> ObjectAction;

    Object* Target() const override { return _Target; }
    void AddToSequence(const Tween& sequence) override;
};

class TweenPresetSequenceSegment : public ABaseTweenSequenceSegment, public ITargetTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<TweenPresetSequenceSegment>& type);
    Ref<Object> _Target;
    Ref<TweenAnimationPreset> Preset;

    Object* Target() const override { return _Target; }
    void AddToSequence(const Tween& sequence) override;
};

class SubSequenceTweenSequenceSegment : public ABaseTweenSequenceSegment, public ITweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<SubSequenceTweenSequenceSegment>& type);
    TweenSegments Sequence;

    void AddToSequence(const Tween& sequence) override;
    std::string GetSummary() const { return GetSummaryPrefix() + " Sequence"; }
};

// The type of target is for tools: nothing checks it.
class AContextTweenSequenceSegment : public ABaseTweenSequenceSegment, public IContextTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<AContextTweenSequenceSegment>& type);
    const Type* TargetType = nullptr;
};

class ContextTweenSequenceSegment : public AContextTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<ContextTweenSequenceSegment>& type);
    Ref<ATweenObjectAction<>> ObjectAction;

    void AddToSequence(const Tween& sequence, Object* target) override;
};

class ContextTweenPresetSequenceSegment : public AContextTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<ContextTweenPresetSequenceSegment>& type);
    Ref<TweenAnimationPreset> Preset;

    void AddToSequence(const Tween& sequence, Object* target) override;
};

class ContextSubSequenceTweenSequenceSegment : public AContextTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<ContextSubSequenceTweenSequenceSegment>& type);
    ContextTweenSegments Sequence;

    void AddToSequence(const Tween& sequence, Object* target) override;
};

// ---- Pauses and callbacks: for both kinds of list --------------------------------------------------------

class IntervalTweenSequenceSegment : public Tracked,
                                     public ITweenSequenceSegment,
                                     public IContextTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<IntervalTweenSequenceSegment>& type);

    enum class AdditionOperation
    {
        AppendInterval,
        PrependInterval
    };
    AdditionOperation Operation = AdditionOperation::AppendInterval;
    float Interval = 0; // seconds

    void AddToSequence(const Tween& sequence) override;
    void AddToSequence(const Tween& sequence, Object*) override { AddToSequence(sequence); }
};

class ACallbackTweenSequenceSegment : public Tracked,
                                      public ITweenSequenceSegment,
                                      public IContextTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<ACallbackTweenSequenceSegment>& type);

    enum class AdditionOperation
    {
        Append,
        Prepend,
        Insert
    };
    AdditionOperation Operation = AdditionOperation::Append;
    float Position = 0; // seconds, only for `Insert`

    void AddToSequence(const Tween& sequence) override;
    void AddToSequence(const Tween& sequence, Object*) override { AddToSequence(sequence); }

protected:
    virtual void CallbackAction() = 0;
};

class CallbackTweenSequenceSegment : public ACallbackTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<CallbackTweenSequenceSegment>& type);
    Signal<> Event; // wired by content

protected:
    void CallbackAction() override { Event.Dispatch(); }
};

class StatePresetTweenSequenceSegment : public ACallbackTweenSequenceSegment
{
public:
    static void Describe(TypeBuilder<StatePresetTweenSequenceSegment>& type);
    BaseStatePreset StatePreset;

protected:
    void CallbackAction() override { StatePreset.Apply(); }
};

} // namespace velk
