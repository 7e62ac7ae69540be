#pragma once

// Attributes of the values that a panel lists.
namespace devtools
{

struct NumberRangeAttribute
{
    double Min, Max;
};

struct IncrementAttribute
{
    double Increment; // of one step up or down
};

struct SortAttribute
{
    int SortPriority;
};

} // namespace devtools
