#pragma once

#include "framework/core/GlobalData.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/skins/elements/GameModeElements.h"

namespace game
{

// What a box of one quality looks like. The pictures come from the current mode's skin; a missing one is
// replaced by the closest one that fits.
struct BoxSkin
{
    static void Describe(TypeBuilder<BoxSkin>& type);

    Ref<GameModeSpriteID> OpenSpriteID, ClosedSpriteID, CoverSpriteID, UISpriteID;

    bool TryGetOpenSprite(Ref<Sprite>& sprite) const;
    bool TryGetClosedSprite(Ref<Sprite>& sprite) const;
    bool TryGetCoverSprite(Ref<Sprite>& sprite) const;
    bool TryGetUISprite(Ref<Sprite>& sprite) const;
};

struct UpgradeSkin
{
    static void Describe(TypeBuilder<UpgradeSkin>& type);

    UpgradeType UpgradeTypeID{};
    Ref<GameModeSpriteID> SpriteID;
};

// The elements that code looks up directly.
class GameModeSkinIDs : public Asset
{
public:
    static void Describe(TypeBuilder<GameModeSkinIDs>& type);

    GameModeSpriteID* SpeedUpIcon() const { return _speedUpIcon; }
    const std::vector<BoxSkin>& BoxSkins() const { return _boxSkins; } // by quality

    // The tag for a unit's level: five levels share one, and the theme's highest level has the last.
    static Sprite* LevelTagOf(int level);

    bool TryGetUpgradeSpriteID(UpgradeType type, Ref<GameModeSpriteID>& id) const;

private:
    Ref<GameModeSpriteID> _speedUpIcon;
    std::vector<BoxSkin> _boxSkins;
    std::vector<UpgradeSkin> _upgradeSkins;
    std::vector<Ref<Sprite>> _levelTags;
};

} // namespace game
