#include "framework/data/storage/JsonDataStorageUtils.h"

#include "engine/base/JsonWriter.h"
#include "engine/base/Utf8.h"
#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

class AssetConverter : public JsonConverter
{
public:
    Ref<AssetDictionary> Dictionary; // the active one

    bool CanConvert(const Type& declared) const override { return declared.Is(Type::Of<Asset>()); }
    void Write(Tracked* value, const Type&, JsonWriter& writer) override
    {
        auto* asset = dynamic_cast<Asset*>(value);
        const std::string id = asset && Dictionary ? Dictionary->IdOf(*asset) : "";
        id.empty() ? writer.Value(nullptr) : writer.Value(id);
    }
    Ref<Tracked> Read(const Json& json, const Type&, Tracked*) override
    {
        return json.IsText() && Dictionary ? Dictionary->Find(json.AsText()).Get() : nullptr;
    }
};

struct SharedSerializer
{
    SharedSerializer() { Serializer.AddConverter(Assets); }
    Ref<AssetConverter> Assets = Make<AssetConverter>();
    JsonSerializer Serializer;
};
RunStatic<SharedSerializer> Shared;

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

// ---- The serializer ------------------------------------------------------------------------------

JsonSerializer& JsonDataStorageUtils::GetJsonSerializer()
{
    return Shared->Serializer;
}

JsonDataStorageUtils::DictionaryScope::DictionaryScope(AssetDictionary* dictionary)
    : _previous(std::exchange(Shared->Assets->Dictionary, dictionary))
{
}

JsonDataStorageUtils::DictionaryScope::~DictionaryScope()
{
    Shared->Assets->Dictionary = _previous;
}

std::optional<std::string> JsonDataStorageUtils::PreloadStringValue(std::string_view text,
                                                                    std::string_view name)
{
    const JsonParseResult parsed = ParseJson(utf8::WithoutByteOrderMark(text));
    const Json* value = parsed.Root.FindText(name);
    return value ? std::optional(value->AsText()) : std::nullopt;
}

void SavingOptions::Describe(TypeBuilder<SavingOptions>& type)
{
    type.Base<Component>()
        .Field("WarnAboutMissingMember", &SavingOptions::_warnAboutMissingMember)
        .Field("IgnoreMissingTypeInBinder", &SavingOptions::_ignoreMissingTypeInBinder);
}

void SavingOptions::OnCreate()
{
    JsonSerializer& serializer = JsonDataStorageUtils::GetJsonSerializer();
    serializer.StopAtUnknownMember = _warnAboutMissingMember;
    serializer.DropUnknownTypes = _ignoreMissingTypeInBinder;
}

} // namespace velk
