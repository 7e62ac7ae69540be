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

using Made = std::shared_ptr<void>;

template <class I, class Local>
Made Make()
{
    return std::shared_ptr<I>(std::make_shared<Local>());
}

Made MakeHttp()
{
    return LocalSettings::Of("http")["online"].Or(false) ? Make<IHttp, CurlHttp>() : Make<IHttp, LocalHttp>();
}

// The stand-in of every interface. The ad network's comes with the services of the game.
struct Entry
{
    std::type_index Interface;
    Made (*Make)();
};
const std::vector<Entry>& LocalDevices()
{
    static const std::vector<Entry> entries = {
        {typeid(IAppHost), Make<IAppHost, LocalAppHost>},
        {typeid(IScreenInfo), Make<IScreenInfo, LocalScreenInfo>},
        {typeid(IVibrator), Make<IVibrator, LocalVibrator>},
        {typeid(ILinks), Make<ILinks, LocalLinks>},
        {typeid(IPackageQuery), Make<IPackageQuery, LocalPackageQuery>},
        {typeid(IShare), Make<IShare, LocalShare>},
        {typeid(INetwork), Make<INetwork, LocalNetwork>},
        {typeid(IHttp), MakeHttp},
        {typeid(IDeviceId), Make<IDeviceId, LocalDeviceId>},
        {typeid(IRemoteBackend), Make<IRemoteBackend, LocalRemoteBackend>},
        {typeid(IAnalyticsSink), Make<IAnalyticsSink, LocalAnalyticsSink>},
        {typeid(IAttribution), Make<IAttribution, LocalAttribution>},
        {typeid(ILocalNotifications), Make<ILocalNotifications, LocalNotifications>},
        {typeid(IPush), Make<IPush, LocalPush>},
        {typeid(IGamingCore), Make<IGamingCore, LocalGamingCore>},
        {typeid(IWatchdog), Make<IWatchdog, LocalWatchdog>},
    };
    return entries;
}

struct Devices
{
    std::unordered_map<std::type_index, Made> InUse;
    std::vector<Made> Replaced; // their answers may still be on the way
};
RunStatic<Devices> TheDevices;

} // namespace

void* detail::FindDevice(std::type_index type)
{
    Made& device = TheDevices->InUse[type];
    if (!device)
        for (const Entry& entry : LocalDevices())
            if (entry.Interface == type)
                device = entry.Make();
    if (!device)
        throw NullReference(std::string("Nothing stands behind ") + type.name());
    return device.get();
}

void detail::SetDevice(std::type_index type, std::shared_ptr<void> implementation)
{
    Made& device = TheDevices->InUse[type];
    if (device)
        TheDevices->Replaced.push_back(std::move(device));
    device = std::move(implementation);
}

} // namespace engine
