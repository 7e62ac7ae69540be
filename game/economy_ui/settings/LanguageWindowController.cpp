#include "game/economy_ui/settings/LanguageWindowController.h"

#include "engine/ui/Localise.h"
#include "game/shell/sound/SoundModel.h"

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
    Localisation::SetCurrentLanguage(Language);
}

// ---- The window -------------------------------------------------------------------------------------

void LanguageWindowController::Describe(TypeBuilder<LanguageWindowController>& type)
{
    type.Base<WindowControllerExtended>()
        .Field("languages", &LanguageWindowController::_languageButtonSceneObjects)
        .Field("selection", &LanguageWindowController::_selection);
}

void LanguageWindowController::OnEnable()
{
    WindowControllerExtended::OnEnable();
    for (const Ref<SceneObject>& object : _languageButtonSceneObjects)
        if (auto* button = object->Get<Button>())
            button->OnClick.Add({this, &LanguageWindowController::OnLanguageSet});
    Localisation::OnLanguageChanged().Add({this, &LanguageWindowController::UpdateSelection});
}

void LanguageWindowController::OnDisable()
{
    Localisation::OnLanguageChanged().Remove({this, &LanguageWindowController::UpdateSelection});
    for (const Ref<SceneObject>& object : _languageButtonSceneObjects)
        if (auto* button = object ? object->Get<Button>() : nullptr)
            button->OnClick.Remove({this, &LanguageWindowController::OnLanguageSet});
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

void LanguageWindowController::OnLanguageSet()
{
    SoundModel::Play(&SoundModel::ButtonClick);
}

void LanguageWindowController::UpdateSelection()
{
    const std::string current = Localisation::CurrentLanguage();
    for (const Ref<SceneObject>& object : _languageButtonSceneObjects)
        if (auto* language = object->Get<SetLanguage>(); language && language->Language == current)
        {
            _selection->SetPosition(object->Position());
            return;
        }
}

} // namespace game
