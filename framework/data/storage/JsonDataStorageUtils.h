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
    // Does nothing if the asset already has an id. Throws if the id belongs to another asset.
    void AddEntry(const std::string& id, Asset& asset);
    void AddEntry(Asset& asset) { AddEntry(asset.Name(), asset); }
    bool RemoveEntry(const std::string& id);
    bool RemoveEntry(const Asset& asset);

    Ref<Asset> Find(const std::string& id) const;
    std::string IdOf(const Asset& asset) const; // empty if it has none

private:
    std::unordered_map<std::string, Ref<Asset>> _assets;
    std::unordered_map<const Asset*, std::string> _ids;
};

// The serializer that all save files, remote values and conditions share. Assets are written as their ids in
// the active dictionary; without one they are written as null.
class JsonDataStorageUtils
{
public:
    static JsonSerializer& GetJsonSerializer();

    // Makes a dictionary the active one while it exists.
    class DictionaryScope
    {
    public:
        explicit DictionaryScope(AssetDictionary* dictionary);
        ~DictionaryScope();
        DictionaryScope(const DictionaryScope&) = delete;
        DictionaryScope& operator=(const DictionaryScope&) = delete;

    private:
        Ref<AssetDictionary> _previous;
    };

    // Any value that a field can hold.
    template <class T>
    static std::string Serialize(const T& value, bool indented = false, AssetDictionary* dictionary = nullptr)
    {
        DictionaryScope scope(dictionary);
        return GetJsonSerializer().Write(value, indented ? JsonStyle::Indented : JsonStyle::Compact);
    }
    // Throws FormatError if the text can't be read.
    template <class T>
    static T Deserialize(std::string_view text, AssetDictionary* dictionary = nullptr)
    {
        DictionaryScope scope(dictionary);
        T value{};
        JsonReadResult reading = GetJsonSerializer().Fill(value, text);
        if (!reading.IsComplete())
            throw FormatError(reading.Error);
        return value;
    }

    // The first text member with that name, at any depth.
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
