#include "game/meta/leaderboards/LeaderboardEntry.h"

#include "engine/ui/Text.h"
#include "framework/core/helpers/FormatHelper.h"
#include "framework/data/currency/Currency.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

// The currency in which an event's ranks are counted. Events share it, so it is given this event's picture.
CurrencyID CurrencyOfEvent()
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<EventDefinition> running = events->CurrentEvent();
    const Ref<EventDefinition> event = running ? running : events->LastEvent();
    const CurrencyID currency = event->GameModeDefinition->PrimaryCurrency;
    if (const Ref<CurrencyDefinition> definition = Currency::Instance()->GetCurrencyDefinition(currency))
        definition->OverrideSkin(event->GameModeSkin->GetPrimaryCurrencySkin(false));
    return currency;
}

} // namespace

void LeaderboardEntry::Describe(TypeBuilder<LeaderboardEntry>& type)
{
    using Self = LeaderboardEntry;
    type.Base<Component>()
        .Field("name", &Self::_name)
        .Field("position", &Self::_position)
        .Field("background", &Self::_background)
        .Field("value", &Self::_leaderboardValueCurrencyDisplay);
}

void LeaderboardEntry::UpdateEntry(LeaderboardVersion version, const LeaderboardEntity& entity, Color color)
{
    _name->SetText(entity.Name);
    _position->SetText("#" + FormatHelper::FormatLargeNumber(entity.Position));
    _background->SetColor(color);
    _leaderboardValueCurrencyDisplay->SetCurrency(
        version == LeaderboardVersion::EVENT ? CurrencyOfEvent() : GameMode::Main()->PrimaryCurrency,
        std::max(entity.LeaderboardValue, 0.0));
}

} // namespace game
