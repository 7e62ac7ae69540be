#pragma once

#include "framework/view/components/ViewComponentBehaviours.h"
#include "game/skins/GameModeFontPreset.h"

namespace game
{

// Gives texts the font of the current game mode whenever they are about to be shown. A text needs a
// `ViewTextBehaviour`, and the font of one of the default presets.
class GameModeFontSwitcher : public Component
{
public:
    static void Describe(TypeBuilder<GameModeFontSwitcher>& type);

    void OnCreate() override;

private:
    void OnWillShow(ViewTextBehaviour& view, AText& text);
    void SwitchPending();
    void Switch(ViewTextBehaviour& view, AText& text) const;

    std::vector<Ref<GameModeFontPreset>> _defaultFonts;
    // Shown before there was a mode.
    std::vector<std::pair<Ref<ViewTextBehaviour>, Ref<AText>>> _pendingSwitches;
};

} // namespace game
