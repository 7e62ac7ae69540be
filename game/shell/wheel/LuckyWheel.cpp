#include "game/shell/wheel/LuckyWheel.h"

#include "engine/core/RunStatic.h"
#include "framework/data/regeneration/RegeneratingCurrenciesHelper.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

const std::string AdsPerDayPrimaryID = "ads_per_day";

// One spin comes back every hour, up to three.
class SpinAllowance : public Tracked
{
public:
    SpinAllowance()
    {
        GameMode::OnGameModeChanged().Add({this, &SpinAllowance::FollowMode});
        FollowMode();
        RemoteConfigFetcher::GetValue(
            AdsPerDayPrimaryID, {this, [this](const RemoteConfigValue& value) { Counter->Override(value); }});
    }

    Ref<RegeneratingCurrency> Counter = Make<RegeneratingCurrency>(AdsPerDayPrimaryID, 3, 3, 24);

private:
    void FollowMode()
    {
        const Ref<GameMode> mode = GameMode::Current();
        const std::string id =
            mode && !mode->IsMainGameMode() ? "event_" + AdsPerDayPrimaryID : AdsPerDayPrimaryID;
        if (Counter->UniqueIdentifier() != id)
            Counter->Reinitialize(id);
    }
};

RunStatic<Ref<SpinAllowance>> SharedAllowance;

} // namespace

Ref<RegeneratingCurrency> LuckyWheel::AdsPerDay()
{
    if (!*SharedAllowance && RegeneratingCurrenciesHelper::Instance())
        *SharedAllowance = Make<SpinAllowance>();
    return *SharedAllowance ? (*SharedAllowance)->Counter : Ref<RegeneratingCurrency>();
}

} // namespace game
