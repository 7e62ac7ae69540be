#pragma once

#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/economy_ui/popups/ANotificationDisplay.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/OfferEvents.h"

namespace game
{

// Shows how much time was skipped, and what it earned.
class TimeSkipPopUp : public ANotificationDisplay<EventTimePotionClaimed>
{
public:
    static void Describe(TypeBuilder<TimeSkipPopUp>& type);
    using ANotificationDisplay::Display;
    void Display(const EventTimePotionClaimed& event, GameModeDefinition& mode) override;

private:
    Ref<AText> _skippedTime;
    Ref<CurrencyDisplay> _coinsGained;
};

// Shows how many golden crates are on their way.
class GoldenBoxPopUp : public ANotificationDisplay<EventGoldenBoxGained>
{
public:
    static void Describe(TypeBuilder<GoldenBoxPopUp>& type);
    using ANotificationDisplay::Display;
    void Display(const EventGoldenBoxGained& event, GameModeDefinition& mode) override;

private:
    Ref<AText> _numberOfBoxesText;
};

} // namespace game
