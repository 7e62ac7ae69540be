#pragma once

#include "framework/view/screen/BaseScreenController.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

// Base class of the game's screens. Defines what the currency bar shows while no window is in front.
class MergerBaseScreenController : public BaseScreenController
{
public:
    static void Describe(TypeBuilder<MergerBaseScreenController>& type);

    std::vector<GameModeCurrencyID> CurrenciesInOverlay;
    bool ShowBanner = false;

    void OnScreenFocusChange(bool hasFocus) override;

protected:
    void ShowCurrencies();
};

// A screen that is a feature of its own: visits are counted.
class FeatureScreenController : public MergerBaseScreenController
{
public:
    static void Describe(TypeBuilder<FeatureScreenController>& type);

    std::string FeatureID;

    void PrepareScreen(const ScreenParameters& parameters) override;
};

// The root of views that belong to no screen: they are shown while it is enabled.
class FakeParentViewBehaviour : public BaseParentViewBehaviour
{
public:
    void OnEnable() override;
    void OnDisable() override;
};

} // namespace game
