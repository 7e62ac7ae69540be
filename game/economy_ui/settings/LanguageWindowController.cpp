#include "game/economy_ui/settings/LanguageWindowController.h"

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"

namespace game
{

void SetLanguage::Describe(TypeBuilder<SetLanguage>& type)
{
    type.Base<Component>().Field("language", &SetLanguage::Language, Field::Main);
}

void SetLanguage::OnCreate()
{
    Component::OnCreate();
    Get<Button>()->OnClick.Add({this, &SetLanguage::ApplyLanguage});
}

void SetLanguage::ApplyLanguage()
{
    Localization::SetCurrentLanguage(Language);
}

// ---- The window -------------------------------------------------------------------------------------

void LanguageWindowController::Describe(TypeBuilder<LanguageWindowController>& type)
{
    type.Base<WindowControllerExtended>()
        .Field("languages", &LanguageWindowController::_languageButtons)
        .Field("selection", &LanguageWindowController::_selection);
}

const SetLanguage* LanguageWindowController::ButtonFor(const std::string& language) const
{
    const auto found = std::ranges::find_if(_languageButtons, [&](const Ref<SetLanguage>& button) {
        return button && button->Language == language;
    });
    return found == _languageButtons.end() ? nullptr : found->Get();
}

void LanguageWindowController::OnEnable()
{
    WindowControllerExtended::OnEnable();
    Localization::OnLanguageChanged().Add({this, &LanguageWindowController::UpdateSelection});
}

void LanguageWindowController::OnDisable()
{
    Localization::OnLanguageChanged().Remove({this, &LanguageWindowController::UpdateSelection});
    WindowControllerExtended::OnDisable();
}

void LanguageWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    _selection->SetActive(false);
}

void LanguageWindowController::OnWindowOpened()
{
    WindowControllerExtended::OnWindowOpened();
    _selection->SetActive(true);
    UpdateSelection();
}

void LanguageWindowController::UpdateSelection()
{
    if (const SetLanguage* button = ButtonFor(Localization::CurrentLanguage()))
        _selection->SetPosition(button->Owner().Position());
}

} // namespace game
