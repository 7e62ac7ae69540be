#pragma once

#include <string>
#include <string_view>

#include "engine/base/Json.h"
#include "engine/core/Values.h"

namespace engine
{

// The result of reading. Without an error, everything was read.
struct JsonReadResult
{
    std::string Error;
    bool AtUnknownMember = false; // it ended because of `StopAtUnknownMember`

    bool IsComplete() const { return Error.empty(); }
};

// Writes values and described objects as the text of save files, and reads them back.
//
// Reading fills what exists: missing members keep their values, nested objects are filled, lists are appended
// to, maps merged, unknown members skipped. So a store is loaded once, over its defaults. An error ends the
// reading; what was read before it stays. A `Ref<T>` may name a subclass in "$type".
//
// Main thread only.
class JsonSerializer
{
public:
    bool DropUnknownTypes = true;     // leave out records whose "$type" is unknown
    bool StopAtUnknownMember = false; // instead of skipping it

    template <class T>
    std::string Write(const T& value, JsonStyle style = JsonStyle::Compact) const
    {
        return Write(&value, ValueTypeOf<T>(), DataForm::Save, style);
    }
    template <class T>
    JsonReadResult Fill(T& value, std::string_view text) const
    {
        return Fill(&value, ValueTypeOf<T>(), DataForm::Save, text);
    }
    template <class T>
    JsonReadResult FillFrom(const Json& json, T& value) const
    {
        return Fill(&value, ValueTypeOf<T>(), DataForm::Save, json);
    }

    // The same with field names alone: no "$type", no assets or scene objects; lists are replaced.
    template <class T>
    static std::string WritePlain(const T& value)
    {
        return JsonSerializer().Write(&value, ValueTypeOf<T>(), DataForm::Plain, JsonStyle::Compact);
    }
    template <class T>
    static JsonReadResult FillPlain(T& value, std::string_view text)
    {
        return JsonSerializer().Fill(&value, ValueTypeOf<T>(), DataForm::Plain, text);
    }

    // References to a declared class are written and read by the first converter that accepts it. Returns
    // false if there already is a converter of the same class.
    bool AddConverter(Ref<JsonConverter> converter, bool atFront = false);
    void RemoveConverter(const JsonConverter& converter);
    const std::vector<Ref<JsonConverter>>& Converters() const { return _converters; }

private:
    std::string Write(const void* value, const ValueType& kind, DataForm form, JsonStyle style) const;
    JsonReadResult Fill(void* value, const ValueType& kind, DataForm form, std::string_view text) const;
    JsonReadResult Fill(void* value, const ValueType& kind, DataForm form, const Json& json) const;

    std::vector<Ref<JsonConverter>> _converters;
};

} // namespace engine
