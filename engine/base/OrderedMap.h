#pragma once

#include <stdexcept>
#include <unordered_map>
#include <utility>
#include <vector>

namespace engine
{

// A map that is iterated in the order of insertion: saves, lists of currencies and reports rely on it.
// Setting an existing key keeps its position.
template <class K, class V, class Hash = std::hash<K>>
class OrderedMap
{
public:
    using value_type = std::pair<K, V>;
    using mapped_type = V;
    using key_type = K;

    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }
    size_t size() const { return _entries.size(); }
    bool empty() const { return _entries.empty(); }
    void clear()
    {
        _entries.clear();
        _indices.clear();
    }

    auto find(const K& key) { return begin() + IndexOf(key); }
    auto find(const K& key) const { return begin() + IndexOf(key); }
    bool contains(const K& key) const { return _indices.contains(key); }

    V& operator[](const K& key)
    {
        auto [entry, isNew] = _indices.try_emplace(key, _entries.size());
        if (isNew)
            _entries.emplace_back(key, V());
        return _entries[entry->second].second;
    }

    const V& at(const K& key) const
    {
        auto found = find(key);
        if (found == end())
            throw std::out_of_range("The given key was not present in the dictionary.");
        return found->second;
    }
    V& at(const K& key) { return const_cast<V&>(std::as_const(*this).at(key)); }

    // Returns false and changes nothing if the key is already present.
    bool Add(const K& key, V value)
    {
        if (!_indices.try_emplace(key, _entries.size()).second)
            return false;
        _entries.emplace_back(key, std::move(value));
        return true;
    }

    size_t erase(const K& key)
    {
        auto found = _indices.find(key);
        if (found == _indices.end())
            return 0;
        const size_t index = found->second;
        _indices.erase(found);
        _entries.erase(_entries.begin() + ptrdiff_t(index));
        for (size_t i = index; i < _entries.size(); ++i)
            _indices[_entries[i].first] = i;
        return 1;
    }

    friend bool operator==(const OrderedMap& a, const OrderedMap& b) { return a._entries == b._entries; }

private:
    ptrdiff_t IndexOf(const K& key) const
    {
        auto found = _indices.find(key);
        return ptrdiff_t(found == _indices.end() ? _entries.size() : found->second);
    }

    std::vector<value_type> _entries;
    std::unordered_map<K, size_t, Hash> _indices;
};

} // namespace engine
