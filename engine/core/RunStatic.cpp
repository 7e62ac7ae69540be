#include "engine/core/RunStatic.h"

#include <vector>

namespace engine
{
namespace
{

struct StaticEntry
{
    void* Owner;
    void (*Reset)(void*);
};

std::vector<StaticEntry>& Entries()
{
    static std::vector<StaticEntry>& entries = *new std::vector<StaticEntry>;
    return entries;
}

} // namespace

void detail::RegisterForReset(void* owner, void (*reset)(void*))
{
    Entries().push_back({owner, reset});
}

void ResetRunStatics()
{
    // A value's destructor may use another one, which then joins the list again.
    while (!Entries().empty())
    {
        StaticEntry entry = Entries().back();
        Entries().pop_back();
        entry.Reset(entry.Owner);
    }
}

} // namespace engine
