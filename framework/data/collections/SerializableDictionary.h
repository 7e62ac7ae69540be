#pragma once

#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/base/Errors.h"
#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

template <class TKey, class TValue>
struct SerializableKeyValuePair
{
    static void Describe(TypeBuilder<SerializableKeyValuePair>& type)
    {
        type.Field("key", &SerializableKeyValuePair::Key).Field("value", &SerializableKeyValuePair::Value);
    }

    TKey Key{};
    TValue Value{};
};

// A map that content stores as a list of pairs. It keeps the order in which keys were added. A null key (a
// lost reference) counts as absent: it is never found and never added.
template <class TKey, class TValue>
class SerializableDictionary
{
public:
    using Pair = SerializableKeyValuePair<TKey, TValue>;

    static void Describe(TypeBuilder<SerializableDictionary>& type)
    {
        type.Field("list", &SerializableDictionary::_list)
            .AfterRead(&SerializableDictionary::OnAfterDeserialize);
    }

    // The default value for a null key. Throws ArgumentError if any other key isn't there.
    TValue Get(const TKey& key) const
    {
        if (IsAbsent(key))
            return TValue();
        const TValue* value = Find(key);
        if (!value)
            throw ArgumentError("The given key was not present in the dictionary.");
        return *value;
    }
    void Set(const TKey& key, TValue value)
    {
        if (IsAbsent(key))
            throw ArgumentNull("key");
        if (TValue* existing = const_cast<TValue*>(Find(key)))
            *existing = std::move(value);
        else
            Append(key, std::move(value));
    }
    void Add(const TKey& key, TValue value)
    {
        if (IsAbsent(key))
            return;
        if (ContainsKey(key))
            throw ArgumentError("An element with the same key already exists in the dictionary.");
        Append(key, std::move(value));
    }
    bool Remove(const TKey& key)
    {
        const auto index = IndexOf(key);
        if (!index)
            return false;
        _list.erase(_list.begin() + static_cast<ptrdiff_t>(*index));
        _positions.reset();
        return true;
    }
    void Clear()
    {
        _list.clear();
        _positions.reset();
    }

    bool ContainsKey(const TKey& key) const { return IndexOf(key).has_value(); }
    bool TryGetValue(const TKey& key, TValue& value) const
    {
        const TValue* found = Find(key);
        value = found ? *found : TValue();
        return found;
    }

    int Count() const { return static_cast<int>(_list.size()); }
    std::vector<TKey> Keys() const
    {
        std::vector<TKey> keys;
        for (const Pair& pair : _list)
            keys.push_back(pair.Key);
        return keys;
    }
    std::vector<TValue> Values() const
    {
        std::vector<TValue> values;
        for (const Pair& pair : _list)
            values.push_back(pair.Value);
        return values;
    }
    auto begin() const { return _list.begin(); }
    auto end() const { return _list.end(); }

private:
    static bool IsAbsent(const TKey& key)
    {
        if constexpr (requires { key == nullptr; })
            return key == nullptr;
        else
            return false;
    }

    void OnAfterDeserialize()
    {
        std::erase_if(_list, [](const Pair& pair) { return IsAbsent(pair.Key); });
        _positions.reset();
    }

    void Append(const TKey& key, TValue value)
    {
        if (_positions)
            (*_positions)[key] = _list.size();
        _list.push_back({key, std::move(value)});
    }

    const TValue* Find(const TKey& key) const
    {
        const auto index = IndexOf(key);
        return index ? &_list[*index].Value : nullptr;
    }

    // If two pairs have the same key, the later one counts. Only data can contain such pairs.
    std::optional<size_t> IndexOf(const TKey& key) const
    {
        if (IsAbsent(key))
            return std::nullopt;
        if (!_positions)
        {
            _positions.emplace();
            for (size_t i = 0; i < _list.size(); ++i)
                (*_positions)[_list[i].Key] = i;
        }
        const auto found = _positions->find(key);
        return found == _positions->end() ? std::nullopt : std::optional(found->second);
    }

    std::vector<Pair> _list;
    mutable std::optional<std::unordered_map<TKey, size_t>> _positions; // made at the first look-up
};

} // namespace velk
