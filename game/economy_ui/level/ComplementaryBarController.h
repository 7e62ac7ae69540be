#pragma once

#include "game/economy_ui/currency/CurrencyOverlayItem.h"
#include "game/economy_ui/level/PlayerProgressDisplay.h"

namespace game
{

// A bar with room for either a currency or the player's level. It shows the level.
class ComplementaryBarController : public Component
{
public:
    static void Describe(TypeBuilder<ComplementaryBarController>& type)
    {
        type.Base<Component>()
            .Field("currency", &ComplementaryBarController::CurrencyItem)
            .Field("profile", &ComplementaryBarController::PlayerProfile);
    }

    Ref<CurrencyOverlayItem> CurrencyItem;
    Ref<PlayerProgressDisplay> PlayerProfile;

    void OnStart() override
    {
        CurrencyItem->Owner().SetActive(false);
        PlayerProfile->Owner().SetActive(true);
    }
};

} // namespace game
