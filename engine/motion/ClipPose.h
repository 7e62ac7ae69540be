#pragma once

#include <vector>

#include "engine/core/SceneObject.h"
#include "engine/motion/AnimationClip.h"

namespace engine
{

class NumberKind;

// A clip laid over one object: knows which fields its tracks mean there, and writes them.
class ClipPose
{
public:
    ClipPose(SceneObject& object, AnimationClip& clip);

    const AnimationClip* Clip() const { return _clip; }
    // False once the clip has got other tracks.
    bool IsCurrent() const { return _clip && _clip->Revision() == _revision; }

    void Apply(float time);
    // From now on `Blend` mixes what is there now into the clip.
    void Remember();
    void Blend(float time, float share);

private:
    struct BoundTrack
    {
        const ClipTrack* Track;
        Ref<Tracked> Target;
        const Field* TargetField;
        const NumberKind* Numbers; // null: values that can't be mixed
        std::vector<Any> Values;   // one for each key
        Any Now;                   // written again and again, without an allocation
        double From[4] = {};
    };

    void Bind(SceneObject& object, const ClipTrack& track);
    static bool ReadValues(BoundTrack& bound);
    static void Sample(const BoundTrack& bound, float time, double* numbers);
    static void Write(BoundTrack& bound, float time, const float* share);

    Ref<AnimationClip> _clip;
    int _revision;
    std::vector<BoundTrack> _tracks;
};

// Calls the event's operation on the components of the object. A missing receiver is logged.
void CallClipEvent(SceneObject& object, const ClipEvent& event);

} // namespace engine
