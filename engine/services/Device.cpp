#include "engine/services/Device.h"

#include <unordered_map>
#include <vector>

#include "engine/base/Errors.h"
#include "engine/core/RunStatic.h"
#include "engine/services/CurlHttp.h"
#include "engine/services/LocalAnswers.h"
#include "engine/services/LocalHttp.h"
#include "engine/services/LocalNotifications.h"
#include "engine/services/LocalRemoteBackend.h"
#include "engine/services/LocalServices.h"
#include "engine/services/LocalWatchdog.h"

namespace engine
{
namespace
{

using ServicePtr = std::shared_ptr<void>;

template <class I, class Local>
ServicePtr MakeService()
{
    return std::shared_ptr<I>(std::make_shared<Local>());
}

ServicePtr MakeHttp()
{
    return LocalSettings::Of("http")["online"].Or(false) ? MakeService<IHttp, CurlHttp>()
                                                         : MakeService<IHttp, LocalHttp>();
}

// The local stand-in for each interface, except the ad network's, which is part of the game's services.
struct DeviceEntry
{
    std::type_index Interface;
    ServicePtr (*Make)();
};

const std::vector<DeviceEntry>& LocalDevices()
{
    static const std::vector<DeviceEntry> entries = {
        {typeid(IAppHost), MakeService<IAppHost, LocalAppHost>},
        {typeid(IScreenInfo), MakeService<IScreenInfo, LocalScreenInfo>},
        {typeid(IVibrator), MakeService<IVibrator, LocalVibrator>},
        {typeid(ILinks), MakeService<ILinks, LocalLinks>},
        {typeid(IPackageQuery), MakeService<IPackageQuery, LocalPackageQuery>},
        {typeid(IShare), MakeService<IShare, LocalShare>},
        {typeid(INetwork), MakeService<INetwork, LocalNetwork>},
        {typeid(IHttp), MakeHttp},
        {typeid(IDeviceId), MakeService<IDeviceId, LocalDeviceId>},
        {typeid(IRemoteBackend), MakeService<IRemoteBackend, LocalRemoteBackend>},
        {typeid(IAnalyticsSink), MakeService<IAnalyticsSink, LocalAnalyticsSink>},
        {typeid(IAttribution), MakeService<IAttribution, LocalAttribution>},
        {typeid(ILocalNotifications), MakeService<ILocalNotifications, LocalNotifications>},
        {typeid(IPush), MakeService<IPush, LocalPush>},
        {typeid(IGamingCore), MakeService<IGamingCore, LocalGamingCore>},
        {typeid(IWatchdog), MakeService<IWatchdog, LocalWatchdog>},
    };
    return entries;
}

struct Devices
{
    std::unordered_map<std::type_index, ServicePtr> InUse;
    std::vector<ServicePtr> Replaced; // their answers may still be on the way
};
RunStatic<Devices> CurrentDevices;

} // namespace

void* detail::FindDevice(std::type_index type)
{
    ServicePtr& device = CurrentDevices->InUse[type];
    if (!device)
        for (const DeviceEntry& entry : LocalDevices())
            if (entry.Interface == type)
                device = entry.Make();
    if (!device)
        throw NullReference(std::string("There is no implementation of ") + type.name());
    return device.get();
}

void detail::SetDevice(std::type_index type, std::shared_ptr<void> implementation)
{
    ServicePtr& device = CurrentDevices->InUse[type];
    if (device)
        CurrentDevices->Replaced.push_back(std::move(device));
    device = std::move(implementation);
}

} // namespace engine
