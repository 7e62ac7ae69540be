#pragma once

#include "engine/ui/InputField.h"
#include "game/Framework.h"

namespace game
{

// Limits the characters that a player can type in a name.
class PlayerNameValidator : public Component
{
public:
    static void Describe(TypeBuilder<PlayerNameValidator>& type);

    // The character itself, or the null character to refuse it.
    char32_t Validate(const std::string& text, int position, char32_t character) const;

    void OnEnable() override;
    void OnDisable() override;

    bool AllowLetters = true, AllowNumbers = true, AllowSpaces = true;
    std::string AdditionalAllowedChars;

private:
    Ref<InputField> _inputField;
};

} // namespace game
