#pragma once

#include <optional>
#include <string>
#include <unordered_map>

#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "engine/core/JsonSerializer.h"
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

// The serializer that all save files, remote values and conditions share. Assets go by their ids in the
// dictionary in force; without one they are written as null.
class JsonDataStorageUtils
{
public:
    static JsonSerializer& GetJsonSerializer();

    // Puts a dictionary in force while it lives.
    class DictionaryScope
    {
    public:
        explicit DictionaryScope(AssetDictionary* dictionary);
        ~DictionaryScope();
        DictionaryScope(const DictionaryScope&) = delete;
        DictionaryScope& operator=(const DictionaryScope&) = delete;

    private:
        Ref<AssetDictionary> _before;
    };

    // Any value that a field can hold.
    template <class T>
    static std::string Serialize(const T& value, bool indented = false, AssetDictionary* dictionary = nullptr)
    {
        DictionaryScope scope(dictionary);
        return GetJsonSerializer().Write(value, indented ? JsonStyle::Indented : JsonStyle::Compact);
    }
    // Throws FormatError for what it can't read.
    template <class T>
    static T Deserialize(std::string_view text, AssetDictionary* dictionary = nullptr)
    {
        DictionaryScope scope(dictionary);
        T value{};
        JsonReading reading = GetJsonSerializer().Fill(value, text);
        if (!reading.IsComplete())
            throw FormatError(reading.Error);
        return value;
    }

    // The first member of that name that is a text, at any depth.
    static std::optional<std::string> PreloadStringValue(std::string_view text, std::string_view name);
};

// Sets the serializer's switches when its scene loads.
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
