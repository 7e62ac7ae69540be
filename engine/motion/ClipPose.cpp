#include "engine/motion/ClipPose.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/core/Assets.h"
#include "engine/core/Signal.h"
#include "engine/motion/NumberKind.h"

namespace engine
{
namespace
{

// Strings in a clip are names of assets.
struct ClipReadContext : ReadContext
{
    bool FindReference(const Json& name, const Type& wanted, Ref<Tracked>& found) override
    {
        found = Assets::Require(wanted, name.AsText());
        return found;
    }
};

// Content files use other names than code for the placement of a rectangle.
std::string_view FieldOf(const ClipTrack& track, const SceneObject& object)
{
    if (!track.Component.empty())
        return track.Field;
    if (track.Field == "at")
        return object.IsRectangle() ? "anchoredPosition" : "position";
    if (track.Field == "size")
        return "sizeDelta";
    return track.Field;
}

Tracked* FindComponent(const SceneObject& object, std::string_view name)
{
    for (Component* component : object.Components())
        for (const Type* type = &component->GetType(); type; type = type->Base())
            if (type->Name() == name)
                return component;
    return nullptr;
}

// One number rotates in the plane of the screen, two scale in it. The z scale stays 1: an object without
// depth couldn't convert points from the world.
Json Expanded(const ClipTrack& track, const Json& value)
{
    if (!track.Component.empty() || track.Part >= 0)
        return value;
    if (track.Field == "rotation" && value.IsNumber())
        return Json::Array({0, 0, value});
    if (track.Field == "scale" && value.Size() == 2)
        return Json::Array({value[0], value[1], 1});
    return value;
}

} // namespace

ClipPose::ClipPose(SceneObject& object, AnimationClip& clip) : _clip(&clip), _revision(clip.Revision())
{
    _tracks.reserve(clip.Tracks().size());
    for (const ClipTrack& track : clip.Tracks())
        Bind(object, track);
}

void ClipPose::Bind(SceneObject& object, const ClipTrack& track)
{
    auto fail = [&](const char* missing) {
        log::Warning("[AnimationClip] {}: \"{}\" has no {} for \"{}\"", _clip->Name(), object.Path(), missing,
                     track.Place);
    };
    SceneObject* owner = track.Object.empty() || track.Object == "." ? &object : object.Find(track.Object);
    if (!owner)
        return fail("object");
    Tracked* target = track.Component.empty() ? owner : FindComponent(*owner, track.Component);
    if (!target)
        return fail("component");

    const Type& type = track.Component.empty() ? Type::Of<SceneObject>() : Type::Of(*target);
    const std::string_view field = FieldOf(track, *owner);
    BoundTrack bound{&track, target, type.FindField(field), nullptr, Placement::Other};
    if (!bound.TargetField)
        return fail("field");
    if (track.Component.empty())
        bound.Moves = field == "position"           ? Placement::Position
                      : field == "anchoredPosition" ? Placement::AnchoredPosition
                      : field == "rotation"         ? Placement::Rotation
                      : field == "scale"            ? Placement::Scale
                                                    : Placement::Other;
    bound.Numbers = NumberKind::Find(bound.TargetField->Kind->Id());
    if (!ReadValues(bound))
        return fail("suitable value");
    _tracks.push_back(std::move(bound));
}

bool ClipPose::ReadValues(BoundTrack& bound)
{
    const ClipTrack& track = *bound.Track;
    bool isPart = track.Part >= 0;
    if (isPart && (!bound.Numbers || track.Part >= bound.Numbers->Size))
        return false;
    const ValueType& kind = isPart ? ValueTypeOf<double>() : *bound.TargetField->Kind;
    const NumberKind* numbers = isPart ? NumberKind::Find(typeid(double)) : bound.Numbers;
    ClipReadContext context;
    for (const ClipTrack::Key& key : track.Keys)
    {
        Any value;
        if (!kind.ReadAny(Expanded(track, key.Value), value, context))
            return false;
        FourNumbers split(0);
        if (numbers)
            numbers->Split(value, &split[0]);
        if (bound.Moves != Placement::Other)
            bound.Vectors.emplace_back(split);
        else if (numbers)
            bound.Mixed.push_back(split);
        else
            bound.Values.push_back(std::move(value));
    }
    return !track.Keys.empty();
}

// The key at or before the time: usually the same as in the last frame.
size_t ClipPose::KeyAt(BoundTrack& bound, float time)
{
    const auto& keys = bound.Track->Keys;
    const float tolerantTime = time + 1e-5f;
    const size_t last = bound.LastKey;
    if (keys[last].Time <= tolerantTime && (last + 1 == keys.size() || tolerantTime < keys[last + 1].Time))
        return last;
    auto after = std::upper_bound(keys.begin(), keys.end(), tolerantTime,
                                  [](float t, const ClipTrack::Key& key) { return t < key.Time; });
    return bound.LastKey = after == keys.begin() ? 0 : size_t(after - keys.begin()) - 1;
}

template <class T>
T ClipPose::Sample(BoundTrack& bound, const std::vector<T>& values, float time)
{
    const auto& keys = bound.Track->Keys;
    const size_t index = KeyAt(bound, time);
    const T& from = values[index];
    if (index + 1 == keys.size() || time <= keys[index].Time || values[index + 1] == from)
        return from;
    const float length = keys[index + 1].Time - keys[index].Time;
    const float fraction = Eased(keys[index + 1].Ease, (time - keys[index].Time) / length);
    return from + (values[index + 1] - from) * typename T::value_type(fraction);
}

glm::vec3 ClipPose::ReadVector(BoundTrack& bound, const SceneObject& object)
{
    switch (bound.Moves)
    {
    case Placement::Position:
        return object.LocalPosition();
    case Placement::AnchoredPosition:
        return object.AnchoredPosition();
    case Placement::Scale:
        return object.LocalScale();
    default:
        break;
    }
    if (object.LocalRotation() != bound.LastRotation)
    {
        bound.LastRotation = object.LocalRotation();
        bound.Angles = object.LocalEuler();
    }
    return bound.Angles - 360.f * glm::floor(bound.Angles / 360.f);
}

void ClipPose::WriteVector(BoundTrack& bound, SceneObject& object, const glm::vec3& value)
{
    switch (bound.Moves)
    {
    case Placement::Position:
        return object.SetLocalPosition(value);
    case Placement::AnchoredPosition:
        return object.SetAnchoredPosition(value);
    case Placement::Scale:
        return object.SetLocalScale(value);
    default:
        break;
    }
    object.SetLocalEuler(value);
    if (value.x == 0 && value.y == 0) // else the same rotation may have other angles
    {
        bound.LastRotation = object.LocalRotation();
        bound.Angles = value;
    }
}

ClipPose::FourNumbers ClipPose::NumbersOf(const BoundTrack& bound, Tracked& target)
{
    FourNumbers numbers(0);
    bound.Numbers->Split(bound.TargetField->Get(&target), &numbers[0]);
    return numbers;
}

// Mixes `fraction` of the clip with the remembered values; null: the clip alone.
void ClipPose::Write(BoundTrack& bound, float time, const float* fraction)
{
    Tracked* target = bound.Target;
    if (!target)
        return;
    // If a track moves only one number of a value, other code may move the rest.
    const int index = bound.Track->Part;
    if (bound.Moves != Placement::Other)
    {
        auto& object = static_cast<SceneObject&>(*target);
        glm::vec3 value = Sample(bound, bound.Vectors, time);
        if (index >= 0)
        {
            const float number = value.x;
            value = ReadVector(bound, object);
            value[index] = fraction ? std::lerp(bound.VectorBefore[index], number, *fraction) : number;
        }
        else if (fraction)
            value = glm::mix(bound.VectorBefore, value, *fraction);
        WriteVector(bound, object, value);
    }
    else if (bound.Numbers)
    {
        FourNumbers numbers = Sample(bound, bound.Mixed, time);
        if (index >= 0)
        {
            const double number = numbers[0];
            numbers = NumbersOf(bound, *target);
            numbers[index] = fraction ? std::lerp(bound.Before[index], number, double(*fraction)) : number;
        }
        else if (fraction)
            numbers = glm::mix(bound.Before, numbers, double(*fraction));
        bound.Numbers->Join(bound.Buffer, &numbers[0]);
        bound.TargetField->Set(target, bound.Buffer);
    }
    else
        bound.TargetField->Set(target, bound.Values[KeyAt(bound, time)]);
}

void ClipPose::Apply(float time)
{
    for (BoundTrack& bound : _tracks)
        Write(bound, time, nullptr);
}

void ClipPose::CaptureBlendStart()
{
    for (BoundTrack& bound : _tracks)
    {
        Tracked* target = bound.Target;
        if (target && bound.Moves != Placement::Other)
        {
            bound.VectorBefore = ReadVector(bound, static_cast<SceneObject&>(*target));
            if (bound.Moves == Placement::Rotation) // turns the shorter way
            {
                const glm::vec3 first =
                    bound.Track->Part >= 0 ? glm::vec3(bound.Vectors[0].x) : bound.Vectors[0];
                bound.VectorBefore += 360.f * glm::round((first - bound.VectorBefore) / 360.f);
            }
        }
        else if (target && bound.Numbers)
            bound.Before = NumbersOf(bound, *target);
    }
}

void ClipPose::Blend(float time, float fraction)
{
    for (BoundTrack& bound : _tracks)
        Write(bound, time, &fraction);
}

void CallClipEvent(SceneObject& object, const ClipEvent& event)
{
    Any argument;
    if (event.Argument.Exists())
        for (Component* component : object.Components())
        {
            const Operation* operation = component->GetType().FindOperation(event.Operation);
            if (!operation || !operation->Argument)
                continue;
            ClipReadContext context;
            if (!operation->Argument->ReadAny(event.Argument, argument, context))
                log::Warning("[AnimationClip] \"{}\": {} takes {}", object.Path(), event.Operation,
                             operation->Argument->Name());
            break;
        }
    object.SendMessage(event.Operation, argument);
}

} // namespace engine
