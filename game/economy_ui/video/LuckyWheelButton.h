#pragma once

#include "game/economy_ui/video/AHighlightButton.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

// Opens the lucky wheel. Highlighted while a spin is available for a video.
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
