#include "engine/sound/Playlist.h"

#include <algorithm>
#include <utility>

namespace engine::sound
{

void Playlist::Set(std::vector<std::shared_ptr<const Clip>> clips)
{
    std::erase(clips, nullptr);
    _clips = std::move(clips);
    _next = _clips.size();
}

std::shared_ptr<const Clip> Playlist::Next()
{
    if (_clips.empty())
        return nullptr;
    if (_next == _clips.size())
    {
        const auto last = _clips.back();
        std::ranges::shuffle(_clips, _random);
        if (_clips.size() > 1 && _clips.front() == last)
            std::swap(_clips.front(), _clips.back());
        _next = 0;
    }
    return _clips[_next++];
}

} // namespace engine::sound
