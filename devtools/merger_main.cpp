#include <cstdio>
#include <iostream>

#include <fcntl.h>
#include <malloc.h>
#include <unistd.h>

#include "devtools/Play.h"
#include "devtools/QuitSignals.h"
#include "engine/base/Errors.h"
#include "engine/base/Files.h"

namespace
{

// If the game was started with closed standard streams, its messages would otherwise go to whatever is opened
// next: a save, or the connection to the screen.
void OpenClosedStreams()
{
    int opened = 0;
    do
        opened = open("/dev/null", O_RDWR);
    while (opened >= 0 && opened <= STDERR_FILENO);
    close(opened);
}

// Makes each picture return its memory to the system as soon as it is freed. The C library would soon keep
// such blocks, with gaps between them: some 15 MB for each live event that is visited.
void ReturnLargeBlocks()
{
#ifdef __GLIBC__
    constexpr int MinSize = 4 << 20; // bytes
    mallopt(M_MMAP_THRESHOLD, MinSize);
#endif
}

} // namespace

int main(int argc, char** argv)
{
    OpenClosedStreams();
    ReturnLargeBlocks();
    devtools::Arguments arguments;
    try
    {
        arguments = devtools::Arguments::Parse({argv + 1, argv + argc});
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
