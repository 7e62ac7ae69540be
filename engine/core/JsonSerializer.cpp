#include "engine/core/JsonSerializer.h"

#include <fmt/format.h>

#include "engine/base/JsonWriter.h"

namespace engine
{
namespace
{

struct ReadError : FormatError
{
    ReadError(const Json& at, const std::string& what, bool atUnknownMember = false)
        : FormatError(at.Line() > 0 ? fmt::format("line {}: {}", at.Line(), what) : what),
          AtUnknownMember(atUnknownMember)
    {
    }
    bool AtUnknownMember;
};

struct SaveReading : ReadContext
{
    explicit SaveReading(const JsonSerializer& serializer) : Settings(serializer) {}
    const JsonSerializer& Settings;

    void ReportError(const Json& at, const std::string& what) override
    {
        const std::string place = InClass && InField ? InClass->Name() + "." + InField->Name + ": " : "";
        throw ReadError(at, place + what);
    }
    void UnknownMember(const Json& value, const std::string& name, const Type& type) override
    {
        if (Settings.StopAtUnknownMember)
            throw ReadError(value, fmt::format("Could not find member '{}' on {}", name, type.Name()), true);
    }
    void UnknownType(const Json& record, const std::string& name) override
    {
        if (!Settings.DropUnknownTypes)
            throw ReadError(record, fmt::format("there is no class \"{}\"", name));
    }
};

} // namespace

std::string JsonSerializer::Write(const void* value, const ValueType& kind, DataForm form,
                                  JsonStyle style) const
{
    std::string text;
    text.reserve(256);
    JsonWriter writer(text, style);
    WriteContext context;
    context.Form = form;
    context.Converters = &_converters;
    kind.Write(value, writer, context);
    return text;
}

JsonReadResult JsonSerializer::Fill(void* value, const ValueType& kind, DataForm form,
                                    std::string_view text) const
{
    const JsonParseResult parsed = ParseJson(text);
    JsonReadResult result = Fill(value, kind, form, parsed.Root);
    if (parsed.Error)
        result.Error = parsed.Error->Text();
    return result;
}

JsonReadResult JsonSerializer::Fill(void* value, const ValueType& kind, DataForm form, const Json& json) const
{
    SaveReading context(*this);
    context.Form = form;
    context.Converters = &_converters;
    try
    {
        if (!kind.Read(json, value, context))
            throw ReadError(json, "expected " + kind.Name());
    }
    catch (const ReadError& error)
    {
        return {error.what(), error.AtUnknownMember};
    }
    catch (const std::exception& error) // from a converter, a setter or a hook
    {
        return {error.what()};
    }
    return {};
}

bool JsonSerializer::AddConverter(Ref<JsonConverter> converter, bool atFront)
{
    const JsonConverter& added = *converter;
    for (const JsonConverter* present : _converters)
        if (typeid(*present) == typeid(added))
            return false;
    _converters.insert(atFront ? _converters.begin() : _converters.end(), std::move(converter));
    return true;
}

void JsonSerializer::RemoveConverter(const JsonConverter& converter)
{
    std::erase_if(_converters,
                  [&](const Ref<JsonConverter>& present) { return present.Get() == &converter; });
}

} // namespace engine
