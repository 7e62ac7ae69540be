#pragma once

#include <map>

#include "engine/base/Json.h"
#include "engine/services/IRemoteBackend.h"

namespace engine
{

// Remote configuration from files: `remote/*.json` of the content, then the file that the section "remote"
// names, then what was set for the next start. Later values win.
//
// Like a real back-end, it doesn't ask the network while its values are younger than the given age,
// by default 12 hours. Only the time of fetching is stored here, so a developer's changes still count
// at the next start.
class LocalRemoteBackend : public IRemoteBackend
{
public:
    void Gate(Action<bool> done) override;
    void Fetch(std::optional<double> cacheAgeSeconds, Action<bool> done) override;
    void Activate(Action<bool> done) override;
    std::vector<std::string> Keys() override;
    std::string Text(const std::string& key) override;

    // Stored in the data folder. Null removes the value.
    static void SetForNextStart(const std::string& key, const Json& value);

private:
    using Values = std::map<std::string, std::string>;
    static Values ReadValues();

    Values _fetched;
    Values _active;
};

} // namespace engine
