#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/meta/leaderboards/LeaderboardGenerationSettings.h"

namespace devtools
{

// Draws a leaderboard while the player's earnings grow: one dot for each bot, from the first place on the
// left to the last on the right, higher the more the bot has.
class RankRace : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<RankRace>& type);

    void Restart() { _earnings = _from; } // for a button
    void OnStart() override;
    void OnFrame() override;

private:
    void Place(const game::LeaderboardEntity& entity, size_t rank, size_t count, engine::Image& dot) const;

    engine::Ref<game::LeaderboardGenerationSettings> _settings;
    engine::Ref<engine::Image> _dot; // copied for every row
    engine::Ref<engine::AText> _text;
    double _from = 1e9, _to = 1e29;
    float _duration = 60; // seconds from one to the other

    double _earnings = 0;
    std::vector<engine::Ref<engine::Image>> _dots;
};

} // namespace devtools
