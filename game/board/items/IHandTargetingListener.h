#pragma once

namespace game
{

// Units that walk about implement this to stand still while a guide hand points at them.
class IHandTargetingListener
{
public:
    virtual ~IHandTargetingListener() = default;
    virtual void SetIsTargetedByHand(bool targeted) = 0;
};

} // namespace game
