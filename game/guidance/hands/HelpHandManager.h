#pragma once

#include "game/guidance/hands/AHandManager.h"

namespace game
{

struct HelpHandConfig
{
    static void Describe(TypeBuilder<HelpHandConfig>& type);

    float Interval = 0; // seconds without a touch
    float PrestigeCooldown = 0;
    float IntervalMultipliedPerLevel = 0; // 1: the same wait at every unit level
    int MaxHelpHandLevel = 0;             // no help above that unit level; 0 or less: always
};

// Shows an idle player what to do next, until they touch the screen.
class HelpHandManager : public AHandManager
{
public:
    static void Describe(TypeBuilder<HelpHandManager>& type);

    // Pauses the hand while something else guides the player: a tutorial or auto-merge.
    void SetSuppressedBy(const Tracked& suppressor, bool suppressed);

    void OnCreate() override;
    void OnShow() override;

protected:
    void UpdateWhileVisible() override;
    bool TrySuggestAction() override;
    void UpdateNextCheckTime() override;

private:
    HelpHandConfig _config{2, 0, 1, -1}; // remote "help_hand_config"
    std::vector<const Tracked*> _suppressors;
};

} // namespace game
