#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

// One thing that a level brings; hidden when it brings none.
class LevelUpRewardDisplay : public Component
{
public:
    static void Describe(TypeBuilder<LevelUpRewardDisplay>& type);
    void Initialize(int level, GameMode& mode);

private:
    LevelUpRewardType _type = LevelUpRewardType::Coins;
    Ref<CurrencyDisplay> _display; // none: only the text
    Ref<AText> _amount;
};

// A level on the way that gives diamonds. The first on the bar may be no more than its beginning.
class LevelUpProgressBarItem : public Component
{
public:
    static void Describe(TypeBuilder<LevelUpProgressBarItem>& type);
    void Initialize(int level, GameMode& mode, const SceneObject& progressArea);

private:
    Ref<AText> _levelText;
    Ref<SceneObject> _prize; // all that speaks of diamonds; may be none, like the next
    Ref<SceneObject> _diamondChecked;
    Ref<Image> _diamondImage;
    int _position = 0; // on the bar, 0 to 3
    Color _notClaimedColor{1, 1, 1};
    Color _claimedColor{0.396f, 0.396f, 0.396f};
};

// Where the player stands between two milestones.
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
