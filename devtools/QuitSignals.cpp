#include "devtools/QuitSignals.h"

#include <atomic>
#include <csignal>

namespace devtools
{
namespace
{

std::atomic<bool> HasReceivedSignal = false;
static_assert(std::atomic<bool>::is_always_lock_free, "signal handlers may touch nothing else");

} // namespace

void QuitSignals::Listen()
{
    struct sigaction action = {};
    action.sa_handler = [](int) { HasReceivedSignal = true; };
    action.sa_flags = SA_RESETHAND; // and no SA_RESTART: the driver stops waiting for a command
    for (const int signal : {SIGINT, SIGTERM, SIGHUP})
        sigaction(signal, &action, nullptr);
    std::signal(SIGPIPE, SIG_IGN); // a closed reader must not end the game without saving
}

bool QuitSignals::WasReceived()
{
    return HasReceivedSignal;
}

} // namespace devtools
