#include "framework/effects/tweens/TweenSequenceSegments.h"

#include "engine/base/FormatText.h"
#include "framework/effects/tweens/TweenAnimationPreset.h"

namespace velk
{
namespace
{

void AddAction(const ATweenObjectAction<>* action, Object* target, Tween& tween)
{
    if (action)
        action->TryGetTween(target, tween);
}

void AddPreset(TweenAnimationPreset* preset, Object* target, Tween& tween)
{
    if (preset)
        preset->TryGetTween(target, tween);
}

} // namespace

// ---- Tweens -------------------------------------------------------------------------------------

void ABaseTweenSequenceSegment::Describe(TypeBuilder<ABaseTweenSequenceSegment>& type)
{
    type.Field("add", &ABaseTweenSequenceSegment::Operation)
        .Field("at", &ABaseTweenSequenceSegment::InsertionPosition);
}

std::string ABaseTweenSequenceSegment::GetSummaryPrefix() const
{
    switch (Operation)
    {
    case AdditionOperation::Append:
    case AdditionOperation::Prepend:
    case AdditionOperation::Join:
        return EnumName(Operation);
    case AdditionOperation::Insert:
        return FormatText("{0} ({1}s)", EnumName(Operation), InsertionPosition);
    }
    throw ArgumentOutOfRange("add");
}

void ABaseTweenSequenceSegment::AddToSequence(const Tween& sequence, const Tween& tween) const
{
    if (!tween)
        return;
    switch (Operation)
    {
    case AdditionOperation::Append:
        sequence.Append(tween);
        return;
    case AdditionOperation::Prepend:
        sequence.Prepend(tween);
        return;
    case AdditionOperation::Insert:
        sequence.Insert(InsertionPosition, tween);
        return;
    case AdditionOperation::Join:
        sequence.Join(tween);
        return;
    }
    throw ArgumentOutOfRange("add");
}

void TweenSequenceSegment::Describe(TypeBuilder<TweenSequenceSegment>& type)
{
    type.Base<ABaseTweenSequenceSegment>()
        .Implements<ITargetTweenSequenceSegment>()
        .Field("target", &TweenSequenceSegment::_Target)
        .Field("do", &TweenSequenceSegment::ObjectAction);
}

void TweenSequenceSegment::AddToSequence(const Tween& sequence)
{
    Tween tween;
    AddAction(ObjectAction, _Target, tween);
    ABaseTweenSequenceSegment::AddToSequence(sequence, tween);
}

void TweenPresetSequenceSegment::Describe(TypeBuilder<TweenPresetSequenceSegment>& type)
{
    type.Base<ABaseTweenSequenceSegment>()
        .Implements<ITargetTweenSequenceSegment>()
        .Field("target", &TweenPresetSequenceSegment::_Target)
        .Field("preset", &TweenPresetSequenceSegment::Preset);
}

void TweenPresetSequenceSegment::AddToSequence(const Tween& sequence)
{
    Tween tween;
    AddPreset(Preset, _Target, tween);
    ABaseTweenSequenceSegment::AddToSequence(sequence, tween);
}

void SubSequenceTweenSequenceSegment::Describe(TypeBuilder<SubSequenceTweenSequenceSegment>& type)
{
    type.Base<ABaseTweenSequenceSegment>().Implements<ITweenSequenceSegment>().Field(
        "sequence", &SubSequenceTweenSequenceSegment::Sequence);
}

void SubSequenceTweenSequenceSegment::AddToSequence(const Tween& sequence)
{
    const Tween subSequence = Tween::Sequence();
    for (const Ref<ITweenSequenceSegment>& segment : Sequence)
        if (segment)
            segment->AddToSequence(subSequence);
    ABaseTweenSequenceSegment::AddToSequence(sequence, subSequence);
}

// ---- Tweens of a target given by the caller -----------------------------------------------------

void AContextTweenSequenceSegment::Describe(TypeBuilder<AContextTweenSequenceSegment>& type)
{
    type.Base<ABaseTweenSequenceSegment>().Implements<IContextTweenSequenceSegment>().Field(
        "targetType", &AContextTweenSequenceSegment::TargetType);
}

void ContextTweenSequenceSegment::Describe(TypeBuilder<ContextTweenSequenceSegment>& type)
{
    type.Base<AContextTweenSequenceSegment>().Field("do", &ContextTweenSequenceSegment::ObjectAction);
}

void ContextTweenSequenceSegment::AddToSequence(const Tween& sequence, Object* target)
{
    Tween tween;
    AddAction(ObjectAction, target, tween);
    ABaseTweenSequenceSegment::AddToSequence(sequence, tween);
}

void ContextTweenPresetSequenceSegment::Describe(TypeBuilder<ContextTweenPresetSequenceSegment>& type)
{
    type.Base<AContextTweenSequenceSegment>().Field("preset", &ContextTweenPresetSequenceSegment::Preset);
}

void ContextTweenPresetSequenceSegment::AddToSequence(const Tween& sequence, Object* target)
{
    Tween tween;
    AddPreset(Preset, target, tween);
    ABaseTweenSequenceSegment::AddToSequence(sequence, tween);
}

void ContextSubSequenceTweenSequenceSegment::Describe(
    TypeBuilder<ContextSubSequenceTweenSequenceSegment>& type)
{
    type.Base<AContextTweenSequenceSegment>().Field("sequence",
                                                    &ContextSubSequenceTweenSequenceSegment::Sequence);
}

void ContextSubSequenceTweenSequenceSegment::AddToSequence(const Tween& sequence, Object* target)
{
    const Tween subSequence = Tween::Sequence();
    for (const Ref<IContextTweenSequenceSegment>& segment : Sequence)
        if (segment)
            segment->AddToSequence(subSequence, target);
    ABaseTweenSequenceSegment::AddToSequence(sequence, subSequence);
}

// ---- Pauses and callbacks -----------------------------------------------------------------------

void IntervalTweenSequenceSegment::Describe(TypeBuilder<IntervalTweenSequenceSegment>& type)
{
    type.Implements<ITweenSequenceSegment, IContextTweenSequenceSegment>()
        .Field("add", &IntervalTweenSequenceSegment::Operation)
        .Field("seconds", &IntervalTweenSequenceSegment::Interval);
}

void IntervalTweenSequenceSegment::AddToSequence(const Tween& sequence)
{
    switch (Operation)
    {
    case AdditionOperation::AppendInterval:
        sequence.Interval(Interval);
        return;
    case AdditionOperation::PrependInterval:
        sequence.PrependInterval(Interval);
        return;
    }
    throw ArgumentOutOfRange("add");
}

void ACallbackTweenSequenceSegment::Describe(TypeBuilder<ACallbackTweenSequenceSegment>& type)
{
    type.Implements<ITweenSequenceSegment, IContextTweenSequenceSegment>()
        .Field("add", &ACallbackTweenSequenceSegment::Operation)
        .Field("at", &ACallbackTweenSequenceSegment::Position);
}

void ACallbackTweenSequenceSegment::AddToSequence(const Tween& sequence)
{
    const Action<> call{this, &ACallbackTweenSequenceSegment::CallbackAction};
    switch (Operation)
    {
    case AdditionOperation::Append:
        sequence.Callback(call);
        return;
    case AdditionOperation::Prepend:
        sequence.PrependCallback(call);
        return;
    case AdditionOperation::Insert:
        sequence.InsertCallback(Position, call);
        return;
    }
    throw ArgumentOutOfRange("add");
}

void CallbackTweenSequenceSegment::Describe(TypeBuilder<CallbackTweenSequenceSegment>& type)
{
    type.Base<ACallbackTweenSequenceSegment>().Field("call", &CallbackTweenSequenceSegment::Event);
}

void StatePresetTweenSequenceSegment::Describe(TypeBuilder<StatePresetTweenSequenceSegment>& type)
{
    type.Base<ACallbackTweenSequenceSegment>().Field("state", &StatePresetTweenSequenceSegment::StatePreset);
}

} // namespace velk
