#include "game/economy_ui/level/LevelUpRewardDisplay.h"

#include "engine/base/NumberText.h"
#include "game/model/economy/Economy.h"
#include "game/track/AEarningArea.h"

namespace game
{

// ---- Rewards ----------------------------------------------------------------------------------------

void LevelUpRewardDisplay::Describe(TypeBuilder<LevelUpRewardDisplay>& type)
{
    type.Base<Component>()
        .Field("type", &LevelUpRewardDisplay::_type)
        .Field("display", &LevelUpRewardDisplay::_display)
        .Field("amount", &LevelUpRewardDisplay::_amount);
}

void LevelUpRewardDisplay::Initialize(int level, GameMode& mode)
{
    const double reward = mode.Economy().GetRewardByLevel(level, _type);
    bool isShown = reward != 0;
    if (_display)
    {
        isShown = isShown && _type != LevelUpRewardType::TownTools;
        if (_type == LevelUpRewardType::Coins)
            _display->SetCurrency(mode.PrimaryCurrency(), reward);
        else if (_type == LevelUpRewardType::Diamonds)
            _display->SetCurrency(mode.RareCurrency(), reward);
    }
    else
    {
        const bool hasTrack = !dynamic_cast<const DummyEarningArea*>(mode.EarningArea().Get());
        isShown = isShown && (_type != LevelUpRewardType::TrackSlot || hasTrack);
        _amount->SetText("+" + ToText(reward));
    }
    Owner().SetActive(isShown);
}

// ---- Milestones -------------------------------------------------------------------------------------

void LevelUpProgressBarItem::Describe(TypeBuilder<LevelUpProgressBarItem>& type)
{
    using Self = LevelUpProgressBarItem;
    type.Base<Component>()
        .Field("level", &Self::_levelText)
        .Field("prize", &Self::_prize)
        .Field("check", &Self::_diamondChecked)
        .Field("diamond", &Self::_diamondImage)
        .Field("position", &Self::_position)
        .Field("open", &Self::_notClaimedColor)
        .Field("claimed", &Self::_claimedColor);
}

void LevelUpProgressBarItem::Initialize(int level, GameMode& mode, const SceneObject& progressArea)
{
    const Economy& economy = mode.Economy();
    const int itemLevel = economy.GetPlayerLevelOnBar(_position, level);
    const int first = economy.GetPlayerLevelOnBar(0, level), last = economy.GetPlayerLevelOnBar(3, level);
    _levelText->SetText(std::to_string(itemLevel));
    if (last > first)
        Owner().SetAnchoredPosition(
            glm::vec2(progressArea.Size().x * float(itemLevel - first) / float(last - first),
                      Owner().AnchoredPosition().y));

    const bool isClaimed = level >= itemLevel;
    if (_diamondChecked)
        _diamondChecked->SetActive(isClaimed);
    if (_prize)
        _prize->SetActive(economy.GetRewardByLevel(itemLevel, LevelUpRewardType::Diamonds) > 0);
    _diamondImage->SetColor(isClaimed ? _claimedColor : _notClaimedColor);
}

void LevelUpProgressBar::Describe(TypeBuilder<LevelUpProgressBar>& type)
{
    type.Base<Component>()
        .Field("fill", &LevelUpProgressBar::_levelFill)
        .Field("items", &LevelUpProgressBar::_barDisplays)
        .Field("area", &LevelUpProgressBar::_progressRect);
}

void LevelUpProgressBar::Initialize(GameMode& mode, int level)
{
    const Economy& economy = mode.Economy();
    const int first = economy.GetPlayerLevelOnBar(0, level);
    const int last = economy.GetPlayerLevelOnBar(int(_barDisplays.size()) - 1, level);
    const bool hasNextMilestone =
        economy.HasDiamondLevelUpRewards() && level <= last; // levels go on after the table ends
    Owner().SetActive(hasNextMilestone);
    if (!hasNextMilestone)
        return;
    _levelFill->SetFillAmount(last > first ? std::min(float(level - first) / float(last - first), 1.f) : 1.f);
    for (const Ref<LevelUpProgressBarItem>& item : _barDisplays)
        item->Initialize(level, mode, *_progressRect);
}

} // namespace game
