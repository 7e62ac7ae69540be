#pragma once

#include <vector>

#include "framework/core/Handlers.h"

namespace velk
{

// Signals, then callbacks, that wait for the end of the frame, each at most once. What is added while
// they run still runs in the same pass, unless it did already: then its next turn is in the next frame.
class EndOfFrameQueue : public AEndOfFrameHandler
{
public:
    EndOfFrameQueue() { SetEndOfFrameCallbackEnabled(false); }

    // `owner` holds the signal; none for run-wide ones.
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
        Over,
        Now,
        NextFrame
    };
    struct Entry
    {
        const Signal<>* Source = nullptr; // none for callbacks
        Action<> Callback;
        // Tells equal callbacks apart; of signals it keeps the memory they live in.
        Keep<Tracked> LinkedObject;
        EndOfFrameQueue::Turn Turn = Turn::Over;

        bool IsFor(const Entry& other) const; // the same signal or callback
    };
    using Entries = std::vector<Entry>;

    void Add(Entries& entries, Entry entry);
    bool Remove(Entries& entries, const Entry& entry);
    static Entries::const_iterator Find(const Entries& entries, const Entry& entry); // that waits
    static bool Contains(const Entries& entries, const Entry& entry)
    {
        return Find(entries, entry) != entries.end();
    }
    static void Run(Entries& entries);

    Entries _signals, _callbacks;
    bool _isRunning = false;
};

} // namespace velk
