#include "game/skins/GameModeTermOverrides.h"

#include "game/skins/AGameModeSkin.h"

namespace game
{

void GameModeTermOverrides::Describe(TypeBuilder<GameModeTermOverrides>& type)
{
    type.Base<Asset>().Field("overrides", &GameModeTermOverrides::Overrides, Field::Main);
}

void GameModeTermOverrides::GameModeTermOverride::Describe(TypeBuilder<GameModeTermOverride>& type)
{
    type.Field("term", &GameModeTermOverride::TermToOverride)
        .Field("override", &GameModeTermOverride::Override);
}

const std::string* GameModeTermOverrides::GetOverrideFor(const GameModeTerm& term) const
{
    if (!_byTerm)
    {
        _byTerm.emplace();
        for (const GameModeTermOverride& override : Overrides)
            _byTerm->emplace(override.TermToOverride.Get(), override.Override);
    }
    auto found = _byTerm->find(&term);
    return found == _byTerm->end() ? nullptr : &found->second;
}

void GameModeTerm::Describe(TypeBuilder<GameModeTerm>& type)
{
    type.Base<AGameModeTerm>()
        .Field("term", &GameModeTerm::DefaultTerm, Field::Main)
        .Field("byMainMode", &GameModeTerm::SwitchByMainGameMode);
}

std::string GameModeTerm::CurrentTerm() const
{
    Ref<AGameModeSkin> skin = SwitchByMainGameMode ? AGameModeSkin::OfMainMode() : nullptr;
    if (!skin)
        skin = AGameModeSkin::Current();
    return skin ? TermIn(*skin) : DefaultTerm;
}

std::string GameModeTerm::TermIn(const AGameModeSkin& skin) const
{
    const std::string* override = OverrideByGameModeSkin(skin);
    return override ? *override : DefaultTerm;
}

const std::string* GameModeTerm::OverrideByGameModeSkin(const AGameModeSkin& skin) const
{
    for (auto table = skin.TermOverrides.rbegin(); table != skin.TermOverrides.rend(); ++table)
        if (const std::string* override = *table ? (*table)->GetOverrideFor(*this) : nullptr)
            return override;
    return nullptr;
}

} // namespace game
