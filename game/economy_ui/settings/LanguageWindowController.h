#pragma once

#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// A click switches the whole game to its language.
class SetLanguage : public Component
{
public:
    static void Describe(TypeBuilder<SetLanguage>& type);

    std::string Language; // as in content/texts/languages.json

    void OnCreate() override;

private:
    void ApplyLanguage();
};

class LanguageWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<LanguageWindowController>& type);

    const SetLanguage* ButtonFor(const std::string& language) const; // null: players can't choose it

    using WindowControllerExtended::PrepareToOpenWindow;
    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowOpened() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void UpdateSelection();

    std::vector<Ref<SetLanguage>> _languageButtons;
    Ref<SceneObject> _selection; // marks the chosen one
};

} // namespace game
