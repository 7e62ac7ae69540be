#include "engine/core/Tracked.h"

#include <vector>

#include "engine/core/Routine.h"

namespace engine
{
namespace
{

// Never destroyed, as references in other statics may be released later.
struct Pool
{
    std::vector<detail::Life*> Free;
    std::vector<detail::Life*> Queue;
};

Pool& ThePool()
{
    static Pool& pool = *new Pool;
    return pool;
}

bool IsUnused(const detail::Life& life)
{
    return life.Keepers == 0 && (life.Gone || life.Owners == 0);
}

} // namespace

namespace detail
{

Life* NewLife(Tracked* object)
{
    auto& free = ThePool().Free;
    Life* life = nullptr;
    if (free.empty())
        life = new Life;
    else
    {
        life = free.back();
        free.pop_back();
        *life = Life();
    }
    life->Object = object;
    return life;
}

void FreeLife(Life* life)
{
    ThePool().Free.push_back(life);
}

void QueueForSweep(Life* life)
{
    if (life->Queued || !life->Object)
        return;
    life->Queued = true;
    Watch(life);
    ThePool().Queue.push_back(life);
}

} // namespace detail

Tracked::~Tracked()
{
    _life->Gone = true;
    _life->Object = nullptr;
    if (_life->Watchers == 0)
        detail::FreeLife(_life);
}

void SweepMemory()
{
    // Deleting an object or a routine releases what it held, which may join the queue in turn.
    auto& queue = ThePool().Queue;
    while (detail::SweepRoutines() || !queue.empty())
    {
        for (size_t i = 0; i < queue.size(); ++i)
        {
            detail::Life* life = queue[i];
            life->Queued = false;
            if (life->Object && IsUnused(*life))
                delete life->Object;
            detail::Unwatch(life);
        }
        queue.clear();
    }
}

} // namespace engine
