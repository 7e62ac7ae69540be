#include <cstdio>
#include <string_view>

#include "devtools/ContentRules.h"
#include "devtools/GameRun.h"
#include "devtools/buildserver/TeamCityServiceMessages.h"
#include "engine/base/Log.h"

// Reports what is wrong with the content folder, as the tests do, but without building them. With --teamcity
// it also tells a build server.
int main(int argc, char** argv)
{
    const bool isTeamCity = argc > 1 && std::string_view(argv[1]) == "--teamcity";
    devtools::Arguments arguments;
    arguments.Drive = true;
    devtools::GameRun game(arguments);
    game.StartEmpty();
    engine::log::SetPrinting(false);
    const std::vector<std::string> mistakes = devtools::FindContentMistakes();
    for (const std::string& mistake : mistakes)
        if (isTeamCity)
            devtools::TeamCityServiceMessages::MessageBuildProblem(mistake);
        else
            std::printf("%s\n", mistake.c_str());
    std::printf("%s\n", mistakes.empty() ? "The content is fine." : "Fix these lines.");
    return mistakes.empty() ? 0 : 1;
}
