#pragma once

#include "game/economy_ui/video/AHighlightButton.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

// Opens the mystery box. Highlighted while a video is available to open a small one.
class MysteryBoxButton : public AHighlightButton
{
public:
    void OnShow() override;

protected:
    const char* WindowToOpen() const override { return WindowID::MysteryBox; }
};

} // namespace game
