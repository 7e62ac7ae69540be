#pragma once

namespace game
{

// Slot content that faces the way it moves.
class IFlippableSlotContent
{
public:
    virtual ~IFlippableSlotContent() = default;
    virtual bool IsFlipped() const = 0; // mirrored
    virtual void SetLookDirection(bool right) = 0;
};

} // namespace game
