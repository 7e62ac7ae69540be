#pragma once

#include "engine/ui/Text.h"
#include "framework/data/values/SerializableTime.h"
#include "game/Framework.h"

namespace game
{

enum class TimeSpanDisplayFormat
{
    HighestOne = 0, // 2d
    HighestTwo = 1, // 2d05h
    Digital = 2,    // 53:07
    Exact = 3       // 30m, 1m58s
};

// Writes a duration into a text.
class TimeSpanDisplay : public Component
{
public:
    static void Describe(TypeBuilder<TimeSpanDisplay>& type);

    TimeSpan CurrentTimeSpan() const { return _currentTimeSpan; }
    void SetTimeSpan(TimeSpan span);

private:
    std::string Format(TimeSpan span) const;

    Ref<AText> _text;
    TimeSpanDisplayFormat _displayFormat = TimeSpanDisplayFormat::HighestOne;
    std::string _prefix, _suffix;
    std::optional<std::string> _divider; // not set: the format's own
    UTimeSpan _currentTimeSpan;
};

} // namespace game
