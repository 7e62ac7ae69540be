#include "engine/ui/InputField.h"

#include <cmath>

#include "engine/base/Unicode.h"
#include "engine/base/Utf8.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/platform/Window.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

namespace engine
{
namespace
{

namespace keys = platform::keys;

constexpr double CaretBlinkInterval = 0.5; // seconds

RunStatic<Signal<bool>> KeyboardRequested;

// Cuts the text to at most `limit` UTF-16 units, never in the middle of a character.
void Truncate(std::string& text, size_t limit)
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

// The position one character back or forward, if there is one.
size_t PositionBefore(const std::string& text, size_t position)
{
    if (position > 0)
        --position;
    while (position > 0 && (text[position] & 0xC0) == 0x80)
        --position;
    return position;
}

size_t PositionAfter(const std::string& text, size_t position)
{
    if (position < text.size())
        utf8::Next(text, position);
    return position;
}

// Whether the text runs from right to left. Its first letter decides.
bool IsRightToLeft(const std::string& text)
{
    for (size_t at = 0; at < text.size();)
        if (const char32_t character = utf8::Next(text, at); unicode::IsLetter(character))
            return (character >= 0x590 && character < 0x900) || (character >= 0xFB1D && character < 0xFF00);
    return false;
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

Signal<bool>& InputField::OnKeyboardRequested()
{
    return *KeyboardRequested;
}

void InputField::OnCreate()
{
    if (_label)
        _label->SetRichText(false);
    _caret = _text.size();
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
        Truncate(text, size_t(_characterLimit));
    if (text == _text)
        return;
    _text = std::move(text);
    _caret = _text.size();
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
    KeyboardRequested->Dispatch(true);
    Show();
}

void InputField::EndEdit()
{
    if (!std::exchange(_focused, false))
        return;
    KeyboardRequested->Dispatch(false);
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
    for (const auto& [key, characters] : Input::Keystrokes())
    {
        Insert(characters);
        switch (key)
        {
        case keys::Backspace:
            Erase(PositionBefore(_text, _caret), _caret);
            break;
        case keys::Delete:
            Erase(_caret, PositionAfter(_text, _caret));
            break;
        case keys::Left:
        case keys::Right:
            MoveCaret((key == keys::Left) == IsRightToLeft(_text) ? PositionAfter(_text, _caret)
                                                                  : PositionBefore(_text, _caret));
            break;
        case keys::Home:
            MoveCaret(0);
            break;
        case keys::End:
            MoveCaret(_text.size());
            break;
        case keys::Enter:
        case keys::Back:
            return EndEdit();
        }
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
    size_t caret = _caret;
    for (size_t at = 0; at < typed.size();)
    {
        char32_t character = utf8::Next(typed, at);
        if (!_validator.IsEmpty())
            character = _validator(text, int(utf8::CountUtf16(text.substr(0, caret))), character);
        if (character < U' ')
            continue;
        std::string accepted;
        utf8::Append(accepted, character);
        if (_characterLimit > 0 && utf8::CountUtf16(text + accepted) > size_t(_characterLimit))
            break;
        text.insert(caret, accepted);
        caret += accepted.size();
    }
    Change(text, caret);
}

void InputField::Erase(size_t from, size_t to)
{
    Change(_text.substr(0, from) + _text.substr(to), from);
}

void InputField::Change(const std::string& text, size_t caret)
{
    SetText(text);
    if (_text == text) // unless a listener has changed the text
        MoveCaret(caret);
}

void InputField::MoveCaret(size_t position)
{
    if (std::exchange(_caret, position) != position)
        Show();
}

bool InputField::IsCaretOn() const
{
    // Inside the text it doesn't blink, or the characters after it would shift back and forth.
    return _focused && (_caret < _text.size() ||
                        std::fmod(Time::UnscaledNow(), 2 * CaretBlinkInterval) < CaretBlinkInterval);
}

void InputField::Show()
{
    _caretShown = IsCaretOn();
    if (_label)
        _label->SetText(_caretShown ? _text.substr(0, _caret) + "|" + _text.substr(_caret) : _text);
    if (_placeholder)
        _placeholder->SetActive(_text.empty() && !_focused);
}

} // namespace engine
