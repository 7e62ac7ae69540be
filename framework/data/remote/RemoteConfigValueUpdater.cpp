#include "framework/data/remote/RemoteConfigValueUpdater.h"

namespace velk
{

void RemoteConfigValueUpdater::Describe(TypeBuilder<RemoteConfigValueUpdater>& type)
{
    type.Field("remoteId", &RemoteConfigValueUpdater::_remoteId)
        .Field("remoteKeyTree", &RemoteConfigValueUpdater::_remoteKeyTree);
}

bool RemoteConfigValueUpdater::GetJson(std::string& json) const
{
    RemoteConfigValue part;
    const bool found = Resolve(RemoteConfigFetcher::GetValueImmediately(_remoteId), part);
    json = part.StringValue();
    return found;
}

bool RemoteConfigValueUpdater::Resolve(const RemoteConfigValue& whole, RemoteConfigValue& part) const
{
    if (whole.HasValue() && whole.TryGetChildValue(_remoteKeyTree, part) && part.HasValue())
        return true;
    part = RemoteConfigValue();
    return false;
}

} // namespace velk
