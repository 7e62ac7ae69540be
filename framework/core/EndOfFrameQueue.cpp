#include "framework/core/EndOfFrameQueue.h"

#include <algorithm>

namespace velk
{

bool EndOfFrameQueue::Entry::Matches(const Entry& other) const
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
    // An entry that has run in this pass waits for the next frame: two that add each other would never end.
    const bool hasRun = std::ranges::any_of(
        entries, [&](const Entry& other) { return other.Turn == Turn::Done && other.Matches(entry); });
    entry.Turn = hasRun ? Turn::NextFrame : Turn::Now;
    entries.push_back(std::move(entry));
    SetEndOfFrameCallbackEnabled(true);
}

EndOfFrameQueue::Entries::const_iterator EndOfFrameQueue::Find(const Entries& entries, const Entry& entry)
{
    return std::ranges::find_if(
        entries, [&](const Entry& other) { return other.Turn != Turn::Done && other.Matches(entry); });
}

bool EndOfFrameQueue::Remove(Entries& entries, const Entry& entry)
{
    const auto found = Find(entries, entry);
    if (found == entries.end())
        return false;
    if (_isRunning)
        entries[size_t(found - entries.begin())] = {}; // the others keep their positions
    else
        entries.erase(found);
    if (_signals.empty() && _callbacks.empty())
        SetEndOfFrameCallbackEnabled(false);
    return true;
}

void EndOfFrameQueue::OnEndOfFrame()
{
    _isRunning = true;
    Run(_signals);
    Run(_callbacks);
    _isRunning = false;
    for (Entries* entries : {&_signals, &_callbacks})
    {
        std::erase_if(*entries, [](const Entry& entry) { return entry.Turn == Turn::Done; });
        for (Entry& entry : *entries)
            entry.Turn = Turn::Now;
    }
    SetEndOfFrameCallbackEnabled(!_signals.empty() || !_callbacks.empty());
}

void EndOfFrameQueue::Run(Entries& entries)
{
    for (size_t i = 0; i < entries.size(); ++i)
    {
        if (entries[i].Turn != Turn::Now)
            continue;
        entries[i].Turn = Turn::Done;
        try
        {
            Action<>(entries[i].Callback)(); // a copy: the callback may add entries, which moves this one
        }
        catch (...)
        {
            engine::detail::LogCallbackError("End of frame", std::current_exception());
        }
    }
}

} // namespace velk
