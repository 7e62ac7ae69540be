#pragma once

#include "game/economy_ui/popups/ANotificationDisplay.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/terms/GameModeTermSelector.h"

namespace engine
{
class Localize;
}

namespace game
{

// Announces turbo or nitro that was won elsewhere.
class SpeedUpPopUp : public ANotificationDisplay<EventSpeedUpNotify>
{
public:
    static void Describe(TypeBuilder<SpeedUpPopUp>& type);
    using ANotificationDisplay::Display;
    void Display(const EventSpeedUpNotify& event, GameModeDefinition& mode) override;

private:
    Ref<Localize> SpeedupPopUpTitle, SpeedupPopUpSubtitle;
    GameModeTermSelector TitleTermTurbo, TitleTermNitro;
};

} // namespace game
