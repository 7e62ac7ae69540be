#include "devtools/Driver.h"
#include "devtools/Game.h"
#include "game/meta/offers/SpecialOffersManager.h"

// Special offers, which otherwise only come when diamonds are missing.
namespace devtools
{

using namespace game;

void AddOfferCommands(Driver& driver)
{
    driver.AddState("offer", [] {
        Json state = Json::Object();
        const Ref<SpecialOffersManager> manager = SpecialOffersManager::Instance();
        if (const Ref<SpecialOfferRewardPack> offer = manager ? manager->GetActiveOffer() : nullptr)
        {
            state.Set("id", offer->ID);
            state.Set("seconds", manager->SpecialOfferTimerRef()->GetRemainingTimeInSeconds());
        }
        return state;
    });
    driver.AddCommand("offer", "offer SECONDS", [](CommandWords& words, Json& answer) {
        const double seconds = words.Number("SECONDS");
        words.End();
        RequirePlayedMode();
        const Ref<SpecialOffersManager> manager = SpecialOffersManager::Instance();
        if (manager)
            manager->DebugExpireCurrentOffer(float(seconds));
        if (!manager || !manager->GetActiveOffer())
            throw Error("no offer can start now");
        answer.Set("id", manager->GetActiveOffer()->ID);
    });
}

} // namespace devtools
