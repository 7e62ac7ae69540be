#include "framework/data/storage/LoadingUtility.h"

#include <deque>

#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

struct Request
{
    Ref<ADataStorage> Storage;
    Action<> OnFinished;
};

// The first one is under way.
RunStatic<std::deque<Request>> Requests;

void StartFirst();

void Finish()
{
    Action<> onFinished = Requests->front().OnFinished;
    Requests->pop_front();
    StartFirst();
    onFinished();
}

void OnLoaded()
{
    ADataStorage& storage = *Requests->front().Storage;
    if (storage.SaveFileExists() || !storage.SaveAsync([] { Finish(); }))
        Finish();
}

void StartFirst()
{
    while (!Requests->empty() && !Requests->front().Storage->LoadAsync([] { OnLoaded(); }))
        Requests->pop_front(); // busy or disposed: nobody is told
}

} // namespace

void LoadingUtility::Load(Ref<ADataStorage> storage, Action<> onFinished)
{
    Requests->push_back({std::move(storage), std::move(onFinished)});
    if (Requests->size() == 1)
        StartFirst();
}

int LoadingUtility::NumProcessesRunning()
{
    return Requests->empty() ? 0 : 1;
}

} // namespace velk
