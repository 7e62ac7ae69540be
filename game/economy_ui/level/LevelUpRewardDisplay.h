#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

// One kind of reward for a new level; hidden if the level doesn't give it.
class LevelUpRewardDisplay : public Component
{
public:
    static void Describe(TypeBuilder<LevelUpRewardDisplay>& type);
    void Initialize(int level, GameMode& mode);

private:
    LevelUpRewardType _type = LevelUpRewardType::Coins;
    Ref<CurrencyDisplay> _display; // if null, only the text is shown
    Ref<AText> _amount;
};

// A level on the bar that gives diamonds. The first one may only mark the start of the bar.
class LevelUpProgressBarItem : public Component
{
public:
    static void Describe(TypeBuilder<LevelUpProgressBarItem>& type);
    void Initialize(int level, GameMode& mode, const SceneObject& progressArea);

private:
    Ref<AText> _levelText;
    Ref<SceneObject> _prize; // everything about diamonds; may be null, like the next one
    Ref<SceneObject> _diamondChecked;
    Ref<Image> _diamondImage;
    int _position = 0; // on the bar, 0 to 3
    Color _notClaimedColor{1, 1, 1};
    Color _claimedColor{0.396f, 0.396f, 0.396f};
};

// The player's progress between two milestones.
class LevelUpProgressBar : public Component
{
public:
    static void Describe(TypeBuilder<LevelUpProgressBar>& type);
    void Initialize(GameMode& mode, int level);

private:
    Ref<AnchoredProgressBarFill> _levelFill;
    std::vector<Ref<LevelUpProgressBarItem>> _barDisplays;
    Ref<SceneObject> _progressRect;
};

} // namespace game
