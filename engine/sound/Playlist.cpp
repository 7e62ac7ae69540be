#include "engine/sound/Playlist.h"

#include <algorithm>
#include <numeric>
#include <utility>

namespace engine::sound
{

void Playlist::Restart(size_t count)
{
    _order.resize(count);
    std::iota(_order.begin(), _order.end(), size_t(0));
    _next = _last = count;
}

size_t Playlist::Next()
{
    if (_next == _order.size())
    {
        std::ranges::shuffle(_order, _random);
        if (_order.size() > 1 && _order.front() == _last)
            std::swap(_order.front(), _order.back());
        _next = 0;
    }
    return _last = _order[_next++];
}

} // namespace engine::sound
