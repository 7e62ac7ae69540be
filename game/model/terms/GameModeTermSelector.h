#pragma once

#include "engine/core/Object.h"
#include "game/Framework.h"

namespace game
{

// A term whose wording may depend on the game mode.
class AGameModeTerm : public Asset
{
public:
    static void Describe(TypeBuilder<AGameModeTerm>& type) { type.Base<Asset>(); }
    virtual std::string CurrentTerm() const = 0;
};

// Either a plain term or one that depends on the game mode.
class GameModeTermSelector
{
public:
    static void Describe(TypeBuilder<GameModeTermSelector>& type);

    GameModeTermSelector() = default;
    GameModeTermSelector(std::string term) : _term(std::move(term)) {}

    std::string Term() const;
    void SetTerm(std::string term);
    std::string GetTranslation(const std::string& language = {}) const;

    bool OverrideByGameMode = false;

private:
    std::string _term;
    Ref<AGameModeTerm> _override;
};

} // namespace game
