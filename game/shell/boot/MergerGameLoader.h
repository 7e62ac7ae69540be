#pragma once

#include "framework/view/boot/GameLoader.h"
#include "game/Framework.h"

namespace game
{

// Brings the game from its first scene to the main screen.
class MergerGameLoader : public GameLoader
{
public:
    static bool IsFinished(); // the first screen is open

    void OnStart() override;
    Routine InitializeGame() override;
    Routine OpenFirstScreen() override;

private:
    Routine WatchAdsStart();
    Routine WaitForRewardedVideo();

    std::optional<double> _adsStartedAt; // unscaled; a video has been loading since then
};

} // namespace game
