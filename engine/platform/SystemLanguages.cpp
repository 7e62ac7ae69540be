#include "engine/platform/SystemLanguages.h"

#include <cstdlib>
#include <sstream>

namespace engine::platform
{
namespace
{

// "de_AT.UTF-8@euro"
std::string Locale()
{
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) // the first that is set counts
        if (const char* value = std::getenv(name); value && *value)
            return value;
    return {};
}

} // namespace

std::vector<std::string> SystemLanguages()
{
    const std::string locale = Locale();
    if (locale.empty() || locale == "C" || locale == "POSIX")
        return {}; // LANGUAGE is ignored then as well
    const char* preferred = std::getenv("LANGUAGE");
    std::istringstream all((preferred ? preferred : "") + (":" + locale));
    std::vector<std::string> languages;
    for (std::string one; std::getline(all, one, ':');)
        if (one = one.substr(0, one.find_first_of("_.@")); !one.empty())
            languages.push_back(one);
    return languages;
}

} // namespace engine::platform
