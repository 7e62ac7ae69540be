#pragma once

#include "engine/base/Color.h"
#include "engine/core/SceneObject.h"
#include "framework/data/storage/SavedDefinition.h"

namespace engine
{
class Sprite;
}

namespace velk
{

enum class RewardVisualSize
{
    Default,
    Minor,
    Major,
    Icon
};

// What a kind of reward looks like.
class ARewardSkin : public Asset
{
public:
    static void Describe(TypeBuilder<ARewardSkin>& type);

    Ref<SceneObject> GetRewardIconDisplay() const { return _iconDisplay; } // a template
    virtual Ref<Sprite> GetSprite(RewardVisualSize size, bool forceMainGameMode) const = 0;
    virtual Color GetTextColor() const = 0;
    virtual Color GetBackgroundColor() const = 0;
    virtual Color GetGlowColor() const = 0;
    virtual Color GetGlowShinesColor() const = 0;
    virtual Color GetParticlesColor() const = 0;

private:
    Ref<SceneObject> _iconDisplay;
};

// A kind of reward: coins, a unit, a booster. It knows how to give an amount to the player and how to
// present it.
class ABaseRewardTypeDefinition : public SavedDefinition
{
public:
    static void Describe(TypeBuilder<ABaseRewardTypeDefinition>& type);

    Ref<ARewardSkin> Skin;
    bool ForceMainGameModeOnly = true; // looks as in the main game mode, whichever mode is played

    virtual void Grant(double amount) = 0;
    virtual void ShowClaimPopUp(double amount, RewardVisualSize size) = 0;
    virtual std::string FormatAmountWithUnits(double amount) const;
    virtual std::string FormatAmountRangeWithUnits(double min, double max) const;

    Ref<Sprite> GetSprite(RewardVisualSize size, bool forceMainGameMode) const;
};

// Identifies where a reward comes from.
class ARewardContextID : public Asset
{
};

// Lets save files refer to reward types by id.
class RewardTypeDefinitionsTranslator : public ADefinitionsTranslator<ABaseRewardTypeDefinition>
{
public:
    static void Describe(TypeBuilder<RewardTypeDefinitionsTranslator>& type);

protected:
    Ref<ABaseRewardTypeDefinition> CreateInvalidatedDefinition() override;
};

} // namespace velk
