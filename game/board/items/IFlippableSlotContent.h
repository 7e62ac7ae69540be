#pragma once

namespace game
{

// Looks the way it goes.
class IFlippableSlotContent
{
public:
    virtual ~IFlippableSlotContent() = default;
    virtual bool IsFlipped() const = 0; // shown as in a mirror
    virtual void SetLookDirection(bool right) = 0;
};

} // namespace game
