#include "game/economy_ui/speedup/SpeedUpPopUp.h"

#include "engine/ui/Localize.h"
#include "game/skins/SoundModel.h"

namespace game
{

void SpeedUpPopUp::Describe(TypeBuilder<SpeedUpPopUp>& type)
{
    type.Base<ANotificationDisplay<EventSpeedUpNotify>>()
        .Field("title", &SpeedUpPopUp::SpeedupPopUpTitle)
        .Field("subtitle", &SpeedUpPopUp::SpeedupPopUpSubtitle)
        .Field("turbo", &SpeedUpPopUp::TitleTermTurbo)
        .Field("nitro", &SpeedUpPopUp::TitleTermNitro);
}

void SpeedUpPopUp::Display(const EventSpeedUpNotify& event, GameModeDefinition&)
{
    SoundModel::Play(&SoundModel::TurboEffect);
    SpeedupPopUpTitle->SetTerm((event.IsNitro ? TitleTermNitro : TitleTermTurbo).Term());
    SpeedupPopUpSubtitle->SetSuffix(event.IsNitro ? " x3" : " x2");
}

} // namespace game
