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
    std::vector<detail::ControlBlock*> Free;
    std::vector<detail::ControlBlock*> Queue;
};

Pool& GetPool()
{
    static Pool& pool = *new Pool;
    return pool;
}

bool IsUnused(const detail::ControlBlock& block)
{
    return block.Keepers == 0 && (block.Gone || block.Owners == 0);
}

} // namespace

namespace detail
{

ControlBlock* NewControlBlock(Tracked* object)
{
    auto& free = GetPool().Free;
    ControlBlock* block = nullptr;
    if (free.empty())
        block = new ControlBlock;
    else
    {
        block = free.back();
        free.pop_back();
        *block = ControlBlock();
    }
    block->Object = object;
    return block;
}

void FreeControlBlock(ControlBlock* block)
{
    GetPool().Free.push_back(block);
}

void QueueForSweep(ControlBlock* block)
{
    if (block->Queued || !block->Object)
        return;
    block->Queued = true;
    Watch(block);
    GetPool().Queue.push_back(block);
}

} // namespace detail

Tracked::~Tracked()
{
    _block->Gone = true;
    _block->Object = nullptr;
    if (_block->Watchers == 0)
        detail::FreeControlBlock(_block);
}

void SweepMemory()
{
    // Deleting an object or a routine releases what it held, which may join the queue in turn.
    auto& queue = GetPool().Queue;
    while (detail::SweepRoutines() || !queue.empty())
    {
        for (size_t i = 0; i < queue.size(); ++i)
        {
            detail::ControlBlock* block = queue[i];
            block->Queued = false;
            if (block->Object && IsUnused(*block))
                delete block->Object;
            detail::Unwatch(block);
        }
        queue.clear();
    }
}

} // namespace engine
