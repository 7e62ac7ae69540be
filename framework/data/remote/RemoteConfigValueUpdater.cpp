#include "framework/data/remote/RemoteConfigValueUpdater.h"

namespace velk
{

void RemoteConfigSource::Describe(TypeBuilder<RemoteConfigSource>& type)
{
    type.Field("remoteId", &RemoteConfigSource::_remoteId)
        .Field("remoteKeyTree", &RemoteConfigSource::_remoteKeyTree);
}

bool RemoteConfigSource::TryGetPart(RemoteConfigValue& part) const
{
    return Resolve(RemoteConfigFetcher::GetValueImmediately(_remoteId), part);
}

bool RemoteConfigSource::Resolve(const RemoteConfigValue& whole, RemoteConfigValue& part) const
{
    if (whole.HasValue() && whole.TryGetChildValue(_remoteKeyTree, part) && part.HasValue())
        return true;
    part = RemoteConfigValue();
    return false;
}

bool RemoteConfigValueUpdater::GetJson(std::string& json) const
{
    RemoteConfigValue part;
    const bool found = TryGetPart(part);
    json = part.StringValue();
    return found;
}

} // namespace velk
