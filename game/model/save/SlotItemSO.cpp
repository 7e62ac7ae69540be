#include "game/model/save/SlotItemSO.h"

#include "framework/data/timers/TimerUtils.h"

namespace game
{

void UnitSO::Describe(TypeBuilder<UnitSO>& type)
{
    type.Base<ASlotItemSO>()
        .JsonName("Unit")
        .Field("Lvl", &UnitSO::Level)
        .Field("InUse", &UnitSO::_isEarning);
}

void UnitSO::SetIsEarning(bool earning)
{
    _isEarning = earning;
    Save();
}

void UnitBoxSO::Describe(TypeBuilder<UnitBoxSO>& type)
{
    type.Base<ABoxSO>()
        .JsonName("Box")
        .Field("Time", &UnitBoxSO::TimeStamp)
        .Field("Lvl", &UnitBoxSO::UnitLevel)
        .Field("Q", &UnitBoxSO::BoxQuality);
}

void BoostBoxSO::Describe(TypeBuilder<BoostBoxSO>& type)
{
    type.Base<ABoxSO>()
        .JsonName("BoostBox")
        .Field("Time", &BoostBoxSO::TimeStamp)
        .Field("Type", &BoostBoxSO::CargoType);
}

BoostBoxSO::BoostBoxSO(BonusType cargo) : TimeStamp(TimerUtils::GetTimeStampUTCForNow()), CargoType(cargo) {}

void RateBoxSO::Describe(TypeBuilder<RateBoxSO>& type)
{
    type.Base<ABoxSO>().JsonName("RateBox");
}

void PromoCodeBoxSO::Describe(TypeBuilder<PromoCodeBoxSO>& type)
{
    type.Base<ABoxSO>().JsonName("PromoCodeBox");
}

} // namespace game
