#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/shell/windows/NewUnitContext.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Presents a unit level that the player reached for the first time: the two old units become the new one.
// Remote configuration may forbid to leave before that has happened.
class NewUnitDiscoveredWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<NewUnitDiscoveredWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosed(bool onPreload) override;
    void OnShow() override;
    void OnHide() override;

private:
    static NewUnitContext ContextOfCurrentMode();
    void ShowUnits();
    void PlayBuilding();
    void OnBuilt();
    void SetClosable(bool closable);
    void OnCloseClicked() { CloseWindow(); }

    Ref<Button> _closeButton;
    Ref<Image> _oldUnit1, _oldUnit2, _newUnit, _nextUnit;
    Ref<SceneObject> _nextUnitRoot; // hidden when there is none
    Ref<AText> _unitName;
    Ref<AText> _earningsPerSecond;
    Ref<SceneObject> _celebration; // switched on when the unit is built
    float _waitDuration = 1.5f;    // seconds until then

    NewUnitContext _context;
    Tween _building;
};

} // namespace game
