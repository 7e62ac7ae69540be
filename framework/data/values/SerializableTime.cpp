#include "framework/data/values/SerializableTime.h"

#include "engine/core/Runtime.h"

namespace velk
{
namespace
{

TimeSpan LocalOffset()
{
    return TimeSpan(Runtime::Clock().LocalOffsetTicks());
}

} // namespace

void UDateTime::Describe(TypeBuilder<UDateTime>& type)
{
    type.JsonName("UDateTime").Property("_dateTime", &UDateTime::SavedText, &UDateTime::SetSavedText);
}

std::string UDateTime::ConvertToString(DateTime value)
{
    return value.ToText(LocalOffset());
}

DateTime UDateTime::ConvertToDateTime(std::string_view text)
{
    return DateTime::Parse(text, LocalOffset()).value_or(DateTime::Min());
}

void UTimeSpan::Describe(TypeBuilder<UTimeSpan>& type)
{
    type.JsonName("UTimeSpan")
        .Property("timeSpan", &UTimeSpan::SavedText, &UTimeSpan::SetSavedText, Field::Main);
}

} // namespace velk
