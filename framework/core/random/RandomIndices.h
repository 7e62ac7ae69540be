#pragma once

#include <iterator>
#include <numeric>
#include <utility>
#include <vector>

#include "framework/core/random/IRandom.h"

namespace velk
{

// Gives each of the numbers 0 to length - 1 once, in random order, drawing as it goes.
template <class Index>
class BasicRandomIndexEnumerator
{
public:
    BasicRandomIndexEnumerator(Index length, IRandom& rng) : _indices(length > 0 ? length : 0), _rng(&rng)
    {
        Reset();
    }

    bool MoveNext()
    {
        if (_restLength <= 0)
            return false;
        const auto drawn = static_cast<size_t>(_rng->NextInt(0, _restLength));
        _current = _indices[drawn];
        _indices[drawn] = _indices[static_cast<size_t>(--_restLength)];
        return true;
    }
    int Current() const { return _current; }
    void Reset()
    {
        std::iota(_indices.begin(), _indices.end(), Index());
        _restLength = static_cast<int>(_indices.size());
        _current = 0;
    }

private:
    std::vector<Index> _indices;
    int _restLength = 0;
    Index _current = 0;
    IRandom* _rng;
};

// for (int index : RandomHelper::RandomIndexEnumerate(5)) ...
// Each pass draws a new order.
template <class Index>
class BasicRandomIndexEnumerable
{
public:
    using Enumerator = BasicRandomIndexEnumerator<Index>;

    BasicRandomIndexEnumerable(Index length, IRandom& rng) : _length(length), _rng(&rng) {}

    Enumerator GetEnumerator() const { return Enumerator(_length, *_rng); }

    class Iterator
    {
    public:
        explicit Iterator(Enumerator enumerator) : _enumerator(std::move(enumerator)) { ++*this; }
        int operator*() const { return _enumerator.Current(); }
        Iterator& operator++()
        {
            _isAtEnd = !_enumerator.MoveNext();
            return *this;
        }
        bool operator==(std::default_sentinel_t) const { return _isAtEnd; }

    private:
        Enumerator _enumerator;
        bool _isAtEnd = false;
    };
    Iterator begin() const { return Iterator(GetEnumerator()); }
    std::default_sentinel_t end() const { return {}; }

private:
    Index _length;
    IRandom* _rng;
};

using RandomIndexEnumerator = BasicRandomIndexEnumerator<int>;
using RandomIndexEnumerable = BasicRandomIndexEnumerable<int>;
using RandomUshortIndexEnumerator = BasicRandomIndexEnumerator<uint16_t>;
using RandomUshortIndexEnumerable = BasicRandomIndexEnumerable<uint16_t>;

} // namespace velk
