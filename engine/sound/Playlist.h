#pragma once

#include <cstddef>
#include <random>
#include <vector>

namespace engine::sound
{

// The order of the music, shuffled again and again: every piece plays once before any is repeated, and none
// twice in a row.
class Playlist
{
public:
    explicit Playlist(unsigned seed) : _random(seed) {}

    void Restart(size_t count);
    size_t Next(); // the index of a piece; there must be one

private:
    std::mt19937 _random;
    std::vector<size_t> _order;
    size_t _next = 0;
    size_t _last = 0; // the last piece played; not a valid index at first
};

} // namespace engine::sound
