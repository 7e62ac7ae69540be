#include <cstdio>
#include <iostream>

#include "devtools/Driver.h"
#include "devtools/Play.h"
#include "devtools/QuitSignals.h"
#include "engine/base/Errors.h"
#include "engine/base/Files.h"

namespace
{

// Answers are all that standard output gets, a line for each command.
int Drive(devtools::GameRun& game)
{
    devtools::Driver driver(game);
    devtools::AddAllCommands(driver);
    game.Start();
    std::string line;
    while (!driver.IsOver() && !devtools::QuitSignals::Came() && std::getline(std::cin, line))
        if (!line.empty())
            std::cout << driver.Answer(line) << std::endl;
    if (game.IsRunning())
        game.Quit();
    return 0;
}

} // namespace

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
    return arguments.Drive ? Drive(game) : devtools::Play(game, arguments);
}
