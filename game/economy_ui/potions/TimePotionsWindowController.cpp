#include "game/economy_ui/potions/TimePotionsWindowController.h"

#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void TimePotionsWindowController::Describe(TypeBuilder<TimePotionsWindowController>& type)
{
    type.Base<FeatureWindowController>()
        .Field("entries", &TimePotionsWindowController::Entries)
        .Field("scientist", &TimePotionsWindowController::_scientistTemplateSwitcher);
}

void TimePotionsWindowController::PrepareToOpenWindow(const Any& context)
{
    FeatureWindowController::PrepareToOpenWindow(context);
    GameMode& mode = *GameMode::Current();
    for (int i = 0; i < int(Entries.size()); ++i)
        Entries[size_t(i)]->ShowPotion(mode, i);
    const Ref<SceneObject>& scientist = mode.GameModeSkin()->ScientistTemplate;
    if (_scientistTemplateSwitcher && scientist)
        _scientistTemplateSwitcher->SetCurrentInstance(scientist);
}

bool TimePotionsWindowController::HandleGameEvent(const std::string& eventID, const Any& param)
{
    if (eventID != CloseTimePotionWindow)
        return FeatureWindowController::HandleGameEvent(eventID, param);
    CloseWindow();
    return true;
}

void TimePotionIconDisplay::Describe(TypeBuilder<TimePotionIconDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("icon", &TimePotionIconDisplay::Icon)
        .Field("potion", &TimePotionIconDisplay::TimeSkipLevelIndex);
}

void TimePotionIconDisplay::OnShow()
{
    AViewBehaviour::OnShow();
    Icon->SetSprite(GameMode::Current()->GameModeSkin()->GetTimeSkipSpriteByIndex(TimeSkipLevelIndex));
}

} // namespace game
