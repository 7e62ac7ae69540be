#include "game/shell/displays/TimeSpanDisplay.h"

#include "framework/core/helpers/DateTimeHelper.h"

namespace game
{

void TimeSpanDisplay::Describe(TypeBuilder<TimeSpanDisplay>& type)
{
    using Self = TimeSpanDisplay;
    type.Base<Component>()
        .Field("text", &Self::_text)
        .Field("format", &Self::_displayFormat)
        .Field("prefix", &Self::_prefix)
        .Field("suffix", &Self::_suffix)
        .Field("divider", &Self::_divider)
        .Field("time", &Self::_currentTimeSpan);
}

void TimeSpanDisplay::SetTimeSpan(TimeSpan span)
{
    _currentTimeSpan = span;
    _text->SetText(_prefix + Format(span) + _suffix);
}

std::string TimeSpanDisplay::Format(TimeSpan span) const
{
    switch (_displayFormat)
    {
    case TimeSpanDisplayFormat::HighestOne:
        return DateTimeHelper::TimeSpanToStringHighestOne(span, _divider.value_or(""));
    case TimeSpanDisplayFormat::HighestTwo:
        return DateTimeHelper::TimeSpanToStringHighest2(span, _divider.value_or(""));
    case TimeSpanDisplayFormat::Digital:
        return DateTimeHelper::TimeSpanToIntervalDigital(span, _divider.value_or(":"));
    case TimeSpanDisplayFormat::Exact:
        return DateTimeHelper::TimeSpanToStringRelevantValues(span, _divider.value_or(""));
    }
    throw ArgumentOutOfRange("displayFormat", std::to_string(int(_displayFormat)));
}

} // namespace game
