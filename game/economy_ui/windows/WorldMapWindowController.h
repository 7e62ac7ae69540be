#pragma once

#include "engine/motion/Animator.h"
#include "game/model/windows/WorldMapWindowContext.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Shows the way from one world to the next, on a map with a pin for each world. It closes by itself.
class WorldMapWindowController : public WindowControllerExtendedOf<WorldMapWindowContext>
{
public:
    static void Describe(TypeBuilder<WorldMapWindowController>& type);

    using WindowControllerExtendedOf<WorldMapWindowContext>::PrepareToOpenWindow;
    void PrepareToOpenWindow(const WorldMapWindowContext& context) override;
    void OnWindowOpened() override;

private:
    void SetPinState(int pin, int state, bool animate);
    glm::vec2 GetPinPosition(int pin) const; // as a fraction of the map's size
    void Center();
    int LastPin() const { return int(_worldMapPins.size()) - 1; }

    std::vector<Ref<Animator>> _worldMapPins;
    Ref<SceneObject> _mapObject;
    float _holdDuration = 0.5f, _revealDuration = 0.5f, _moveDuration = 0.5f; // seconds
    float _zoomOutOfMap = 0.7f;
};

} // namespace game
