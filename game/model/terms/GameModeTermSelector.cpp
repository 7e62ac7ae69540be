#include "game/model/terms/GameModeTermSelector.h"

#include "engine/ui/Localize.h"
#include "engine/ui/Term.h"

namespace game
{

void GameModeTermSelector::Describe(TypeBuilder<GameModeTermSelector>& type)
{
    TermField(type, "term", &GameModeTermSelector::_term, Field::Main)
        .Field("overrideByGameMode", &GameModeTermSelector::OverrideByGameMode)
        .Field("override", &GameModeTermSelector::_override);
}

std::string GameModeTermSelector::Term() const
{
    if (OverrideByGameMode && _override)
        if (std::string term = _override->CurrentTerm(); !term.empty())
            return term;
    return _term;
}

void GameModeTermSelector::SetTerm(std::string term)
{
    _term = std::move(term);
    OverrideByGameMode = false;
}

std::string GameModeTermSelector::GetTranslation(const std::string& language) const
{
    return language.empty() ? Localization::Translate(Term()) : Localization::TranslateTo(language, Term());
}

} // namespace game
