#include "game/economy_ui/profile/PlayerAvatar.h"

#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

void AvatarDefinition::Describe(TypeBuilder<AvatarDefinition>& type)
{
    type.Field("type", &AvatarDefinition::Type).Field("sprite", &AvatarDefinition::SpriteID);
}

void AvatarDefinitions::Describe(TypeBuilder<AvatarDefinitions>& type)
{
    type.Base<Asset>().Field("avatars", &AvatarDefinitions::Avatars, Field::Main);
}

const AvatarDefinition& AvatarDefinitions::GetAvatar(AvatarType type) const
{
    const auto found = std::ranges::find(Avatars, type, &AvatarDefinition::Type);
    return found == Avatars.end() ? Avatars.front() : *found;
}

// ---- Display ----------------------------------------------------------------------------------------

void PlayerAvatarDisplay::Describe(TypeBuilder<PlayerAvatarDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("avatars", &PlayerAvatarDisplay::_avatarDefinitions, Field::Main)
        .Field("display", &PlayerAvatarDisplay::_display);
}

void PlayerAvatarDisplay::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(MergerGame::Events<EventAvatarChanged>(), &PlayerAvatarDisplay::ShowAvatar);
    ShowAvatar();
}

void PlayerAvatarDisplay::ShowAvatar()
{
    if (!_display)
        _display = Get<GameModeSpriteSwitcher>();
    _display->SpriteID = _avatarDefinitions->GetAvatar(SaveData::AppData()->AvatarType()).SpriteID;
    _display->Refresh();
}

// ---- Selection --------------------------------------------------------------------------------------

void PlayerAvatarSelectButton::Describe(TypeBuilder<PlayerAvatarSelectButton>& type)
{
    type.Base<SingleButtonViewBehaviour>()
        .Field("type", &PlayerAvatarSelectButton::_type)
        .Field("toggles", &PlayerAvatarSelectButton::_toggles);
}

void PlayerAvatarSelectButton::OnShow()
{
    SingleButtonViewBehaviour::OnShow();
    Listen(MergerGame::Events<EventAvatarChanged>(), &PlayerAvatarSelectButton::ShowSelected);
    ShowSelected();
}

void PlayerAvatarSelectButton::OnButtonClicked()
{
    SingleButtonViewBehaviour::OnButtonClicked();
    SaveData::AppData()->SetAvatarType(_type);
}

void PlayerAvatarSelectButton::ShowSelected()
{
    for (const Ref<AToggleableBehaviour>& toggle : _toggles)
        toggle->SetState(SaveData::AppData()->AvatarType() == _type);
}

} // namespace game
