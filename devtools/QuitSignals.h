#pragma once

namespace devtools
{

// Ctrl+C, a closed terminal and a polite `kill` let the game save and quit, as closing the window does. A
// second signal ends it immediately.
class QuitSignals
{
public:
    static void Listen();
    static bool WasReceived();
};

} // namespace devtools
