#pragma once

#include <string>
#include <vector>

namespace velk
{

// A price and what it bought lie in different files. They reach the disk together or not at all, wherever
// the game is killed: all are first written into one file beside them, from which the next start goes on.
class SaveFiles
{
public:
    struct File
    {
        std::string Path;
        std::string Content;
        std::string Error; // after `Write`: why it isn't on the disk
    };

    // On the storage thread. One file's failure leaves the others to be written.
    static void Write(std::vector<File>& files);
    // What the last run was killed in the middle of. Once, before anything is read.
    static void FinishInterrupted(const std::string& folder);
};

} // namespace velk
