#pragma once

#include <limits>

#include "engine/motion/Tween.h"
#include "engine/ui/Text.h"
#include "framework/view/progress/DeltaProgressBarView.h"
#include "game/economy_ui/level/LevelUpContext.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

class ProfileLevelUpSequenceAction;
struct EventNewUnitLevelWindowClosed;

// Shows the player's level and the experience towards the next. It lags behind the economy: each level is
// filled, celebrated and rewarded here, one after the other. Levels that weren't shown before the game closed
// are shown at the next start.
class PlayerProgressDisplay : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<PlayerProgressDisplay>& type);

    void AddXP(int xp);
    void SetPaused(bool paused);
    Tween RunningSequence() const { return _sequenceQueue.empty() ? Tween() : _sequenceQueue.front(); }

protected:
    void Initialize() override;
    void ResetState() override;

private:
    void EnqueueLevelReached(int level);
    void Enqueue(const Tween& sequence, bool isInterruptable);
    void OnSequenceComplete();
    void OnApplicationQuit() { _isQuitting = true; }
    void OnNewUnitSeen(const EventNewUnitLevelWindowClosed& event);
    void ShowNewLevel(int level);
    void OnLevelUpClosed(int level);
    void Reward(int level);
    bool HasPlayedSinceNewUnit() const;
    int NeededXP() const; // of the level that is shown
    float ShownFill() const;
    void SetFills(float fill);
    Tween TweenDelta(float fill) const;
    Tween TweenMain(float fill) const;

    Ref<ABaseDeltaProgressBarView> _progressBarView;
    Ref<AText> _levelText;

    std::vector<Tween> _sequenceQueue;              // the first one runs
    Ref<ProfileLevelUpSequenceAction> _celebration; // one at a time: the bar waits for it
    bool _isLastEnqueuedSequenceInterruptable = false;
    bool _isPaused = false;   // while a new level is celebrated
    bool _isQuitting = false; // windows close, and nothing is saved any more
    double _newUnitSeenAt = -std::numeric_limits<double>::infinity(); // as measured by Time::Now
    int _shownLvl = 0;
    int _shownXP = 0;
};

} // namespace game
