#pragma once

#include <string>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "game/Framework.h"

namespace game
{

// One offer: diamonds, golden boxes and a unit. How good the unit is depends on how often the player took the
// offer.
class SpecialOfferRewardPack : public Tracked
{
public:
    static void Describe(TypeBuilder<SpecialOfferRewardPack>& type);

    std::string ID;
    int ShowAfterUnitLvlUnlocked = 8;
    double HourDuration = 1;
    int PercentDiscount = 75; // only for the badge
    double Diamonds = 100;
    int NumGoldenBoxes = 8;

    double DurationInSeconds() const { return HourDuration * 3600; }
    bool IsConditionsMet() const;
    // Doesn't count an offer that was taken just now.
    int GetNumTimesBought() const;
    int UnitLevelOffset() const; // relative to the best unit ever discovered
    int UnitLevel() const;

    // False during a mode change, when there is no board to put anything on.
    static bool IsGameReady();
    void GrantContent() const;
    OrderedMap<std::string, double> GetRewardsForAnalytics() const;
};

struct SpecialOffersConfig
{
    struct SharedParams
    {
        static void Describe(TypeBuilder<SharedParams>& type);

        double MinDelayHours = 0.08;  // from the last showing of any offer to the next offer
        double MinShowDelayHours = 6; // between two times that the same offer pops up by itself
    };
    static void Describe(TypeBuilder<SpecialOffersConfig>& type);

    SharedParams SharedParameters;
    // Each offer becomes available once the one before it was taken.
    std::vector<Ref<SpecialOfferRewardPack>> SpecialOffers;
};

} // namespace game
