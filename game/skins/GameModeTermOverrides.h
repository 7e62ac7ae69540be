#pragma once

#include <unordered_map>

#include "game/model/terms/GameModeTermSelector.h"

namespace game
{

class AGameModeSkin;
class GameModeTerm;

// Terms that one theme words in its own way.
class GameModeTermOverrides : public Asset
{
public:
    static void Describe(TypeBuilder<GameModeTermOverrides>& type);

    struct GameModeTermOverride
    {
        static void Describe(TypeBuilder<GameModeTermOverride>& type);
        Ref<GameModeTerm> TermToOverride;
        std::string Override;
    };
    std::vector<GameModeTermOverride> Overrides; // read at the first lookup

    // Returns null if there is none.
    const std::string* GetOverrideFor(const GameModeTerm& term) const;

private:
    mutable std::optional<std::unordered_map<const GameModeTerm*, std::string>> _byTerm;
};

// A term that the skins may override.
class GameModeTerm : public AGameModeTerm
{
public:
    static void Describe(TypeBuilder<GameModeTerm>& type);

    std::string DefaultTerm;
    bool SwitchByMainGameMode = false; // follows the main mode's skin, whatever mode is played

    std::string CurrentTerm() const override;
    std::string TermIn(const AGameModeSkin& skin) const; // whatever mode is played

private:
    const std::string* OverrideByGameModeSkin(const AGameModeSkin& skin) const; // null if there is none
};

} // namespace game
