#include "game/meta/offers/SpecialOffersConfig.h"

#include <algorithm>

#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/meta/rewards/RewardFactory.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

constexpr double RecentPurchaseSeconds = 90;
constexpr int MinUnitLevelOffset = -2;

} // namespace

void SpecialOfferRewardPack::Describe(TypeBuilder<SpecialOfferRewardPack>& type)
{
    using Self = SpecialOfferRewardPack;
    type.Field("id", &Self::ID)
        .Field("rq_unit_lvl", &Self::ShowAfterUnitLvlUnlocked)
        .Field("hrs", &Self::HourDuration)
        .Field("discount", &Self::PercentDiscount)
        .Field("dm", &Self::Diamonds)
        .Field("boxes", &Self::NumGoldenBoxes);
}

void SpecialOffersConfig::SharedParams::Describe(TypeBuilder<SharedParams>& type)
{
    type.Field("min_delay_hrs", &SharedParams::MinDelayHours)
        .Field("min_show_delay_hrs", &SharedParams::MinShowDelayHours);
}

void SpecialOffersConfig::Describe(TypeBuilder<SpecialOffersConfig>& type)
{
    type.Field("shared", &SpecialOffersConfig::SharedParameters)
        .Field("offers_v2", &SpecialOffersConfig::SpecialOffers);
}

bool SpecialOfferRewardPack::IsConditionsMet() const
{
    return IsGameReady() &&
           GameMode::Current()->Economy().LifetimeLastUnitLevelDiscovered() >= ShowAfterUnitLvlUnlocked;
}

int SpecialOfferRewardPack::GetNumTimesBought() const
{
    const Ref<AppDataSO> saved = SaveData::AppData();
    const int bought = saved->GetNumTimesSpecialOfferBought(ID);
    const std::optional<DateTime> last = saved->GetSpecialOfferLastBoughtTime(ID);
    const bool isNew =
        last && DateTimeHelper::SecondsSince(*last, TimerManager::Now()) < RecentPurchaseSeconds;
    return isNew && bought > 0 ? bought - 1 : bought;
}

int SpecialOfferRewardPack::UnitLevelOffset() const
{
    return std::clamp(-GetNumTimesBought(), MinUnitLevelOffset, 0);
}

int SpecialOfferRewardPack::UnitLevel() const
{
    return RewardFactory::UnitLevelOf(*GameMode::Current(), UnitLevelOffset());
}

bool SpecialOfferRewardPack::IsGameReady()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsInitializationComplete() && Currency::Instance() &&
           Currency::Instance()->IsLoaded();
}

void SpecialOfferRewardPack::GrantContent() const
{
    const auto grant = [](RewardType type, double amount, SpriteSize size) {
        bool isGranted = true; // an error in a listener costs the player nothing
        WindowManager::Guarded(
            [&] { isGranted = RewardFactory::BuildReward(type, amount, size)->TryClaim(true); });
        return isGranted;
    };
    if (!grant(RewardType::Unit, UnitLevelOffset(), SpriteSize::Huge))
        // The board is full of better units.
        GameMode::Current()->UnitBoxManager()->SpawnBoxWhenSlotAvailable(UnitLevel(), GoldenBox);
    if (Diamonds > 0)
        grant(RewardType::Diamonds, Diamonds, SpriteSize::Large);
    if (NumGoldenBoxes > 0)
        grant(RewardType::Cars, NumGoldenBoxes, SpriteSize::Large);
}

OrderedMap<std::string, double> SpecialOfferRewardPack::GetRewardsForAnalytics() const
{
    OrderedMap<std::string, double> rewards;
    rewards["unitLvl"] = UnitLevel();
    rewards["gems"] = Diamonds;
    rewards["goldBox"] = NumGoldenBoxes;
    return rewards;
}

} // namespace game
