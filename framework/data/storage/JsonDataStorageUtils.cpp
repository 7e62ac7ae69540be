#include "framework/data/storage/JsonDataStorageUtils.h"

#include <algorithm>

#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"
#include "engine/base/Utf8.h"
#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

struct Settings
{
    std::vector<Ref<JsonConverter>> Converters;
    bool IgnoreMissingTypeInBinder = true;
    bool WarnAboutMissingMember = false;
};
RunStatic<Settings> Shared;

struct SaveReadContext : ReadContext
{
    SaveReadContext(DataForm form, const AssetDictionary* dictionary) : Dictionary(dictionary)
    {
        Form = form;
        Converters = &Shared->Converters;
    }
    bool FindReference(std::string_view text, const Type&, Ref<Tracked>& found) override
    {
        found = Dictionary ? Dictionary->Find(std::string(text)).Get() : nullptr;
        return true;
    }
    void UnknownMember(const Json& value, const std::string& name, const Type& type) override
    {
        if (Shared->WarnAboutMissingMember)
            Mistake(value, "Could not find member '" + name + "' on object of type '" + type.Name() + "'");
    }
    void UnknownType(const Json& record, const std::string& name, bool isListElement) override
    {
        if (!isListElement || !Shared->IgnoreMissingTypeInBinder)
            ReadContext::UnknownType(record, name, isListElement);
    }
    const AssetDictionary* Dictionary;
};

struct SaveWriteContext : WriteContext
{
    SaveWriteContext(DataForm form, const AssetDictionary* dictionary) : Dictionary(dictionary)
    {
        Form = form;
        Converters = &Shared->Converters;
    }
    std::string NameOf(Tracked& object, const Type&) override
    {
        auto* asset = dynamic_cast<Asset*>(&object);
        return Dictionary && asset ? Dictionary->IdOf(*asset) : "";
    }
    const AssetDictionary* Dictionary;
};

JsonStyle StyleOf(bool indented)
{
    return indented ? JsonStyle::Indented : JsonStyle::Compact;
}

// Reads as far as the text is whole, and tells what ended it.
template <class ReadInto>
std::optional<std::string> ReadUpToError(std::string_view text, ReadInto readInto)
{
    JsonParseResult parsed = ParseJson(utf8::WithoutByteOrderMark(text));
    try
    {
        readInto(parsed.Root);
    }
    catch (const std::exception& error)
    {
        return error.what();
    }
    return parsed.Error ? std::optional(parsed.Error->Message) : std::nullopt;
}

} // namespace

// ---- AssetDictionary -----------------------------------------------------------------------------

void AssetDictionary::AddEntry(const std::string& id, Asset& asset)
{
    if (_ids.contains(&asset))
        return;
    if (!_assets.try_emplace(id, &asset).second)
        throw ArgumentError("An item with the same key has already been added. Key: " + id);
    _ids[&asset] = id;
}

bool AssetDictionary::RemoveEntry(const std::string& id)
{
    auto found = _assets.find(id);
    if (found == _assets.end())
        return false;
    std::erase_if(_ids, [&](const auto& entry) { return entry.second == id; });
    _assets.erase(found);
    return true;
}

bool AssetDictionary::RemoveEntry(const Asset& asset)
{
    auto found = _ids.find(&asset);
    return found != _ids.end() && RemoveEntry(std::string(found->second));
}

Ref<Asset> AssetDictionary::Find(const std::string& id) const
{
    auto found = _assets.find(id);
    return found == _assets.end() ? nullptr : found->second;
}

std::string AssetDictionary::IdOf(const Asset& asset) const
{
    auto found = _ids.find(&asset);
    return found == _ids.end() ? "" : found->second;
}

// ---- Settings ------------------------------------------------------------------------------------

bool JsonDataStorageUtils::IgnoreMissingTypeInBinder()
{
    return Shared->IgnoreMissingTypeInBinder;
}

void JsonDataStorageUtils::SetIgnoreMissingTypeInBinder(bool ignore)
{
    Shared->IgnoreMissingTypeInBinder = ignore;
}

bool JsonDataStorageUtils::WarnAboutMissingMember()
{
    return Shared->WarnAboutMissingMember;
}

void JsonDataStorageUtils::SetWarnAboutMissingMember(bool warn)
{
    Shared->WarnAboutMissingMember = warn;
}

void JsonDataStorageUtils::AddConverterIfNotAvailable(JsonConverter& converter, bool prepend)
{
    auto& converters = Shared->Converters;
    auto isSameClass = [&](const Ref<JsonConverter>& other)
    {
        return typeid(*other) == typeid(converter);
    };
    if (std::ranges::none_of(converters, isSameClass))
        converters.insert(prepend ? converters.begin() : converters.end(), &converter);
}

void JsonDataStorageUtils::RemoveConverter(const JsonConverter& converter)
{
    std::erase_if(Shared->Converters, [&](const auto& other) { return other.Get() == &converter; });
}

void SavingOptions::Describe(TypeBuilder<SavingOptions>& type)
{
    type.Base<Component>()
        .Field("WarnAboutMissingMember", &SavingOptions::_warnAboutMissingMember)
        .Field("IgnoreMissingTypeInBinder", &SavingOptions::_ignoreMissingTypeInBinder);
}

void SavingOptions::OnCreate()
{
    JsonDataStorageUtils::SetWarnAboutMissingMember(_warnAboutMissingMember);
    JsonDataStorageUtils::SetIgnoreMissingTypeInBinder(_ignoreMissingTypeInBinder);
}

// ---- Reading and writing -------------------------------------------------------------------------

std::string JsonDataStorageUtils::Write(const void* value, const ValueType& kind, bool indented,
                                        const AssetDictionary* dictionary)
{
    std::string text;
    JsonWriter writer(text, StyleOf(indented));
    SaveWriteContext context(DataForm::Save, dictionary);
    kind.Write(value, writer, context);
    return text;
}

std::optional<std::string> JsonDataStorageUtils::Read(std::string_view text, void* value,
                                                      const ValueType& kind,
                                                      const AssetDictionary* dictionary)
{
    return ReadUpToError(text,
                         [&](const Json& json)
                         {
                             SaveReadContext context(DataForm::Save, dictionary);
                             if (!kind.Read(json, value, context))
                                 context.Mistake(json, "expected " + kind.Name());
                         });
}

std::string JsonDataStorageUtils::SerializeRecord(const Tracked& record, const Type& type, DataForm form,
                                                  bool indented, const AssetDictionary* dictionary)
{
    std::string text;
    text.reserve(256);
    JsonWriter writer(text, StyleOf(indented));
    SaveWriteContext context(form, dictionary);
    engine::detail::WriteRecord(&record, type, writer, context);
    return text;
}

std::optional<std::string> JsonDataStorageUtils::ReadRecord(std::string_view text, Tracked& record,
                                                            const Type& type, DataForm form,
                                                            const AssetDictionary* dictionary)
{
    return ReadUpToError(text,
                         [&](const Json& json)
                         {
                             SaveReadContext context(form, dictionary);
                             if (!json.IsObject())
                                 context.Mistake(json, "expected an object");
                             ReadFields(json, &record, type, context);
                         });
}

std::optional<std::string> JsonDataStorageUtils::PreloadStringValue(std::string_view text,
                                                                    std::string_view name)
{
    JsonParseResult parsed = ParseJson(utf8::WithoutByteOrderMark(text));
    const Json* value = parsed.Root.FindText(name);
    return value ? std::optional(value->AsText()) : std::nullopt;
}

} // namespace velk
