#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "game/board/hands/AHandController.h"
#include "game/economy_ui/windows/BuildAnimController.h"
#include "game/model/terms/GameModeTermSelector.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/shell/windows/NewUnitDiscoveredContext.h"
#include "game/shell/windows/WindowControllerExtended.h"
#include "game/skins/NewUnitWindowParts.h"

namespace game
{

// Presents a unit level that the player reached for the first time, while it is built. Remote configuration
// may keep the player from closing the window before the unit is built.
class NewUnitDiscoveredWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<NewUnitDiscoveredWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosed(bool onPreload) override;
    void OnShow() override;

private:
    static NewUnitDiscoveredContext ContextOfCurrentMode();
    void ShowUnits();
    void OnBuilt();
    void SetClosable(bool closable);
    void OnCloseClicked() { CloseWindow(); }

    Ref<TemplateSwitcher> _buildAnimTemplateSwitcher;
    Ref<Localize> _titleLocalize; // may be null
    GameModeTermSelector _titleTerm;
    Ref<Button> _closeButton;
    Ref<SceneObject> _celebration;   // switched on when the unit is built
    Ref<AHandController> _closeHint; // shows where to tap next; may be null
    Ref<SceneObject> _closeHintTarget;
    float _closeHintDelay = 1; // seconds after the unit is built
    NewUnitWindowParts _themedParts;

    NewUnitDiscoveredContext _context;
    Ref<BuildAnimTemplate> _buildAnim;
    Ref<AUnitView> _unitView;
};

} // namespace game
