#pragma once

#include "game/economy_ui/video/AHighlightButton.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

// Opens the lucky wheel. Highlighted while a video still buys a spin today.
class LuckyWheelButton : public AHighlightButton
{
public:
    void OnShow() override;

protected:
    const char* WindowToOpen() const override { return WindowID::LuckyWheel; }

private:
    void UpdateHighlight();
};

} // namespace game
