#pragma once

#include "engine/core/Delegate.h"
#include "game/Framework.h"

namespace game
{

// Who speaks first: whoever needs fewer quiet frames. A window that closes may open the next one itself, or
// queue it in the first quiet frame.
class QuietFrames
{
public:
    static constexpr int BeforePopUp = 2;
    static constexpr int BeforeTutorial = 2; // and while a pop-up waits, the board isn't free
    static constexpr int BeforeAnnouncement = 3;
    static constexpr int BeforeBanner = 4; // a tutorial that begins with the same quest comes first

    explicit QuietFrames(int needed) : _needed(needed) {}
    // Asked in each frame: the others count from the last noise.
    bool HavePassed(bool isQuiet)
    {
        _passed = isQuiet ? _passed + 1 : 0;
        return _passed >= _needed;
    }

private:
    int _needed;
    int _passed = 0;
};

// Who has the word, and whether somebody may take it. Whoever speaks to the player unasked asks here, and
// adds only what is his own: else two speak at once, or one beneath an ad.
//
// What comes by itself, beside new units and levels (announcements, maps, offers, other games), also leaves
// the player in peace for a minute.
class Interruptions
{
public:
    // An announcement, a report, or a tutorial that waits for one touch. Ads wait for their end.
    static bool IsSomebodySpeaking();

    // For new levels and what was earned, which announcements and tutorials make way for: no window, ad,
    // change of modes or report.
    static bool MayPopUp();
    // For what has its turn already, or belongs to the board: nor does anybody speak, or a window wait.
    static bool IsBoardFree();
    // For all others: nor does anybody else wait for his turn.
    static bool MaySpeak();

    static bool IsOneDue();
    // One has come or gone.
    static void Note();
    // Nobody speaks until the player has seen the new world.
    static void LetLookRound();
    // Comes at once, or behind the first window or ad that closes when one is due, in the same mode: in the
    // middle of play it would meet touches that are meant for the board. `come` says false when that is no
    // news any more; then the next one has its turn.
    static void InTurn(Func<bool> come);
};

} // namespace game
