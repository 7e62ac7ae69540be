#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

struct Size
{
    static void Describe(TypeBuilder<Size>& type);

    int Width = 0, Height = 0;

    int Length() const { return Width * Height; }
    bool Contains(int x, int y) const { return x >= 0 && x < Width && y >= 0 && y < Height; }
    std::string ToString() const; // "(3, 2)"

    friend bool operator==(const Size&, const Size&) = default;
};

struct MinMaxPair
{
    static void Describe(TypeBuilder<MinMaxPair>& type);

    float Min = 0, Max = 0;

    float Length() const { return Max - Min; }
    // They differ if `Min` is above `Max`: the first tests `Min` first.
    float Clamp(float value) const { return value < Min ? Min : value > Max ? Max : value; }
    float Limit(float value) const { return value > Max ? Max : value < Min ? Min : value; }
    float RandomValue() const; // both ends are possible

    friend bool operator==(const MinMaxPair&, const MinMaxPair&) = default;
};

enum class AmountType
{
    Absolute,
    Relative
};

// An absolute amount, or a fraction of something.
struct Amount
{
    static void Describe(TypeBuilder<Amount>& type);

    Amount() = default;
    Amount(AmountType type, float value) : Type(type) { SetValue(value); }

    AmountType Type = AmountType::Absolute;
    float AbsoluteValue = 0, RelativeValue = 0;

    float Value() const { return Type == AmountType::Absolute ? AbsoluteValue : RelativeValue; }
    void SetValue(float value) { (Type == AmountType::Absolute ? AbsoluteValue : RelativeValue) = value; }
};

} // namespace velk
