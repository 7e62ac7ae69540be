#pragma once

#include <vector>

#include "engine/core/SceneObject.h"
#include "engine/motion/AnimationClip.h"

namespace engine
{

class NumberKind;

// A clip applied to one object: knows which fields its tracks refer to there, and writes them.
class ClipPose
{
public:
    ClipPose(SceneObject& object, AnimationClip& clip);

    const AnimationClip* Clip() const { return _clip; }
    // False once the clip's tracks have changed.
    bool IsCurrent() const { return _clip && _clip->Revision() == _revision; }

    void Apply(float time);
    // Remembers the current values, for `Blend` to mix them into the clip.
    void CaptureBlendStart();
    void Blend(float time, float fraction);

private:
    using FourNumbers = glm::dvec4;

    // The fields that most tracks move. They are written directly, not through the field's description.
    enum class Placement : uint8_t
    {
        Other,
        Position,
        AnchoredPosition,
        Rotation,
        Scale
    };

    struct BoundTrack
    {
        const ClipTrack* Track;
        Ref<Tracked> Target;
        const Field* TargetField;
        const NumberKind* Numbers; // null: values that can't be mixed
        Placement Moves;
        size_t LastKey = 0;
        // One value per key, in the list that fits the track.
        std::vector<glm::vec3> Vectors = {};
        std::vector<FourNumbers> Mixed = {};
        std::vector<Any> Values = {};
        // The values from when a blend began.
        glm::vec3 VectorBefore{0};
        FourNumbers Before = {};
        Any Buffer = {}; // reused for every write, to avoid allocations
        // Angles are costly to work out, so they are kept as long as the object's rotation stays the same.
        glm::quat LastRotation{0, 0, 0, 0};
        glm::vec3 Angles{0};
    };

    void Bind(SceneObject& object, const ClipTrack& track);
    static bool ReadValues(BoundTrack& bound);
    static size_t KeyAt(BoundTrack& bound, float time);
    template <class T>
    static T Sample(BoundTrack& bound, const std::vector<T>& values, float time);
    static glm::vec3 ReadVector(BoundTrack& bound, const SceneObject& object);
    static void WriteVector(BoundTrack& bound, SceneObject& object, const glm::vec3& value);
    static FourNumbers NumbersOf(const BoundTrack& bound, Tracked& target);
    static void Write(BoundTrack& bound, float time, const float* fraction);

    Ref<AnimationClip> _clip;
    int _revision;
    std::vector<BoundTrack> _tracks;
};

// Calls the event's operation on the components of the object. A missing receiver is logged.
void CallClipEvent(SceneObject& object, const ClipEvent& event);

} // namespace engine
