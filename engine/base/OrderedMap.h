#pragma once

#include <stdexcept>
#include <unordered_map>
#include <utility>
#include <vector>

namespace engine
{

// A map that is iterated in the order of insertion: saves, lists of currencies and reports rely on it.
// Setting an existing key keeps its place.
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
        _places.clear();
    }

    auto find(const K& key) { return begin() + Place(key); }
    auto find(const K& key) const { return begin() + Place(key); }
    bool contains(const K& key) const { return _places.contains(key); }

    V& operator[](const K& key)
    {
        auto [place, isNew] = _places.try_emplace(key, _entries.size());
        if (isNew)
            _entries.emplace_back(key, V());
        return _entries[place->second].second;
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
        if (!_places.try_emplace(key, _entries.size()).second)
            return false;
        _entries.emplace_back(key, std::move(value));
        return true;
    }

    size_t erase(const K& key)
    {
        auto found = _places.find(key);
        if (found == _places.end())
            return 0;
        const size_t at = found->second;
        _places.erase(found);
        _entries.erase(_entries.begin() + ptrdiff_t(at));
        for (size_t i = at; i < _entries.size(); ++i)
            _places[_entries[i].first] = i;
        return 1;
    }

    friend bool operator==(const OrderedMap& a, const OrderedMap& b) { return a._entries == b._entries; }

private:
    ptrdiff_t Place(const K& key) const
    {
        auto found = _places.find(key);
        return ptrdiff_t(found == _places.end() ? _entries.size() : found->second);
    }

    std::vector<value_type> _entries;
    std::unordered_map<K, size_t, Hash> _places;
};

} // namespace engine
