#pragma once

namespace engine
{

class IVibrator
{
public:
    virtual ~IVibrator() = default;
    virtual void Vibrate(int milliseconds) = 0;
};

} // namespace engine
