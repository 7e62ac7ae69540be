#include "game/model/save/StorePasswords.h"

#include "engine/core/Assets.h"

namespace game
{

void StorePasswords::Describe(TypeBuilder<StorePasswords>& type)
{
    type.Base<Asset>()
        .Field("appData", &StorePasswords::AppData)
        .Field("quests", &StorePasswords::Quests)
        .Field("eventData", &StorePasswords::EventData)
        .Field("slots", &StorePasswords::Slots)
        .Field("economy", &StorePasswords::Economy)
        .Field("offlineEarnings", &StorePasswords::OfflineEarnings)
        .Field("statistics", &StorePasswords::Statistics);
}

Ref<StorePasswords> StorePasswords::Current()
{
    Ref<StorePasswords> settings = Assets::Load<StorePasswords>("store_passwords");
    return settings ? settings : Make<StorePasswords>();
}

} // namespace game
