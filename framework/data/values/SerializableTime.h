#pragma once

#include "engine/base/DateTime.h"
#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

// An instant as save files store it. UTC is read back as local time; a time without a zone stays without one.
// Text that isn't a date is read as the first day of the calendar.
struct UDateTime
{
    static void Describe(TypeBuilder<UDateTime>& type);

    UDateTime() = default;
    UDateTime(DateTime value) : Value(value) {}
    operator DateTime() const { return Value; }

    static std::string ConvertToString(DateTime value); // "2024-05-01T10:00:00.0000000Z"
    static DateTime ConvertToDateTime(std::string_view text);

    friend auto operator<=>(const UDateTime&, const UDateTime&) = default;

    DateTime Value;

private:
    std::string SavedText() const { return ConvertToString(ConvertToDateTime(ConvertToString(Value))); }
    void SetSavedText(const std::string& text) { Value = ConvertToDateTime(text); }
};

// "1.02:03:04". Text that isn't a time span is read as zero.
struct UTimeSpan
{
    static void Describe(TypeBuilder<UTimeSpan>& type);

    UTimeSpan() = default;
    UTimeSpan(TimeSpan value) : Value(value) {}
    operator TimeSpan() const { return Value; }

    friend auto operator<=>(const UTimeSpan&, const UTimeSpan&) = default;

    TimeSpan Value;

private:
    std::string SavedText() const { return Value.ToText(); }
    void SetSavedText(const std::string& text) { Value = TimeSpan::Parse(text).value_or(TimeSpan()); }
};

} // namespace velk
