#pragma once

#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "engine/core/Object.h"
#include "engine/motion/Ease.h"

namespace engine
{

enum class WrapMode : uint8_t
{
    Default = 0, // as set in the clip; a clip with this value plays once
    Once = 1,
    Loop = 2,
    PingPong = 3,
    ClampForever = 4 // keeps playing its last moment
};

// What a clip does to one field of one object. The values are read when it is first played, because the field
// isn't known before.
struct ClipTrack
{
    struct Key
    {
        float Time = 0;
        Json Value;
        ::engine::Ease Ease = ::engine::Ease::Unset; // of the way from the previous key
        bool operator==(const Key&) const = default;
    };

    std::string Place;     // as written in the file: "Lid:Image.color.a"
    std::string Object;    // "Lid"; empty: the animated object itself
    std::string Component; // "Image"; empty: the object's own fields
    std::string Field;     // "color"
    int Part = -1;         // -1: the whole value; 3: only its fourth number
    std::vector<Key> Keys; // in order of time

    // Returns false if the text names no field.
    static bool Parse(std::string_view path, ClipTrack& track);
    bool operator==(const ClipTrack&) const = default;
};

// An operation to call on the animated object's components.
struct ClipEvent
{
    float Time = 0;
    std::string Operation;
    Json Argument;
    bool operator==(const ClipEvent&) const = default;
};

// How fields of an object and its children change over time, with events. README.md describes the files.
class AnimationClip : public Asset
{
public:
    static void Describe(TypeBuilder<AnimationClip>& type);

    float Length() const { return _length; }
    void SetLength(float seconds) { _length = seconds; }
    WrapMode Wrap() const { return _wrap; }
    void SetWrap(WrapMode wrap) { _wrap = wrap; }

    const std::vector<ClipTrack>& Tracks() const { return _tracks; }
    void AddTrack(ClipTrack track);
    const std::vector<ClipEvent>& Events() const { return _events; } // in order of time
    void SetEvents(std::vector<ClipEvent> events);

    // Increases when tracks are added: code that plays the clip then looks up its fields again.
    int Revision() const { return _revision; }

    void OnLoad() override;

private:
    void SetTracks(std::vector<ClipTrack> tracks);

    float _length = 0; // until set: the time of the last key or event
    WrapMode _wrap = WrapMode::Default;
    Ease _ease = Ease::Linear; // of keys without their own
    std::vector<ClipTrack> _tracks;
    std::vector<ClipEvent> _events;
    int _revision = 0;
};

template <>
struct ValueIo<std::vector<ClipTrack>>
{
    static bool Read(const Json& json, std::vector<ClipTrack>& tracks, ReadContext& context);
    static void Write(const std::vector<ClipTrack>& tracks, JsonWriter& writer, WriteContext& context);
    static void Copy(const std::vector<ClipTrack>& from, std::vector<ClipTrack>& to, CopyContext&)
    {
        to = from;
    }

    static std::string Name() { return "tracks"; }
};

template <>
struct ValueIo<ClipEvent>
{
    static bool Read(const Json& json, ClipEvent& event, ReadContext& context);
    static void Write(const ClipEvent& event, JsonWriter& writer, WriteContext& context);
    static void Copy(const ClipEvent& from, ClipEvent& to, CopyContext&) { to = from; }
    static std::string Name() { return "an event: [time, operation, argument]"; }
};

} // namespace engine
