#pragma once

#include "engine/core/Delegate.h"
#include "game/Framework.h"

namespace game
{

// Decides what appears first: whatever needs fewer quiet frames. A window that closes may open the next one
// itself, or queue it in the first quiet frame.
class QuietFrames
{
public:
    static constexpr int BeforePopUp = 2;
    static constexpr int BeforeTutorial = 2; // and while a pop-up waits, the board isn't free
    static constexpr int BeforeAnnouncement = 3;
    static constexpr int BeforeBanner = 4; // a tutorial that begins with the same quest comes first

    explicit QuietFrames(int needed) : _needed(needed) {}
    // Call this in each frame: it counts the quiet frames since the last one that wasn't. While the player is
    // dragging something, no frame is quiet.
    bool HavePassed(bool isQuiet);

private:
    int _needed;
    int _passed = 0;
};

// Knows whether something is being shown to the player, and whether something else may be. Code that shows
// anything unasked checks here, and adds only conditions of its own: otherwise two things appear at once, or
// one beneath an ad.
//
// Things that appear by themselves (announcements, maps, offers, other games, but not new units and levels)
// also start a cooldown of a minute.
class Interruptions
{
public:
    // Also true while an ad or its reward is about to come. What the player should see must wait.
    static bool IsAdOnScreen();
    // True during an announcement, a report, or a tutorial that waits for one touch. Ads wait for their end.
    static bool IsAnnouncementShowing();
    // True while the player is shown what they have won, which covers everything else.
    static bool IsRewardShowing();
    // True until the last new level has been celebrated, also while its bar is still filling.
    static bool IsLevelUpDue();

    // For new levels and earnings, which take precedence over announcements and tutorials: true if there is
    // no window, ad, mode change or report.
    static bool CanShowPopUp();
    // True while the player holds something that can be dragged. A window that opened now would take it from
    // them.
    static bool IsPlayerDragging();
    // For things whose turn has come, or that belong to the board: also requires that nothing else is being
    // shown and no window is waiting.
    static bool IsBoardFree();
    // For announcements and reports: also requires that no reward is being shown.
    static bool CanAnnounce();
    // For everything else: also requires that nothing else is waiting for its turn.
    static bool CanInterrupt();

    static bool IsCooldownOver();
    // Call this when an interruption begins or ends.
    static void StartCooldown();
    // Keeps everything quiet until the player has seen the new world.
    static void StartQuietPeriod();
    // Calls `show` at once, or behind a pop-up that is already waiting. During the cooldown, calls it after
    // the first window or ad that closes once that is over: in the middle of play it would catch touches that
    // are meant for the board. It always waits for the mode in which it was queued. `show` returns false if
    // there is no longer a reason to interrupt; then the next one has its turn.
    static void Enqueue(Func<bool> show);
};

} // namespace game
