#include "services/platform/GameServicesInitializer.h"

#include "engine/services/Device.h"
#include "engine/services/IGamingCore.h"
#include "engine/services/IWatchdog.h"

namespace velk
{
namespace
{

constexpr const char* TELEMETRY_DISABLED_KEY = "telemetry_disabled";

} // namespace

void GameServicesInitializer::Describe(TypeBuilder<GameServicesInitializer>& type)
{
    type.Base<AServiceManager<GameServicesInitializer>>().Field("disableTelemetry",
                                                                &GameServicesInitializer::_DisableTelemetry);
}

void GameServicesInitializer::OnCreate()
{
    AServiceManager::OnCreate();
    std::map<std::string, bool> options;
    if (_DisableTelemetry)
        options[TELEMETRY_DISABLED_KEY] = true;
    Device<IGamingCore>().Start(options, {this, &GameServicesInitializer::OnStarted});
}

void GameServicesInitializer::OnStarted(bool ok)
{
    _initializeState = ok ? State::Initialized : State::FailedToInitialize;
    if (_initializeResultPromise)
        _initializeResultPromise->Resolve(_initializeState);
}

Ref<Promise<GameServicesInitializer::State>> GameServicesInitializer::InitializeResultPromise()
{
    if (!_initializeResultPromise)
        _initializeResultPromise = Make<Promise<State>>();
    if (_initializeState != State::Uninitialized)
        _initializeResultPromise->Resolve(_initializeState);
    return _initializeResultPromise;
}

void PreemptANRs::OnCreate()
{
    Component::OnCreate();
    Device<IWatchdog>().Create();
    Device<IWatchdog>().Start();
}

void PreemptANRs::OnFrame()
{
    if (!Device<IWatchdog>().GetReport().empty())
        Device<IWatchdog>().ReportSent();
}

void PreemptANRs::OnDestroy()
{
    Device<IWatchdog>().Stop();
    Component::OnDestroy();
}

void PreemptANRs::OnTestButtonClicked()
{
    Device<IWatchdog>().Start();
    Device<IWatchdog>().StallMainThreadForTest();
}

} // namespace velk
