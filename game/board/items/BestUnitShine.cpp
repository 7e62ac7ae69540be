#include "game/board/items/BestUnitShine.h"

#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void BestUnitShine::Describe(TypeBuilder<BestUnitShine>& type)
{
    type.Base<Component>()
        .Field("unit", &BestUnitShine::_unit)
        .Field("sparkles", &BestUnitShine::_sparkles, Field::Main);
}

void BestUnitShine::OnEnable()
{
    Component::OnEnable();
    Listen(_unit->SignalOnSkinLinked, &BestUnitShine::Refresh);
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &BestUnitShine::Refresh);
    Refresh();
}

void BestUnitShine::Refresh()
{
    Ref<GameMode> mode = GameMode::Current();
    const int level = _unit->LinkedData() ? _unit->Level() : 0;
    _sparkles->SetActive(mode && level > 1 && level == mode->Economy().CurrentLastUnitLevelDiscovered());
}

} // namespace game
