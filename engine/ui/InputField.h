#pragma once

#include <string>

#include "engine/ui/Control.h"

namespace engine
{

class AText;

// A line of typed text. A tap begins typing; Enter, the back key or a tap elsewhere ends it.
class InputField : public AControl, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<InputField>& type);

    // Dispatched only if the text really changes, before the call returns.
    Signal<std::string> OnValueChanged;
    Signal<std::string> OnEndEdit;

    const std::string& GetText() const { return _text; }
    void SetText(std::string text);
    int CharacterLimit() const { return _characterLimit; } // 0: no limit
    void SetCharacterLimit(int limit);

    // Called for every typed character, with the text so far, the position and the character. The character
    // it returns is typed instead; a null character rejects it.
    using Validator = Func<char32_t, const std::string&, int, char32_t>;
    void SetValidator(Validator validator) { _validator = std::move(validator); }

    // Dispatches true when the platform should show its keyboard, false when it can hide it.
    static Signal<bool>& OnKeyboardRequested();

    bool IsFocused() const { return _focused; }
    void Focus();
    void EndEdit();

    void OnPointerClick(PointerRecord& pointer) override;
    void OnCreate() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    void Insert(std::string_view characters);
    void Erase(size_t from, size_t to);
    void Change(const std::string& text, size_t caret);
    void MoveCaret(size_t position);
    bool IsCaretOn() const;
    void Show();

    std::string _text;
    size_t _caret = 0; // bytes before it
    int _characterLimit = 0;
    Ref<AText> _label;
    Ref<SceneObject> _placeholder; // shown while there is no text
    Validator _validator;
    bool _focused = false;
    bool _caretShown = false;
};

} // namespace engine
