#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

class FreeUnitOfferManager;
class GameMode;
class GameModeDefinition;

// Gives a unit for a video. Available only while its level is on offer.
class ABaseFreeUnitVideoButton : public VideoButtonWithErrorMessage
{
public:
    static void Describe(TypeBuilder<ABaseFreeUnitVideoButton>& type);

    void Initialize(game::GameMode& mode, int level);
    virtual bool IsInstant() const = 0;
    virtual bool IsAvailable() const;
    virtual void RefreshOffer(); // shows or hides it

    void OnDestroy() override;
    void OnClick() override;
    void OnFailedToStartVideo() override;
    void OnRewardedVideoVisibleChange(const std::string& locationId, bool visible) override;
    void OnVideoWatched() override;

protected:
    FreeUnitOfferManager* Offers() const;
    Ref<game::GameMode> GameMode;
    int Level = 0;

private:
    void StopFollowingOffers();
    void GrantPromisedUnit();
    // Keeps free crates from taking the slot while the player watches.
    void SuspendBoxes();
    void ResumeBoxes();

    int BoxType = 1;
    Ref<CanvasGroup> _canvasGroup; // if set, the button is disabled instead of hidden
    int _promisedLevel = 0;        // the level when the video began
    Ref<GameModeDefinition> _promisedMode;
    bool _areBoxesSuspended = false;
};

// In the shop, instead of a price in coins or next to one in diamonds.
class FreeUnitVideoButton : public ABaseFreeUnitVideoButton
{
public:
    bool IsInstant() const override { return false; }
    bool IsAvailable() const override;
};

// On the main screen, in one of two places: over the price of the same unit while the player can't afford it,
// or on its own with the best offer. "instant_unit_button_swapping" chooses one; the other stays hidden.
class InstantFreeUnitVideoButton : public ABaseFreeUnitVideoButton
{
public:
    static void Describe(TypeBuilder<InstantFreeUnitVideoButton>& type);

    void OnStart() override;
    void OnShow() override;
    void OnClick() override;
    bool IsInstant() const override { return true; }
    bool IsAvailable() const override;
    void RefreshOffer() override;

private:
    void OnCurrencyChanged();
    void OnUnitPurchased();

    bool _takesTurnsWithPrice = false;
    double _purchaseTime = 0, _pauseEndTime = 0;      // unscaled
    Ref<Image> FreeUnitImage;                         // these may be null
    Ref<LocalizationParameters> FreeUnitLevelDisplay; // PARAM1: the level
    Ref<AText> HintLimitNumberTxt;
    Ref<SceneObject> HintFree, HintLimitNumber;
};

// Switches between the buttons for coins and for a video: the video button shows while the player is short of
// coins and a video is available.
class InstantFreeUnitVideoButtonSwapper : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<InstantFreeUnitVideoButtonSwapper>& type);

    static bool IsSwappingEnabled();

    void OnShow() override;

protected:
    void OnGameModeLinked() override { UpdateToggle(); }

private:
    void UpdateToggle();
    Ref<AToggleableBehaviour> _toggleWhenAffordable;
};

// Shows the time until the next offer, and a tag while there is one.
class FreeOfferCooldownDisplay : public Component
{
public:
    static void Describe(TypeBuilder<FreeOfferCooldownDisplay>& type);
    void OnStart() override;
    void OnFrame() override;

private:
    Ref<Image> CooldownFill; // may be null
    Ref<SceneObject> FreeTag;
};

} // namespace game
