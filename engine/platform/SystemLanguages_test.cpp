#include <cstdlib>
#include <map>

#include <gmock/gmock.h>

#include "engine/platform/SystemLanguages.h"

namespace engine::platform
{
namespace
{

using testing::ElementsAre;

// Restores the machine's own settings afterwards.
class SystemLanguagesTest : public testing::Test
{
protected:
    SystemLanguagesTest()
    {
        for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG", "LANGUAGE"})
        {
            const char* value = std::getenv(name);
            _before[name] = value ? value : "";
        }
    }
    ~SystemLanguagesTest() override { Set(_before); }

    static std::vector<std::string> LanguagesFor(const std::string& all, const std::string& lang,
                                                 const std::string& preferred = "")
    {
        Set({{"LC_ALL", all}, {"LC_MESSAGES", ""}, {"LANG", lang}, {"LANGUAGE", preferred}});
        return SystemLanguages();
    }

private:
    static void Set(const std::map<std::string, std::string>& values)
    {
        for (const auto& [name, value] : values)
            value.empty() ? unsetenv(name.c_str()) : setenv(name.c_str(), value.c_str(), 1);
    }

    std::map<std::string, std::string> _before;
};

} // namespace

TEST_F(SystemLanguagesTest, AreReadFromTheLocaleVariables)
{
    EXPECT_THAT(LanguagesFor("", "de_DE.UTF-8"), ElementsAre("de"));
    EXPECT_THAT(LanguagesFor("ar_EG", "de_DE.UTF-8"), ElementsAre("ar"));
    EXPECT_THAT(LanguagesFor("", "fr_CH.UTF-8@euro", "fr_CH:de"), ElementsAre("fr", "de", "fr"));
    for (const char* none : {"", "C", "POSIX"})
        EXPECT_THAT(LanguagesFor("", none, "de"), ElementsAre()) << none;
}

} // namespace engine::platform
