#include <cstdio>
#include <iostream>

#include "devtools/Play.h"
#include "devtools/QuitSignals.h"
#include "engine/base/Errors.h"
#include "engine/base/Files.h"

int main(int count, char** words)
{
    devtools::Arguments arguments;
    try
    {
        arguments = devtools::Arguments::Parse({words + 1, words + count});
        if (arguments.Help)
        {
            std::cout << engine::files::Read("devtools/help.txt").value_or("See README.md\n");
            return 0;
        }
        arguments.CheckFiles();
    }
    catch (const engine::Error& error)
    {
        std::fprintf(stderr, "merger: %s\n", error.what());
        return 2;
    }
    devtools::QuitSignals::Listen();
    devtools::GameRun game(arguments);
    return arguments.Drive ? devtools::Drive(game) : devtools::Play(game, arguments);
}
