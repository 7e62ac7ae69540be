#pragma once

#include "game/economy_ui/potions/TimePotionEntry.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/shell/windows/FeatureWindowController.h"

namespace game
{

// Sells time: what the track earns in some minutes or hours, at once and for diamonds.
class TimePotionsWindowController : public FeatureWindowController
{
public:
    static void Describe(TypeBuilder<TimePotionsWindowController>& type);

    static constexpr const char* CloseTimePotionWindow = "CloseTimePotionWindow"; // a game event

    void PrepareToOpenWindow(const Any& context) override;

protected:
    bool HandleGameEvent(const std::string& eventID, const Any& param) override;

private:
    std::vector<Ref<TimePotionEntry>> Entries;        // in the order of the economy's potions
    Ref<TemplateSwitcher> _scientistTemplateSwitcher; // may be null
};

// The picture of a potion that is given as a reward.
class TimePotionIconDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<TimePotionIconDisplay>& type);
    void OnShow() override;

private:
    Ref<Image> Icon;
    int TimeSkipLevelIndex = 0;
};

} // namespace game
