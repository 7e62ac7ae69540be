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

// Texts in a clip name assets.
struct ClipReadContext : ReadContext
{
    bool FindReference(const Json& name, const Type& wanted, Ref<Tracked>& found) override
    {
        found = Assets::Require(wanted, name.AsText());
        return found;
    }
};

// Content files call the placement of a rectangle by other names than code.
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

// One number turns in the plane of the screen, two scale in it. An object without depth couldn't tell where a
// point of the world lies in it.
Json Spelled(const ClipTrack& track, const Json& value)
{
    if (!track.Component.empty() || track.Part >= 0)
        return value;
    if (track.Field == "rotation" && value.IsNumber())
        return Json::Array({0, 0, value});
    if (track.Field == "scale" && value.Size() == 2)
        return Json::Array({value[0], value[1], 1});
    return value;
}

// The key at or before the time.
size_t KeyAt(const std::vector<ClipTrack::Key>& keys, float time)
{
    auto after = std::upper_bound(keys.begin(), keys.end(), time + 1e-5f,
                                  [](float t, const ClipTrack::Key& key) { return t < key.Time; });
    return after == keys.begin() ? 0 : size_t(after - keys.begin()) - 1;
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
    auto fail = [&](const char* what)
    {
        log::Warning("[AnimationClip] {}: \"{}\" has no {} for \"{}\"", _clip->Name(), object.Path(), what,
                     track.Place);
    };
    SceneObject* owner = track.Object.empty() || track.Object == "." ? &object : object.Find(track.Object);
    if (!owner)
        return fail("object");
    Tracked* target = track.Component.empty() ? owner : FindComponent(*owner, track.Component);
    if (!target)
        return fail("component");

    const Type& type = track.Component.empty() ? Type::Of<SceneObject>() : Type::Of(*target);
    BoundTrack bound{&track, target, type.FindField(FieldOf(track, *owner)), nullptr, {}, {}};
    if (!bound.TargetField)
        return fail("field");
    bound.Numbers = NumberKind::Find(bound.TargetField->Kind->Id());
    if (!ReadValues(bound))
        return fail("fitting value");
    _tracks.push_back(std::move(bound));
}

bool ClipPose::ReadValues(BoundTrack& bound)
{
    const ClipTrack& track = *bound.Track;
    bool isPart = track.Part >= 0;
    if (isPart && (!bound.Numbers || track.Part >= bound.Numbers->Size))
        return false;
    const ValueType& kind = isPart ? ValueTypeOf<double>() : *bound.TargetField->Kind;
    ClipReadContext context;
    for (const ClipTrack::Key& key : track.Keys)
        if (!kind.ReadAny(Spelled(track, key.Value), bound.Values.emplace_back(), context))
            return false;
    return !bound.Values.empty();
}

void ClipPose::Sample(const BoundTrack& bound, float time, double* numbers)
{
    static const NumberKind& single = *NumberKind::Find(typeid(double));
    const NumberKind& kind = bound.Track->Part >= 0 ? single : *bound.Numbers;
    const auto& keys = bound.Track->Keys;
    size_t index = KeyAt(keys, time);
    kind.Split(bound.Values[index], numbers);
    if (index + 1 == keys.size() || time <= keys[index].Time)
        return;

    double next[4];
    kind.Split(bound.Values[index + 1], next);
    float length = keys[index + 1].Time - keys[index].Time;
    double share = Eased(keys[index + 1].Ease, (time - keys[index].Time) / length);
    for (int i = 0; i < kind.Size; ++i)
        numbers[i] += (next[i] - numbers[i]) * share;
}

// `share` of the clip, the rest of what was remembered; null: the clip alone.
void ClipPose::Write(BoundTrack& bound, float time, const float* share)
{
    Tracked* target = bound.Target;
    if (!target)
        return;
    if (!bound.Numbers)
    {
        bound.TargetField->Set(target, bound.Values[KeyAt(bound.Track->Keys, time)]);
        return;
    }

    double numbers[4];
    Sample(bound, time, numbers);
    if (int part = bound.Track->Part; part >= 0)
    {
        // The other numbers of the value may be moved by somebody else.
        double number = numbers[0];
        bound.Numbers->Split(bound.TargetField->Get(target), numbers);
        numbers[part] = share ? std::lerp(bound.From[part], number, double(*share)) : number;
    }
    else if (share)
        for (int i = 0; i < bound.Numbers->Size; ++i)
            numbers[i] = std::lerp(bound.From[i], numbers[i], double(*share));
    bound.Numbers->Join(bound.Now, numbers);
    bound.TargetField->Set(target, bound.Now);
}

void ClipPose::Apply(float time)
{
    for (BoundTrack& bound : _tracks)
        Write(bound, time, nullptr);
}

void ClipPose::Remember()
{
    for (BoundTrack& bound : _tracks)
        if (Tracked* target = bound.Target; target && bound.Numbers)
            bound.Numbers->Split(bound.TargetField->Get(target), bound.From);
}

void ClipPose::Blend(float time, float share)
{
    for (BoundTrack& bound : _tracks)
        Write(bound, time, &share);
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
