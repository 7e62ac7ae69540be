#pragma once

#include "engine/core/Object.h"
#include "game/Framework.h"

namespace game
{

// The passwords that encrypt the save files, set in content/data/StorePasswords/store_passwords.json.
// Players' existing files can only be read with the password they were written with.
class StorePasswords : public Asset
{
public:
    static void Describe(TypeBuilder<StorePasswords>& type);

    static Ref<StorePasswords> Current();

    std::string AppData = "brelutoka";
    std::string Quests = "fasmo";
    std::string EventData = "quendrix";
    // Each is appended to the prefix of its game mode.
    std::string Slots = "pinlo";
    std::string Economy = "marubeton";
    std::string OfflineEarnings = "quelantimoras";
    std::string Statistics = "sorvikanel";
};

} // namespace game
