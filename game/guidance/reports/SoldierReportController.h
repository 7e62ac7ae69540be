#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/skins/SoldierReport.h"

namespace game
{

// Types one message after another; the player continues with the button. Closes after the last one.
class SoldierReportController : public Component
{
public:
    static void Describe(TypeBuilder<SoldierReportController>& type);

    void Display(SoldierReportPreset& reportPreset, Action<> callbackOnClose);
    void Continue();
    void ResetState() { _currentMessageIndex = 0; }

    void OnEnable() override;

private:
    void Show(const SoldierReportMessage& message);
    Tween TypeText(const std::string& text);
    void Close();

    Ref<Image> _avatarDisplay, _iconDisplay;
    Ref<AText> _messageText;
    Ref<Button> _continueButton;
    Ref<SoldierReportPreset> _currentPreset;
    int _currentMessageIndex = 0;
    Action<> _callbackOnClose;
};

} // namespace game
