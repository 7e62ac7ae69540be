#pragma once

namespace game
{

// A unit that walks about stands still while a guide hand points at it.
class IHandTargetingListener
{
public:
    virtual ~IHandTargetingListener() = default;
    virtual void SetIsTargetedByHand(bool targeted) = 0;
};

} // namespace game
