#pragma once

#include <vector>

#include "framework/core/Handlers.h"

namespace velk
{

// Signals and callbacks that wait for the end of the frame, each queued at most once; signals run first. What
// is added during the pass still runs in it. Signals added by a callback wait for the next frame, and so does
// whatever has already run.
class EndOfFrameQueue : public AEndOfFrameHandler
{
public:
    EndOfFrameQueue() { SetEndOfFrameCallbackEnabled(false); }

    // `owner` is the object that holds the signal, null for run-wide signals.
    void Add(Signal<>& signal, Tracked* owner);
    bool Remove(const Signal<>& signal) { return Remove(_signals, {&signal, {}, {}}); }
    bool Contains(const Signal<>& signal) const { return Contains(_signals, {&signal, {}, {}}); }

    void Add(Action<> callback, Tracked* linkedObject);
    bool Remove(const Action<>& callback, Tracked* linkedObject)
    {
        return Remove(_callbacks, {nullptr, callback, linkedObject});
    }
    bool Contains(const Action<>& callback, Tracked* linkedObject) const
    {
        return Contains(_callbacks, {nullptr, callback, linkedObject});
    }

    void OnEndOfFrame() override;

private:
    enum class Turn
    {
        Done,
        Now,
        NextFrame
    };
    struct Entry
    {
        const Signal<>* Source = nullptr; // null for callbacks
        Action<> Callback;
        // Tells equal callbacks apart. For a signal, it keeps the owner's memory valid.
        Keep<Tracked> LinkedObject;
        EndOfFrameQueue::Turn Turn = Turn::Done;

        bool Matches(const Entry& other) const; // the same signal or callback
    };
    using Entries = std::vector<Entry>;

    void Add(Entries& entries, Entry entry);
    bool Remove(Entries& entries, const Entry& entry);
    static Entries::const_iterator Find(const Entries& entries, const Entry& entry); // waiting entries only
    static bool Contains(const Entries& entries, const Entry& entry)
    {
        return Find(entries, entry) != entries.end();
    }
    static void Run(Entries& entries);

    Entries _signals, _callbacks;
    bool _isRunning = false;
};

} // namespace velk
