#include "framework/effects/tweens/TweenAnimationPreset.h"

namespace velk
{

void TweenAnimationPreset::Describe(TypeBuilder<TweenAnimationPreset>& type)
{
    type.Base<Asset>()
        .Field("targetType", &TweenAnimationPreset::TargetType)
        .Field("sequence", &TweenAnimationPreset::Sequence);
}

bool TweenAnimationPreset::TryGetTween(Object* context, Tween& tween)
{
    tween = {};
    if (!context)
        return false;
    tween = Tween::Sequence();
    for (const Ref<IContextTweenSequenceSegment>& segment : Sequence)
        if (segment)
            segment->AddToSequence(tween, context);
    return true;
}

bool TweenAnimationPreset::IsValidFor(Object* target) const
{
    return TargetType && target && TargetType->IsInstance(*target);
}

bool TweenAnimationPreset::IsValidFor(const Type& targetType) const
{
    return TargetType && targetType.Is(*TargetType);
}

} // namespace velk
