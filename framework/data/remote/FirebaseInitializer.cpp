#include "framework/data/remote/FirebaseInitializer.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Signal.h"
#include "engine/services/Device.h"
#include "engine/services/IRemoteBackend.h"
#include "framework/core/AGame.h"

namespace velk
{
namespace
{

struct Gate
{
    bool HasStarted = false;
    AvailabilityState State = AvailabilityState::Uninitialized;
    std::vector<Action<bool>> Waiting;
};
RunStatic<Gate> TheGate;

void AnswerWaiting()
{
    for (const Action<bool>& callback : std::exchange(TheGate->Waiting, {}))
    {
        try
        {
            callback(TheGate->State == AvailabilityState::Initialized);
        }
        catch (...)
        {
            engine::detail::LogCallbackError("FirebaseInitializer", std::current_exception());
        }
    }
}

} // namespace

void FirebaseInitializer::DoWhenInitialized(Action<bool> callback)
{
    if (TheGate->State != AvailabilityState::Uninitialized)
    {
        callback(TheGate->State == AvailabilityState::Initialized);
        return;
    }
    TheGate->Waiting.push_back(std::move(callback));
    Initialize();
}

AvailabilityState FirebaseInitializer::InitState()
{
    return TheGate->State;
}

void FirebaseInitializer::Initialize()
{
    if (std::exchange(TheGate->HasStarted, true))
        return;
    Device<IRemoteBackend>().Gate(
        [](bool isAvailable)
        {
            TheGate->State = isAvailable ? AvailabilityState::Initialized : AvailabilityState::Failed;
            AGame::AddEOFCallback([] { AnswerWaiting(); });
        });
}

} // namespace velk
