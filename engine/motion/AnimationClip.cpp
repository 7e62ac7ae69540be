#include "engine/motion/AnimationClip.h"

#include <algorithm>
#include <array>

#include "engine/base/EnumNames.h"
#include "engine/base/JsonWriter.h"

namespace engine
{
namespace
{

// The index that "x" or "a" stands for; -1 for anything else.
int PartOf(std::string_view name)
{
    constexpr std::string_view Axes = "xyzw", Channels = "rgba";
    if (name.size() != 1)
        return -1;
    size_t index = std::min(Axes.find(name[0]), Channels.find(name[0]));
    return index == std::string_view::npos ? -1 : int(index);
}

bool ReadKey(const Json& json, ClipTrack::Key& key)
{
    if (json.Size() < 2 || json.Size() > 3 || !json[0].TryGet(key.Time))
        return false;
    key.Value = json[1];
    return json.Size() == 2 || (json[2].IsText() && EnumFromName(json[2].AsText(), key.Ease));
}

} // namespace

bool ClipTrack::Parse(std::string_view path, ClipTrack& track)
{
    track.Place = path;
    // A field of the animated object itself: "scale", "at.y".
    std::string_view rest = path;
    bool isOwnField = !path.empty() && path.find_first_of("/:") == std::string_view::npos && path[0] >= 'a' &&
                      path[0] <= 'z';
    if (!isOwnField)
    {
        size_t dot = path.find('.');
        if (dot == std::string_view::npos)
            return false;
        std::string_view owner = path.substr(0, dot);
        rest = path.substr(dot + 1);
        size_t colon = owner.find(':');
        track.Object = owner.substr(0, colon);
        if (colon != std::string_view::npos)
            track.Component = owner.substr(colon + 1);
    }
    size_t dot = rest.find('.');
    track.Field = rest.substr(0, dot);
    if (dot == std::string_view::npos)
        return !track.Field.empty();
    track.Part = PartOf(rest.substr(dot + 1));
    return track.Part >= 0;
}

void AnimationClip::Describe(TypeBuilder<AnimationClip>& type)
{
    type.Base<Asset>()
        .Field("length", &AnimationClip::_length)
        .Field("wrap", &AnimationClip::_wrap)
        .Field("ease", &AnimationClip::_ease)
        .Field("tracks", &AnimationClip::_tracks)
        .Field("events", &AnimationClip::_events);
}

void AnimationClip::OnLoad()
{
    SetTracks(std::move(_tracks));
    SetEvents(std::move(_events));
}

void AnimationClip::SetTracks(std::vector<ClipTrack> tracks)
{
    _tracks.clear();
    for (ClipTrack& track : tracks)
        AddTrack(std::move(track));
}

void AnimationClip::AddTrack(ClipTrack track)
{
    std::ranges::stable_sort(track.Keys, {}, &ClipTrack::Key::Time);
    for (ClipTrack::Key& key : track.Keys)
    {
        if (key.Ease == Ease::Unset)
            key.Ease = _ease;
        _length = std::max(_length, key.Time);
    }
    _tracks.push_back(std::move(track));
    ++_revision;
}

void AnimationClip::SetEvents(std::vector<ClipEvent> events)
{
    _events = std::move(events);
    std::ranges::stable_sort(_events, {}, &ClipEvent::Time);
    if (!_events.empty())
        _length = std::max(_length, _events.back().Time);
}

// ---- Content files -------------------------------------------------------------------------------------

bool ValueIo<std::vector<ClipTrack>>::Read(const Json& json, std::vector<ClipTrack>& tracks,
                                           ReadContext& context)
{
    if (!json.IsObject())
        return false;
    tracks.clear();
    for (const JsonMember& member : json.Members())
    {
        ClipTrack track;
        if (!ClipTrack::Parse(member.Name, track))
            context.ReportError(member.Value,
                                "\"" + member.Name + "\" names no field: write \"Child:Component.field\"");
        for (const Json& item : member.Value.Items())
        {
            ClipTrack::Key key;
            if (ReadKey(item, key))
                track.Keys.push_back(std::move(key));
            else
                context.ReportError(item, "a key is [time, value] or [time, value, ease]");
        }
        if (track.Keys.empty())
            context.ReportError(member.Value, "a track is a list of keys");
        else
            tracks.push_back(std::move(track));
    }
    return true;
}

void ValueIo<std::vector<ClipTrack>>::Write(const std::vector<ClipTrack>& tracks, JsonWriter& writer,
                                            WriteContext&)
{
    writer.BeginObject();
    for (const ClipTrack& track : tracks)
    {
        writer.Key(track.Place);
        writer.BeginArray();
        for (const ClipTrack::Key& key : track.Keys)
        {
            writer.BeginArray();
            writer.Value(key.Time);
            writer.Value(key.Value);
            writer.Value(EnumName(key.Ease));
            writer.EndArray();
        }
        writer.EndArray();
    }
    writer.EndObject();
}

bool ValueIo<ClipEvent>::Read(const Json& json, ClipEvent& event, ReadContext&)
{
    if (json.Size() < 2 || json.Size() > 3 || !json[0].TryGet(event.Time) || !json[1].TryGet(event.Operation))
        return false;
    event.Argument = json[2];
    return true;
}

void ValueIo<ClipEvent>::Write(const ClipEvent& event, JsonWriter& writer, WriteContext&)
{
    writer.BeginArray();
    writer.Value(event.Time);
    writer.Value(event.Operation);
    if (event.Argument.Exists())
        writer.Value(event.Argument);
    writer.EndArray();
}

} // namespace engine
