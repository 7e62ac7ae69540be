#include "game/economy_ui/popups/BonusPopUps.h"

#include "framework/core/helpers/DateTimeHelper.h"

namespace game
{

void TimeSkipPopUp::Describe(TypeBuilder<TimeSkipPopUp>& type)
{
    type.Base<ANotificationDisplay<EventTimePotionClaimed>>()
        .Field("time", &TimeSkipPopUp::_skippedTime)
        .Field("coins", &TimeSkipPopUp::_coinsGained);
}

void TimeSkipPopUp::Display(const EventTimePotionClaimed& event, GameModeDefinition&)
{
    constexpr double SecondsPerMinute = 60;
    _skippedTime->SetText(
        "+" + DateTimeHelper::TimeToStringRelevantValues(double(event.Minutes) * SecondsPerMinute, " "));
    _coinsGained->SetCurrency(event.Currency);
}

void GoldenBoxPopUp::Describe(TypeBuilder<GoldenBoxPopUp>& type)
{
    type.Base<ANotificationDisplay<EventGoldenBoxGained>>().Field("count",
                                                                  &GoldenBoxPopUp::_numberOfBoxesText);
}

void GoldenBoxPopUp::Display(const EventGoldenBoxGained& event, GameModeDefinition&)
{
    _numberOfBoxesText->SetText("x" + std::to_string(event.NumberOfBoxes));
}

} // namespace game
