#include "engine/motion/TweenRecord.h"

#include <memory>

#include "engine/core/Signal.h"

namespace engine::detail
{
namespace
{

class TweenPool
{
public:
    // Never destroyed, because any static may hold a handle.
    static TweenPool& Instance()
    {
        static TweenPool& pool = *new TweenPool();
        return pool;
    }

    TweenRecord* Take()
    {
        if (_free.empty())
            Grow();
        TweenRecord* record = _free.back();
        _free.pop_back();
        return record;
    }

    void Return(TweenRecord* record) { _free.push_back(record); }

private:
    static constexpr size_t SlabSize = 128;

    void Grow()
    {
        _slabs.push_back(std::make_unique<TweenRecord[]>(SlabSize));
        _free.reserve(_slabs.size() * SlabSize);
        for (size_t i = SlabSize; i-- > 0;)
            _free.push_back(&_slabs.back()[i]);
    }

    std::vector<std::unique_ptr<TweenRecord[]>> _slabs;
    std::vector<TweenRecord*> _free;
};

// Releases everything that a finished tween refers to. Allocated memory is kept for the next one.
void Clean(TweenRecord& record)
{
    if (ATweenAccess* access = std::exchange(record.Access, nullptr))
    {
        if (static_cast<void*>(access) == record.Memory)
            access->~ATweenAccess();
        else
            delete access;
    }
    record.Handlers.clear();
    record.Elements.clear();
    record.EaseFunction = nullptr;
    Unwatch(std::exchange(record.Target, nullptr));
    Unwatch(std::exchange(record.MovedObject, nullptr));
}

void Recycle(TweenRecord& record)
{
    Release(record);
    auto handlers = std::move(record.Handlers);
    auto elements = std::move(record.Elements);
    record = TweenRecord();
    record.Handlers = std::move(handlers);
    record.Elements = std::move(elements);
    TweenPool::Instance().Return(&record);
}

} // namespace

TweenCall::TweenCall(TweenRecord& record) : _record(record)
{
    AddOwner(&record);
    ++record.ActiveCalls;
}

TweenCall::~TweenCall()
{
    if (--_record.ActiveCalls == 0 && _record.IsReleased)
        Clean(_record);
    RemoveOwner(&_record);
}

TweenRecord* NewTweenRecord()
{
    TweenRecord* record = TweenPool::Instance().Take();
    record->IsReleased = false;
    record->IsPlaying = true;
    return record;
}

void AddOwner(TweenRecord* record)
{
    if (record)
        ++record->Owners;
}

void RemoveOwner(TweenRecord* record)
{
    if (record && --record->Owners == 0)
        Recycle(*record);
}

void Release(TweenRecord& record)
{
    if (record.IsReleased)
        return;
    record.IsReleased = true;
    record.IsPlaying = false;
    ++record.Revision;
    for (TweenElement& element : record.Elements)
        if (TweenRecord* child = element.Child.Record())
        {
            child->Parent = nullptr;
            Release(*child);
        }
    if (record.ActiveCalls == 0)
        Clean(record);
}

void Fire(TweenRecord& record, TweenMoment moment)
{
    if (!record.HasHandlers)
        return;
    TweenCall call(record);
    // Handlers that are added meanwhile wait for the next time; removed ones leave an empty entry.
    for (size_t i = 0, count = record.Handlers.size(); i < count; ++i)
    {
        if (record.Handlers[i].Moment == moment)
            FireCallback(Action<>(record.Handlers[i].Call)); // a copy: the list may grow meanwhile
    }
}

void FireCallback(const Action<>& callback)
{
    try
    {
        callback();
    }
    catch (...)
    {
        LogCallbackError("Tween", std::current_exception());
    }
}

} // namespace engine::detail
