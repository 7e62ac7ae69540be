#pragma once

#include "engine/ui/Button.h"
#include "game/meta/leaderboards/LeaderboardEntity.h"

namespace game
{

// Opens the leaderboards on one tab, or on that of the mode the player is in.
class OpenLeaderboardButton : public Component
{
public:
    static void Describe(TypeBuilder<OpenLeaderboardButton>& type);

    LeaderboardVersion TabToOpen = LeaderboardVersion::UNDEFINED;

    void OnCreate() override;

private:
    void Open();

    Ref<Button> _button; // none: the one beside it
};

} // namespace game
