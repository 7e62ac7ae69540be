#pragma once

#include "framework/view/behaviours/SingleButtonViewBehaviour.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/model/save/AppDataSO.h"
#include "game/skins/elements/GameModeSpriteSwitcher.h"

namespace game
{

// A face that the player can choose; each theme may draw it in its own way.
struct AvatarDefinition
{
    static void Describe(TypeBuilder<AvatarDefinition>& type);
    AvatarType Type = AvatarType::Male;
    Ref<GameModeSpriteID> SpriteID;
};

class AvatarDefinitions : public Asset
{
public:
    static void Describe(TypeBuilder<AvatarDefinitions>& type);
    const AvatarDefinition& GetAvatar(AvatarType type) const; // the first one for an unknown type

    std::vector<AvatarDefinition> Avatars;
};

// Shows the player's face.
class PlayerAvatarDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<PlayerAvatarDisplay>& type);
    void OnShow() override;

private:
    void ShowAvatar();
    Ref<AvatarDefinitions> _avatarDefinitions;
    Ref<GameModeSpriteSwitcher> _display;
};

class PlayerAvatarSelectButton : public SingleButtonViewBehaviour
{
public:
    static void Describe(TypeBuilder<PlayerAvatarSelectButton>& type);
    void OnShow() override;
    void OnButtonClicked() override;

private:
    void ShowSelected();
    AvatarType _type = AvatarType::Male;
    std::vector<Ref<AToggleableBehaviour>> _toggles;
};

} // namespace game
