#pragma once

#include "engine/ui/Image.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/meta/leaderboards/LeaderboardEntity.h"

namespace game
{

// Displays one row.
class LeaderboardEntry : public Component
{
public:
    static void Describe(TypeBuilder<LeaderboardEntry>& type);

    void UpdateEntry(LeaderboardVersion version, const LeaderboardEntity& entity, Color color);

private:
    Ref<AText> _name, _position;
    Ref<Image> _background;
    Ref<CurrencyDisplay> _leaderboardValueCurrencyDisplay;
};

} // namespace game
