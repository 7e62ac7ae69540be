#include "game/shell/mode/MultiTemplateSwitcher.h"

#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void MultiTemplateSwitcher::Describe(TypeBuilder<MultiTemplateSwitcher>& type)
{
    type.Base<Component>()
        .Implements<IMultiTemplateSwitcher>()
        .Field("switcher", &MultiTemplateSwitcher::_templateSwitcher)
        .Field("kind", &MultiTemplateSwitcher::_type);
}

SceneObject* MultiTemplateSwitcher::GetTemplateByUnitLevel(int level) const
{
    MultiTemplatesDefinition* definition = MultiTemplatesDefinition::Current();
    return definition ? definition->GetTemplateByUnitLevel(_type, level) : nullptr;
}

void MultiTemplateSwitcher::OnEnable()
{
    Component::OnEnable();
    Listen(MergerGame::Events<EventSwitchBackground>(), &MultiTemplateSwitcher::Reselect);
    Listen(GameMode::OnGameModeChanged(), &MultiTemplateSwitcher::Reselect);
    Reselect();
}

void MultiTemplateSwitcher::Reselect()
{
    Ref<GameMode> mode = GameMode::Current();
    SceneObject* original =
        GetTemplateByUnitLevel(mode ? mode->Economy().LifetimeLastUnitLevelDiscovered() : 1);
    if (original == _templateSwitcher->CurrentTemplate())
        return;
    _templateSwitcher->SetCurrentInstance(original);
    SignalTemplateSwitched.Dispatch();
}

} // namespace game
