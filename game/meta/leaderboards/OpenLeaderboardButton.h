#pragma once

#include "engine/ui/Button.h"
#include "game/meta/leaderboards/LeaderboardEntity.h"

namespace game
{

// Opens the leaderboards on one tab, or by default on the tab of the current mode.
class OpenLeaderboardButton : public Component
{
public:
    static void Describe(TypeBuilder<OpenLeaderboardButton>& type);

    LeaderboardVersion TabToOpen = LeaderboardVersion::UNDEFINED;

    void OnCreate() override;

private:
    void Open();

    Ref<Button> _button; // null: the one on the same object
};

} // namespace game
