#include "game/guidance/reports/SoldierReportController.h"

#include "framework/core/scene/ImageExtensionMethods.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float TypingDuration = 1; // seconds

void SetPicture(Image* image, Sprite* sprite)
{
    if (image)
        SetSprite(*image, sprite);
}

} // namespace

void SoldierReportController::Describe(TypeBuilder<SoldierReportController>& type)
{
    type.Base<Component>()
        .Field("avatar", &SoldierReportController::_avatarDisplay)
        .Field("icon", &SoldierReportController::_iconDisplay)
        .Field("text", &SoldierReportController::_messageText)
        .Field("continue", &SoldierReportController::_continueButton);
}

void SoldierReportController::OnEnable()
{
    Component::OnEnable();
    Listen(_continueButton->OnClick, &SoldierReportController::Continue);
}

void SoldierReportController::Display(SoldierReportPreset& reportPreset, Action<> callbackOnClose)
{
    ResetState();
    _currentPreset = &reportPreset;
    _callbackOnClose = std::move(callbackOnClose);
    Continue();
}

void SoldierReportController::Continue()
{
    if (_currentPreset && _currentMessageIndex < int(_currentPreset->Messages.size()))
        Show(_currentPreset->Messages[size_t(_currentMessageIndex++)]);
    else
        Close();
}

void SoldierReportController::Show(const SoldierReportMessage& message)
{
    const SoldierReportPreset& report = *_currentPreset;
    SetPicture(_avatarDisplay, message.AvatarOverride ? message.AvatarOverride : report.Avatar);
    SetPicture(_iconDisplay, message.MessageIconOverride ? message.MessageIconOverride : report.MessageIcon);
    SoundModel::PlaySpeech(_currentMessageIndex);
    SceneObject& button = _continueButton->Owner();
    button.SetActive(false);
    const Action<> showButton{&button, [&button] { button.SetActive(true); }};
    TypeText(message.MessageTerm.GetTranslation()).OnComplete(showButton);
}

// Plain text is laid out in full first; otherwise each letter would move the others.
Tween SoldierReportController::TypeText(const std::string& text)
{
    const SoldierReportPreset& report = *_currentPreset;
    if (report.ScrambleMode != ScrambleMode::None)
    {
        _messageText->SetText("");
        return TweenText(*_messageText, text, TypingDuration, report.RichTextEnabled, report.ScrambleMode,
                         report.ScrambleChars);
    }
    _messageText->SetText(text);
    _messageText->SetMaxVisibleCharacters(0);
    return TweenVisibleCharacters(*_messageText, _messageText->CharacterCount(), TypingDuration);
}

void SoldierReportController::Close()
{
    std::exchange(_callbackOnClose, {})();
    Destroy(&Owner());
}

} // namespace game
