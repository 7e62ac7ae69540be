#pragma once

#include "engine/core/Promise.h"
#include "framework/core/AServiceManager.h"

namespace velk
{

// Starts the platform's gaming services once, and reports the result to code that waits for it.
class GameServicesInitializer : public AServiceManager<GameServicesInitializer>
{
public:
    enum class State
    {
        Uninitialized = 0,
        Initialized = 1,
        FailedToInitialize = 2
    };

    static void Describe(TypeBuilder<GameServicesInitializer>& type);

    State InitializeState() const { return _initializeState; }
    Ref<Promise<State>> InitializeResultPromise();
    void OnCreate() override;

private:
    void OnStarted(bool ok);

    State _initializeState = State::Uninitialized;
    Ref<Promise<State>> _initializeResultPromise;
    bool _DisableTelemetry = false;
};

// Makes the watchdog monitor the main thread; its reports are only acknowledged.
class PreemptANRs : public Component
{
public:
    void OnTestButtonClicked(); // stalls the game until there is a report

    void OnCreate() override;
    void OnFrame() override;
    void OnDestroy() override;
};

} // namespace velk
