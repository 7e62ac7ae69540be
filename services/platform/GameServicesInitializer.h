#pragma once

#include "engine/core/Promise.h"
#include "framework/core/AServiceManager.h"

namespace velk
{

// Starts the platform's gaming services once, and tells whoever waits how it went.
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

// Has the watchdog look after the main thread; what it reports is only acknowledged.
class PreemptANRs : public Component
{
public:
    void OnTestButtonClicked(); // stalls the game until there is a report

    void OnCreate() override;
    void OnFrame() override;
    void OnDestroy() override;
};

} // namespace velk
