#pragma once

#include <optional>

#include "engine/ui/Button.h"
#include "game/Framework.h"

namespace game
{

// Also reports how long it has been held: when pressed, and in each frame while the finger is on it.
class HoldableButton : public Button
{
public:
    Signal<float> OnHoldDown; // seconds

    void OnPointerDown(PointerRecord& pointer) override;
    void OnPointerUp(PointerRecord& pointer) override;
    void OnPointerEnter(PointerRecord& pointer) override;
    void OnPointerExit(PointerRecord& pointer) override;
    void OnFrame() override;

private:
    std::optional<double> _holdStartTime; // unscaled
    bool _isPointerInside = false;
};

} // namespace game
