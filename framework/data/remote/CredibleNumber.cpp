#include "framework/data/remote/CredibleNumber.h"

#include <algorithm>
#include <functional>
#include <unordered_set>

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "framework/data/remote/RemoteConfigValue.h"

namespace velk
{
namespace
{

RunStatic<std::unordered_set<std::string>> ReportedNames;

} // namespace

void LogRejectedValue(const std::string& name, const std::string& reason)
{
    if (ReportedNames->insert(name).second)
        log::Warning("[RemoteConfigValue] \"{}\" {}; ignoring it", name, reason);
}

void ReadCredibleHours(const std::string& name, const RemoteConfigValue& value, std::vector<int>& hours)
{
    std::vector<int> remote;
    if (!value.TryGetTypedValue(remote))
        return;
    const bool areInOrder = std::ranges::adjacent_find(remote, std::greater_equal<>()) == remote.end();
    if (!remote.empty() && areInOrder && remote.front() >= 0 && remote.back() < 24)
        hours = std::move(remote);
    else
        LogRejectedValue(name, "isn't a list of hours from 0 to 23 in ascending order");
}

} // namespace velk
