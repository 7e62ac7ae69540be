#pragma once

// What may be said about a value that a panel lists.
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
