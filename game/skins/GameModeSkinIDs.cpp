#include "game/skins/GameModeSkinIDs.h"

#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

bool TryGetSprite(const Ref<GameModeSpriteID>& id, Ref<Sprite>& sprite)
{
    const Ref<AGameModeSkin> skin = AGameModeSkin::Current();
    const Ref<Sprite>* found = id && skin ? skin->GameModeSprites.Find(id) : nullptr;
    sprite = found ? *found : nullptr;
    return found;
}

} // namespace

void BoxSkin::Describe(TypeBuilder<BoxSkin>& type)
{
    type.Field("open", &BoxSkin::OpenSpriteID)
        .Field("closed", &BoxSkin::ClosedSpriteID)
        .Field("cover", &BoxSkin::CoverSpriteID)
        .Field("ui", &BoxSkin::UISpriteID);
}

bool BoxSkin::TryGetOpenSprite(Ref<Sprite>& sprite) const
{
    return TryGetSprite(OpenSpriteID, sprite) || TryGetSprite(ClosedSpriteID, sprite);
}

bool BoxSkin::TryGetClosedSprite(Ref<Sprite>& sprite) const
{
    return TryGetSprite(ClosedSpriteID, sprite) || TryGetSprite(OpenSpriteID, sprite);
}

bool BoxSkin::TryGetCoverSprite(Ref<Sprite>& sprite) const
{
    return TryGetSprite(CoverSpriteID, sprite);
}

bool BoxSkin::TryGetUISprite(Ref<Sprite>& sprite) const
{
    return TryGetSprite(UISpriteID, sprite) || TryGetClosedSprite(sprite);
}

void UpgradeSkin::Describe(TypeBuilder<UpgradeSkin>& type)
{
    type.Field("upgrade", &UpgradeSkin::UpgradeTypeID).Field("sprite", &UpgradeSkin::SpriteID);
}

void GameModeSkinIDs::Describe(TypeBuilder<GameModeSkinIDs>& type)
{
    type.Base<Asset>()
        .Field("speedUpIcon", &GameModeSkinIDs::_speedUpIcon)
        .Field("boxes", &GameModeSkinIDs::_boxSkins)
        .Field("upgrades", &GameModeSkinIDs::_upgradeSkins)
        .Field("levelTags", &GameModeSkinIDs::_levelTags);
}

Sprite* GameModeSkinIDs::LevelTagOf(int level)
{
    constexpr int LevelsPerTag = 5;
    const Ref<GameModeSkinIDs> ids = GlobalData::Get<GameModeSkinIDs>();
    const Ref<AGameModeSkin> theme = AGameModeSkin::Current();
    if (!theme || !ids || ids->_levelTags.empty())
        return nullptr;
    const int last = int(ids->_levelTags.size()) - 1;
    const int tag =
        level >= theme->GetUnitSkinCount() ? last : std::min((level - 1) / LevelsPerTag, last - 1);
    return ids->_levelTags[size_t(std::max(tag, 0))];
}

bool GameModeSkinIDs::TryGetUpgradeSpriteID(UpgradeType type, Ref<GameModeSpriteID>& id) const
{
    auto found = std::ranges::find(_upgradeSkins, type, &UpgradeSkin::UpgradeTypeID);
    id = found == _upgradeSkins.end() ? nullptr : found->SpriteID;
    return found != _upgradeSkins.end();
}

} // namespace game
