#pragma once

#include <string>

#include "engine/core/Signal.h"

namespace engine
{

// Plays one video in its rectangle, over and over. Components implement it: fields refer to it as
// `Ref<IVideoPlayer>`. It never becomes ready or reports an error inside the call that caused it.
class IVideoPlayer
{
public:
    virtual ~IVideoPlayer() = default;

    virtual const std::string& Address() const = 0;
    // The new video must be prepared first.
    virtual void SetAddress(std::string address) = 0;

    virtual void Prepare() = 0;
    virtual bool IsPrepared() const = 0;

    // Continues where it was paused. Prepares the video first if that hasn't been done.
    virtual void Play() = 0;
    virtual void Pause() = 0;
    virtual bool IsPlaying() const = 0;

    virtual Signal<std::string>& OnError() = 0;
};

} // namespace engine
