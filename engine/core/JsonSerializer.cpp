#include "engine/core/JsonSerializer.h"

#include <fmt/format.h>

#include "engine/base/JsonWriter.h"

namespace engine
{
namespace
{

struct ReadError : FormatError
{
    ReadError(const Json& at, const std::string& message, bool atUnknownMember = false)
        : FormatError(at.Line() > 0 ? fmt::format("line {}: {}", at.Line(), message) : message),
          AtUnknownMember(atUnknownMember)
    {
    }
    bool AtUnknownMember;
};

struct SaveReading : ReadContext
{
    explicit SaveReading(const JsonSerializer& serializer) : Settings(serializer) {}
    const JsonSerializer& Settings;

    void ReportError(const Json& at, const std::string& message) override
    {
        const std::string location = InClass && InField ? InClass->Name() + "." + InField->Name + ": " : "";
        throw ReadError(at, location + message);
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
    for (const JsonConverter* existing : _converters)
        if (typeid(*existing) == typeid(added))
            return false;
    _converters.insert(atFront ? _converters.begin() : _converters.end(), std::move(converter));
    return true;
}

void JsonSerializer::RemoveConverter(const JsonConverter& converter)
{
    std::erase_if(_converters,
                  [&](const Ref<JsonConverter>& existing) { return existing.Get() == &converter; });
}

} // namespace engine
