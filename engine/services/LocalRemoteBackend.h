#pragma once

#include <map>

#include "engine/base/Json.h"
#include "engine/services/IRemoteBackend.h"

namespace engine
{

// Remote configuration from files: `remote/*.json` of the content, then the file that the section "remote"
// names, then what was set for the next start. The later value counts.
//
// Like a real one it asks no network while it has values of the age that was named, or of the last 12 hours.
// Here only their time is kept: what a developer changes meanwhile counts at the next start.
class LocalRemoteBackend : public IRemoteBackend
{
public:
    void Gate(Action<bool> done) override;
    void Fetch(std::optional<double> cacheAgeSeconds, Action<bool> done) override;
    void Activate(Action<bool> done) override;
    std::vector<std::string> Keys() override;
    std::string Text(const std::string& key) override;

    // Kept in the data folder. Null takes the value back.
    static void SetForNextStart(const std::string& key, const Json& value);

private:
    using Values = std::map<std::string, std::string>;
    static Values ReadValues();

    Values _fetched;
    Values _active;
};

} // namespace engine
