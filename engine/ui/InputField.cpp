#include "engine/ui/InputField.h"

#include <cmath>

#include "engine/base/Utf8.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

namespace engine
{
namespace
{

constexpr int BackspaceKey = 8, EnterKey = 13;
constexpr double CaretBlink = 0.5; // seconds

RunStatic<Signal<bool>> TypingWanted;

// To so many UTF-16 units, never cutting a character in two.
void Shorten(std::string& text, size_t limit)
{
    size_t units = 0;
    for (size_t at = 0; at < text.size();)
    {
        const size_t start = at;
        units += utf8::Next(text, at) > 0xFFFF ? 2 : 1;
        if (units > limit)
            return text.resize(start);
    }
}

} // namespace

void InputField::Describe(TypeBuilder<InputField>& type)
{
    type.Base<AControl>()
        .Implements<IPointerClickHandler>()
        .Field("text", &InputField::_text, Field::Main)
        .Field("characterLimit", &InputField::_characterLimit)
        .Field("label", &InputField::_label)
        .Field("placeholder", &InputField::_placeholder)
        .Field("onValueChanged", &InputField::OnValueChanged)
        .Field("onEndEdit", &InputField::OnEndEdit);
}

Signal<bool>& InputField::OnTypingWanted()
{
    return *TypingWanted;
}

void InputField::OnCreate()
{
    if (_label)
        _label->SetRichText(false);
    Show();
}

void InputField::SetCharacterLimit(int limit)
{
    _characterLimit = limit;
    SetText(_text);
}

void InputField::SetText(std::string text)
{
    if (_characterLimit > 0)
        Shorten(text, size_t(_characterLimit));
    if (text == _text)
        return;
    _text = std::move(text);
    Show();
    OnValueChanged.Dispatch(_text);
}

// ---- Typing ---------------------------------------------------------------------------------------------

void InputField::OnPointerClick(PointerRecord&)
{
    if (CanBeUsed())
        Focus();
}

void InputField::Focus()
{
    if (std::exchange(_focused, true))
        return;
    TypingWanted->Dispatch(true);
    Show();
}

void InputField::EndEdit()
{
    if (!std::exchange(_focused, false))
        return;
    TypingWanted->Dispatch(false);
    Show();
    OnEndEdit.Dispatch(_text);
}

void InputField::OnDisable()
{
    EndEdit();
}

void InputField::OnFrame()
{
    if (!_focused)
        return;
    Insert(Input::TypedCharacters());
    for (const int key : Input::PressedKeys())
    {
        if (key == BackspaceKey)
            Erase();
        else if (key == EnterKey || key == Input::BackKey)
            return EndEdit();
    }
    const Canvas* canvas = Canvas::Of(Owner());
    if (Input::PointerWentDown() &&
        !IsOnScreenRect(Owner(), Input::PointerPosition(), canvas ? canvas->WorldCamera() : nullptr))
        return EndEdit();
    if (_caretShown != IsCaretOn())
        Show();
}

void InputField::Insert(std::string_view typed)
{
    std::string text = _text;
    for (size_t at = 0; at < typed.size();)
    {
        char32_t character = utf8::Next(typed, at);
        const size_t length = utf8::CountUtf16(text);
        if (_characterLimit > 0 && length >= size_t(_characterLimit))
            break;
        if (!_validator.IsEmpty())
            character = _validator(text, int(length), character);
        if (character >= U' ')
            utf8::Append(text, character);
    }
    SetText(std::move(text));
}

void InputField::Erase()
{
    std::string text = _text;
    if (const size_t length = utf8::CountUtf16(text))
    {
        const std::u16string units = utf8::ToUtf16(text);
        const bool isPair = length > 1 && units.back() >= 0xDC00 && units.back() < 0xE000;
        Shorten(text, length - (isPair ? 2 : 1));
    }
    SetText(std::move(text));
}

bool InputField::IsCaretOn() const
{
    return _focused && std::fmod(Time::UnscaledNow(), 2 * CaretBlink) < CaretBlink;
}

void InputField::Show()
{
    _caretShown = IsCaretOn();
    if (_label)
        _label->SetText(_caretShown ? _text + "|" : _text);
    if (_placeholder)
        _placeholder->SetActive(_text.empty() && !_focused);
}

} // namespace engine
