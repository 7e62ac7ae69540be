#include "framework/core/EndOfFrameQueue.h"

#include <algorithm>

namespace velk
{

bool EndOfFrameQueue::Entry::operator==(const Entry& other) const
{
    if (Source || other.Source)
        return Source == other.Source;
    return LinkedObject.Get() == other.LinkedObject.Get() && Callback == other.Callback;
}

void EndOfFrameQueue::Add(Signal<>& signal, Tracked* owner)
{
    Add(_signals, {&signal, [&signal] { signal.Dispatch(); }, owner});
}

void EndOfFrameQueue::Add(Action<> callback, Tracked* linkedObject)
{
    if (!callback.IsEmpty())
        Add(_callbacks, {nullptr, std::move(callback), linkedObject});
}

void EndOfFrameQueue::Add(Entries& entries, Entry entry)
{
    if (Contains(entries, entry))
        return;
    entries.push_back(std::move(entry));
    SetEndOfFrameCallbackEnabled(true);
}

bool EndOfFrameQueue::Remove(Entries& entries, const Entry& entry)
{
    auto found = std::ranges::find(entries, entry);
    if (found == entries.end())
        return false;
    *found = {}; // the queue may be running: nobody changes place

    if (std::ranges::all_of(_signals, &Entry::IsEmpty) && std::ranges::all_of(_callbacks, &Entry::IsEmpty))
        SetEndOfFrameCallbackEnabled(false);
    return true;
}

bool EndOfFrameQueue::Contains(const Entries& entries, const Entry& entry)
{
    return std::ranges::find(entries, entry) != entries.end();
}

void EndOfFrameQueue::OnEndOfFrame()
{
    Run(_signals);
    Run(_callbacks);
    SetEndOfFrameCallbackEnabled(false);
}

// Entries stay until all have run, so that one which adds itself again isn't called for ever.
void EndOfFrameQueue::Run(Entries& entries)
{
    for (size_t i = 0; i < entries.size(); ++i)
    {
        try
        {
            Action<>(entries[i].Callback)();
        }
        catch (...)
        {
            engine::detail::LogCallbackError("End of frame", std::current_exception());
        }
    }
    entries.clear();
}

} // namespace velk
