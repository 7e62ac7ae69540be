#pragma once

#include <string>

#include "engine/core/Signal.h"

namespace engine
{

// Shows one video in its rectangle, over and over. A component: fields refer to it as `Ref<IVideoPlayer>`.
// Neither readiness nor an error comes inside the call that caused it.
class IVideoPlayer
{
public:
    virtual ~IVideoPlayer() = default;

    virtual const std::string& Address() const = 0;
    // Another video must be prepared anew.
    virtual void SetAddress(std::string address) = 0;

    virtual void Prepare() = 0;
    virtual bool IsPrepared() const = 0;

    // Goes on where it was paused; prepares first when nobody did.
    virtual void Play() = 0;
    virtual void Pause() = 0;
    virtual bool IsPlaying() const = 0;

    virtual Signal<std::string>& OnError() = 0;
};

} // namespace engine
