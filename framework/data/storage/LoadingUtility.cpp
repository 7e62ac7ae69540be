#include "framework/data/storage/LoadingUtility.h"

#include <deque>

#include "engine/core/RunStatic.h"
#include "framework/data/storage/StorageThread.h"

namespace velk
{
namespace
{

struct Request
{
    Ref<ADataStorage> Storage;
    Action<> OnFinished;
};

// The first one is being loaded.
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
    bool isSaving = false;
    try
    {
        isSaving = !storage.SaveFileExists() && storage.SaveAsync({});
    }
    catch (...)
    {
        engine::detail::LogCallbackError("LoadingUtility", std::current_exception());
    }
    if (isSaving)
        StorageThread::Run([] {}, &Finish);
    else
        Finish();
}

// The next step is queued behind the load on the storage thread, so it comes whatever happens to the store:
// if this queue stopped, so would the game's start.
void StartFirst()
{
    while (!Requests->empty() && !Requests->front().Storage->LoadAsync({}))
        Requests->pop_front(); // busy or disposed: no callback
    if (!Requests->empty())
        StorageThread::Run([] {}, &OnLoaded);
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
