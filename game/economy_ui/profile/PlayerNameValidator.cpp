#include "game/economy_ui/profile/PlayerNameValidator.h"

#include "engine/base/Unicode.h"
#include "engine/base/Utf8.h"

namespace game
{

void PlayerNameValidator::Describe(TypeBuilder<PlayerNameValidator>& type)
{
    using Self = PlayerNameValidator;
    type.Base<Component>()
        .Field("input", &Self::_inputField, Field::Main)
        .Field("letters", &Self::AllowLetters)
        .Field("numbers", &Self::AllowNumbers)
        .Field("spaces", &Self::AllowSpaces)
        .Field("others", &Self::AdditionalAllowedChars);
}

void PlayerNameValidator::OnEnable()
{
    Component::OnEnable();
    _inputField->SetValidator({this, &PlayerNameValidator::Validate});
}

void PlayerNameValidator::OnDisable()
{
    if (_inputField)
        _inputField->SetValidator({});
    Component::OnDisable();
}

char32_t PlayerNameValidator::Validate(const std::string&, int, char32_t character) const
{
    std::string typed;
    utf8::Append(typed, character);
    const bool isAllowed = (AllowSpaces && character == U' ') ||
                           (AllowLetters && unicode::IsLetter(character)) ||
                           (AllowNumbers && unicode::IsNumber(character)) ||
                           AdditionalAllowedChars.find(typed) != std::string::npos;
    return isAllowed ? character : U'\0';
}

} // namespace game
