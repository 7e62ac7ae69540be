#include "game/meta/rewards/CurrencyDisplayRewardExtensions.h"

#include <cmath>

#include "engine/base/NumberText.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/model/save/SlotItemSO.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"

namespace game
{
namespace
{

void ShowItemReward(CurrencyDisplay& display, const std::string& text, Sprite* sprite)
{
    if (display.TextField())
        display.TextField()->SetText(text);
    if (display.CurrencyImage() && sprite)
        display.CurrencyImage()->SetSprite(sprite);
}

} // namespace

void DisplayReward(CurrencyDisplay& display, RewardType rewardType, double rewardAmount)
{
    if (display.CurrencyImage())
        display.CurrencyImage()->Owner().SetActive(true);
    const Ref<GameMode> mode = GameMode::Current();
    const std::string count = ToText(std::trunc(rewardAmount)); // for rewards that are counted
    switch (rewardType)
    {
    case RewardType::TimeSkip:
        display.SetCurrency(mode->PrimaryCurrency(), rewardAmount);
        break;
    case RewardType::Diamonds:
        display.SetCurrency(CurrencyID::Diamonds, rewardAmount);
        break;
    case RewardType::TownTools:
        display.SetCurrency(CurrencyID::TownTools, rewardAmount);
        break;
    case RewardType::Cars:
    {
        const BoxSkin& box = mode->GameModeSkin()->GetBoxSkinByQuality(GoldenBox);
        Ref<Sprite> sprite;
        if (!box.TryGetUISprite(sprite))
            box.TryGetClosedSprite(sprite);
        ShowItemReward(display, "x" + count, sprite);
        break;
    }
    case RewardType::SpeedUp:
    {
        const Ref<GameModeSkinIDs> ids = GlobalData::Get<GameModeSkinIDs>();
        const Ref<Sprite>* sprite =
            ids ? mode->GameModeSkin()->GameModeSprites.Find(ids->SpeedUpIcon()) : nullptr;
        ShowItemReward(display, "+" + count + "s", sprite ? sprite->Get() : nullptr);
        break;
    }
    default:
        break;
    }
}

} // namespace game
