#include "devtools/RankRace.h"

#include <cmath>

#include <fmt/format.h>

#include "engine/core/Scene.h"
#include "engine/core/Time.h"
#include "game/meta/leaderboards/LeaderboardBots.h"

namespace devtools
{

using namespace engine;
using game::BotProgressionBehaviourType;

namespace
{

Color ColorOf(const game::LeaderboardEntity& entity)
{
    if (entity.IsPlayer)
        return {1, 1, 1, 1};
    switch (entity.BehaviourType)
    {
    case BotProgressionBehaviourType::NOOB:
        return {0, 0.8f, 0.2f, 1};
    case BotProgressionBehaviourType::NORMAL:
        return {0.5f, 0.5f, 0.5f, 1};
    case BotProgressionBehaviourType::OVERTAKER:
        return {1, 0.1f, 0.1f, 1};
    case BotProgressionBehaviourType::NEMESIS:
        return {1, 0, 1, 1};
    default:
        return {1, 0.9f, 0, 1};
    }
}

} // namespace

void RankRace::Describe(TypeBuilder<RankRace>& type)
{
    type.Base<Component>()
        .Field("settings", &RankRace::_settings, Field::Main)
        .Field("dot", &RankRace::_dot)
        .Field("text", &RankRace::_text)
        .Field("from", &RankRace::_from)
        .Field("to", &RankRace::_to)
        .Field("duration", &RankRace::_duration)
        .Operation("Restart", &RankRace::Restart);
}

void RankRace::OnStart()
{
    Component::OnStart();
    for (int i = 0; i <= _settings->Population.GetCompletePopulationSize(); ++i)
        _dots.push_back(Instantiate(_dot->Owner(), &Owner()).Get<Image>());
    _dot->Owner().SetActive(false);
    Restart();
}

void RankRace::OnFrame()
{
    _earnings = std::min(_earnings * std::pow(_to / _from, Time::DeltaTime() / _duration), _to);
    std::vector<game::LeaderboardEntity> rows =
        game::MakeBots(_settings->Population, _settings->LeaderboardVersion, _earnings, 1);
    rows.push_back({.LeaderboardValue = _earnings, .IsPlayer = true});
    std::ranges::sort(rows, std::greater{}, &game::LeaderboardEntity::LeaderboardValue);
    for (size_t i = 0; i < rows.size(); ++i)
    {
        Place(rows[i], i, rows.size(), *_dots[i]);
        if (rows[i].IsPlayer)
            _text->SetText(fmt::format("{:.2g} earned: #{} of {}", _earnings, i + 1, rows.size()));
    }
}

void RankRace::Place(const game::LeaderboardEntity& entity, size_t rank, size_t count, Image& dot) const
{
    const glm::vec2 size = Owner().GetRect().Size;
    const double height = std::log(std::max(entity.LeaderboardValue, _from) / _from) / std::log(_to / _from);
    dot.SetColor(ColorOf(entity));
    dot.Owner().SetAnchoredPosition(size * glm::vec2(float(rank) / float(count), float(height)));
    dot.Owner().SetLocalScale(entity.IsPlayer ? 4.f : 1.f);
}

} // namespace devtools
