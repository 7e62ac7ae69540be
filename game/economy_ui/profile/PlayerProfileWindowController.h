#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Localise.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// The player's name, wherever it stands.
class PlayerProfileNameDisplay : public Component
{
public:
    static void Describe(TypeBuilder<PlayerProfileNameDisplay>& type);
    void OnEnable() override;
    void OnDisable() override;

private:
    void Refresh();
    Ref<AText> _playerName;
};

// Who the player is and how it goes in the current mode. The settings stand in it too.
class PlayerProfileWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<PlayerProfileWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void OnShow() override;
    void OnHide() override;

private:
    void Fill();
    void ShowUpgrade(UpgradeType type, const char* format, LocalizationParameters& level, AText& value);
    void EditName();
    void OnNameChosen(const WindowReturnData& answer);

    std::vector<Ref<Button>> _editName;
    Ref<AText> _playerName, _levelNumber, _levelProgress, _earningsValue, _discountValue;
    Ref<AnchoredProgressBarFill> _levelBar;
    Ref<CurrencyDisplay> _earningsPerSecondValue, _totalEarningsValue;
    Ref<LocalizationParameters> _earningsLevel, _discountLevel; // PARAM1: the upgrade's level
    Ref<GameMode> _gameMode;
};

// Closes with the new name, or with an empty one.
class ChangeNameWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<ChangeNameWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void HandleBackKeyPress() override;
    void OnShow() override;
    void OnHide() override;

private:
    void OnSubmit();
    void OnClose();

    Ref<Button> _buttonSubmit, _buttonClose;
    Ref<InputField> _inputField;
    Ref<SceneObject> _errorNameTooShort;
};

} // namespace game
