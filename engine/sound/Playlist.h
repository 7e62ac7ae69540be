#pragma once

#include <memory>
#include <random>
#include <vector>

namespace engine::sound
{

struct Clip;

// Music in a shuffled order, for ever: every piece once before any comes again, and none twice in a row.
class Playlist
{
public:
    explicit Playlist(unsigned seed) : _random(seed) {}

    void Set(std::vector<std::shared_ptr<const Clip>> clips);
    std::shared_ptr<const Clip> Next(); // null: there is none

private:
    std::mt19937 _random;
    std::vector<std::shared_ptr<const Clip>> _clips;
    size_t _next = 0;
};

} // namespace engine::sound
