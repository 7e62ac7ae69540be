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

struct Availability
{
    bool HasStarted = false;
    AvailabilityState State = AvailabilityState::Uninitialized;
    std::vector<Action<bool>> Waiting;
};
RunStatic<Availability> TheAvailability;

void NotifyWaiting()
{
    for (const Action<bool>& callback : std::exchange(TheAvailability->Waiting, {}))
    {
        try
        {
            callback(TheAvailability->State == AvailabilityState::Initialized);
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
    if (TheAvailability->State != AvailabilityState::Uninitialized)
    {
        callback(TheAvailability->State == AvailabilityState::Initialized);
        return;
    }
    TheAvailability->Waiting.push_back(std::move(callback));
    Initialize();
}

AvailabilityState FirebaseInitializer::InitState()
{
    return TheAvailability->State;
}

void FirebaseInitializer::Initialize()
{
    if (std::exchange(TheAvailability->HasStarted, true))
        return;
    Device<IRemoteBackend>().Gate([](bool isAvailable) {
        TheAvailability->State = isAvailable ? AvailabilityState::Initialized : AvailabilityState::Failed;
        AGame::AddEOFCallback([] { NotifyWaiting(); });
    });
}

} // namespace velk
