#pragma once

#include "framework/effects/tweens/TweenSequenceSegments.h"

namespace velk
{

// An animation without a target, for whatever object is given to it: data/TweenAnimationPreset/pulse.json
class TweenAnimationPreset : public Asset
{
public:
    static void Describe(TypeBuilder<TweenAnimationPreset>& type);

    // Creates a new sequence on each call. Returns false without a target; a target of the wrong kind gets
    // only the pauses and callbacks.
    bool TryGetTween(Object* context, Tween& tween);

    // For tools: `TryGetTween` doesn't check the type.
    bool IsValidFor(Object* target) const;
    bool IsValidFor(const Type& targetType) const;

    const Type* TargetType = nullptr;
    ContextTweenSegments Sequence;
};

} // namespace velk
