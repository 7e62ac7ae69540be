#pragma once

namespace game
{

// Puts the chest that asks for a code on the board.
class ICodeChest
{
public:
    virtual ~ICodeChest() = default;
    virtual double OfferedDiamonds() const = 0; // 0 for other rewards
};

} // namespace game
