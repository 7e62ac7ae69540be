#include <cstdio>

#include "devtools/ContentRules.h"
#include "devtools/GameRun.h"
#include "engine/base/Log.h"

// Says what is wrong with the content folder, as the tests do, without building them.
int main()
{
    devtools::Arguments arguments;
    arguments.Drive = true;
    devtools::GameRun game(arguments);
    game.StartEmpty();
    engine::log::SetPrinting(false);
    const std::vector<std::string> mistakes = devtools::FindContentMistakes();
    for (const std::string& mistake : mistakes)
        std::printf("%s\n", mistake.c_str());
    std::printf("%s\n", mistakes.empty() ? "The content is fine." : "Fix these lines.");
    return mistakes.empty() ? 0 : 1;
}
