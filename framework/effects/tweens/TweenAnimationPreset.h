#pragma once

#include "framework/effects/tweens/TweenSequenceSegments.h"

namespace velk
{

// An animation without a target, for whatever object is given to it: data/TweenAnimationPreset/pulse.json
class TweenAnimationPreset : public Asset
{
public:
    static void Describe(TypeBuilder<TweenAnimationPreset>& type);

    // A new sequence for each call. False without a target; one of the wrong kind gets the pauses and
    // callbacks alone.
    bool TryGetTween(Object* context, Tween& tween);

    // For tools: building checks neither.
    bool IsValidFor(Object* target) const;
    bool IsValidFor(const Type& targetType) const;

    const Type* TargetType = nullptr;
    ContextTweenSegments Sequence;
};

} // namespace velk
