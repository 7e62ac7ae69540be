#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/model/names/RandomWordGenerator.h"
#include "game/model/save/AppDataSO.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Shows the player's name.
class PlayerProfileNameDisplay : public Component
{
public:
    static void Describe(TypeBuilder<PlayerProfileNameDisplay>& type);
    void OnEnable() override;

private:
    void Refresh();
    Ref<AText> _playerName;
};

// The player's name and face, and their progress in the current mode. It also contains the settings.
class PlayerProfileWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<PlayerProfileWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void OnShow() override;

private:
    void Fill();
    void ShowUpgrade(UpgradeType type, const char* format, Image& icon, LocalizationParameters& name,
                     AText& value);
    void EditName();
    void OnNameChosen(const WindowReturnData& answer);

    std::vector<Ref<Button>> _editName;
    Ref<AText> _playerName, _levelNumber, _levelProgress, _earningsValue, _discountValue;
    Ref<AnchoredProgressBarFill> _levelBar;
    Ref<CurrencyDisplay> _earningsPerSecondValue, _totalEarningsValue;
    Ref<Image> _earningsIcon, _discountIcon;
    // PARAM1: the upgrade's level, PARAM2: its name
    Ref<LocalizationParameters> _earningsLevel, _discountLevel;
    Ref<BaseRandomWordGenerator> _randomNameGenerator; // suggests new names; may be null
    Ref<GameMode> _gameMode;
};

// The options of the window "ChangeName".
struct ChangeNameContext
{
    Ref<Sprite> AvatarSpriteOverride; // a fixed picture instead of the choice of faces; may be null
    Ref<BaseRandomWordGenerator> RandomNameGenerator;
    std::string CurrentName;
    int CharacterLimit = 15;
};

// Closes with the new name, or with an empty one to keep the old name.
class ChangeNameWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<ChangeNameWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void HandleBackKeyPress() override;
    void OnShow() override;
    void OnChangeNameFailed(); // for callers that find the name taken

private:
    void ShowAvatar(Sprite* fixed);
    void HideErrors();
    void OnRandomize();
    void OnSubmit();
    void OnClose();

    Ref<Button> _buttonSubmit, _buttonClose, _buttonRandomize; // the last one may be null
    Ref<InputField> _inputField;
    Ref<AText> _placeholder;                              // shows the current name
    Ref<SceneObject> _errorNameTaken, _errorNameTooShort; // the first one may be null
    Ref<Image> _avatarImage;
    std::vector<Ref<SceneObject>> _avatarSelectButtons;
    bool _hasAvatarOverride = false;
    AvatarType _previousAvatar = AvatarType::Male;
    Ref<BaseRandomWordGenerator> _randomNameGenerator;
};

} // namespace game
