#pragma once

namespace game
{

// Whoever walks about stands still while a guide hand points at him.
class IHandTargetingListener
{
public:
    virtual ~IHandTargetingListener() = default;
    virtual void SetIsTargetedByHand(bool targeted) = 0;
};

} // namespace game
