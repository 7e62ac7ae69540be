#pragma once

#include <optional>
#include <string>
#include <unordered_map>

#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// The ids under which save files name assets.
class AssetDictionary : public Tracked
{
public:
    // Ignored when the asset is known already, under whatever id. Throws when the id belongs to another one.
    void AddEntry(const std::string& id, Asset& asset);
    void AddEntry(Asset& asset) { AddEntry(asset.Name(), asset); }
    bool RemoveEntry(const std::string& id);
    bool RemoveEntry(const Asset& asset);

    Ref<Asset> Find(const std::string& id) const;
    std::string IdOf(const Asset& asset) const; // empty: none

private:
    std::unordered_map<std::string, Ref<Asset>> _assets;
    std::unordered_map<const Asset*, std::string> _ids;
};

// The serializer that all save files, remote values and conditions share. Classes go by their short names,
// assets by their ids in the dictionary (without one they are written as null), definitions by their save
// ids.
class JsonDataStorageUtils
{
public:
    // An element of a list whose "$type" isn't known is dropped, instead of ending the reading.
    static bool IgnoreMissingTypeInBinder();
    static void SetIgnoreMissingTypeInBinder(bool ignore);
    // A member that the record doesn't know ends the reading.
    static bool WarnAboutMissingMember();
    static void SetWarnAboutMissingMember(bool warn);

    // Refused when one of the same class is there already.
    static void AddConverterIfNotAvailable(JsonConverter& converter, bool prepend);
    static void RemoveConverter(const JsonConverter& converter);

    // Any value that a field can hold.
    template <class T>
    static std::string Serialize(const T& value, bool indented = false,
                                 const AssetDictionary* dictionary = nullptr)
    {
        return Write(&value, ValueTypeOf<T>(), indented, dictionary);
    }
    // Throws FormatError for what it can't read.
    template <class T>
    static T Deserialize(std::string_view text, const AssetDictionary* dictionary = nullptr)
    {
        T value{};
        if (auto error = Read(text, &value, ValueTypeOf<T>(), dictionary))
            throw FormatError(*error);
        return value;
    }

    // A whole record. Reading fills it in place; what ends the reading is returned, and what
    // stood before it stays read.
    static std::string SerializeRecord(const Tracked& record, const Type& type, DataForm form,
                                       bool indented = false, const AssetDictionary* dictionary = nullptr);
    static std::optional<std::string> ReadRecord(std::string_view text, Tracked& record, const Type& type,
                                                 DataForm form, const AssetDictionary* dictionary = nullptr);

    // The first member of that name that is a text, at any depth.
    static std::optional<std::string> PreloadStringValue(std::string_view text, std::string_view name);

private:
    static std::string Write(const void* value, const ValueType& kind, bool indented,
                             const AssetDictionary* dictionary);
    static std::optional<std::string> Read(std::string_view text, void* value, const ValueType& kind,
                                           const AssetDictionary* dictionary);
};

// Sets the serializer's two switches when its scene loads.
class SavingOptions : public Component
{
public:
    static void Describe(TypeBuilder<SavingOptions>& type);
    void OnCreate() override;

private:
    bool _warnAboutMissingMember = false;
    bool _ignoreMissingTypeInBinder = true;
};

} // namespace velk
