#pragma once

#include "framework/core/GlobalData.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/skins/elements/GameModeElements.h"

namespace game
{

// What a box of one quality looks like. The current mode's skin has the pictures; where one is missing, the
// nearest one that fits stands in.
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

// The elements that code asks for by itself.
class GameModeSkinIDs : public Asset
{
public:
    static void Describe(TypeBuilder<GameModeSkinIDs>& type);

    GameModeSpriteID* SpeedUpIcon() const { return _speedUpIcon; }
    const std::vector<BoxSkin>& BoxSkins() const { return _boxSkins; } // by quality

    // What a unit's level is written on: five levels have one in common, the theme's highest has the last.
    static Sprite* LevelTagOf(int level);

    bool TryGetUpgradeSpriteID(UpgradeType type, Ref<GameModeSpriteID>& id) const;

private:
    Ref<GameModeSpriteID> _speedUpIcon;
    std::vector<BoxSkin> _boxSkins;
    std::vector<UpgradeSkin> _upgradeSkins;
    std::vector<Ref<Sprite>> _levelTags;
};

} // namespace game
