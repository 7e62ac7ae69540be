#include "game/economy_ui/profile/PlayerProfileWindowController.h"

#include <fmt/format.h>

#include <cmath>

#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr size_t ShortestName = 3; // characters

std::string Trimmed(const std::string& text)
{
    const char* blanks = " \t\r\n";
    const size_t first = text.find_first_not_of(blanks);
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

} // namespace

// ---- The name ---------------------------------------------------------------------------------------

void PlayerProfileNameDisplay::Describe(TypeBuilder<PlayerProfileNameDisplay>& type)
{
    type.Base<Component>().Field("text", &PlayerProfileNameDisplay::_playerName, Field::Main);
}

void PlayerProfileNameDisplay::OnEnable()
{
    Component::OnEnable();
    SaveData::AppData()->SignalPlayerNameChanged.Add({this, &PlayerProfileNameDisplay::Refresh});
    Refresh();
}

void PlayerProfileNameDisplay::OnDisable()
{
    if (Ref<AppDataSO> player = SaveData::AppData())
        player->SignalPlayerNameChanged.Remove({this, &PlayerProfileNameDisplay::Refresh});
    Component::OnDisable();
}

void PlayerProfileNameDisplay::Refresh()
{
    _playerName->SetText(SaveData::AppData()->PlayerName());
}

// ---- Profile ----------------------------------------------------------------------------------------

void PlayerProfileWindowController::Describe(TypeBuilder<PlayerProfileWindowController>& type)
{
    using Self = PlayerProfileWindowController;
    type.Base<WindowControllerExtended>()
        .Field("editName", &Self::_editName)
        .Field("name", &Self::_playerName)
        .Field("level", &Self::_levelNumber)
        .Field("levelProgress", &Self::_levelProgress)
        .Field("levelBar", &Self::_levelBar)
        .Field("earnings", &Self::_earningsPerSecondValue)
        .Field("totalEarnings", &Self::_totalEarningsValue)
        .Field("trackLevel", &Self::_earningsLevel)
        .Field("trackValue", &Self::_earningsValue)
        .Field("discountLevel", &Self::_discountLevel)
        .Field("discountValue", &Self::_discountValue);
}

void PlayerProfileWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    _gameMode = GameMode::Current();
}

void PlayerProfileWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    for (const Ref<Button>& button : _editName)
        button->OnClick.Add({this, &PlayerProfileWindowController::EditName});
    Fill();
}

void PlayerProfileWindowController::OnHide()
{
    for (const Ref<Button>& button : _editName)
        button->OnClick.Remove({this, &PlayerProfileWindowController::EditName});
    WindowControllerExtended::OnHide();
}

void PlayerProfileWindowController::Fill()
{
    const Economy& economy = _gameMode->Economy();
    const int xp = economy.PlayerLevelXP(), needed = economy.GetPlayerNextLevelXPRequirement();
    _playerName->SetText(_gameMode->StatisticsManager()->GetPlayerName());
    _levelNumber->SetText(std::to_string(economy.GetPlayerLevel()));
    _levelProgress->SetText(fmt::format("{} / {}", xp, needed));
    _levelBar->SetFillAmount(float(xp) / float(needed));
    _earningsPerSecondValue->SetCurrency(_gameMode->PrimaryCurrency(),
                                         _gameMode->EarningArea()->GetEarningsPerSec(true));
    _totalEarningsValue->SetCurrency(_gameMode->PrimaryCurrency(),
                                     _gameMode->StatisticsManager()->GetTotalEarnings());
    ShowUpgrade(UpgradeType::Track, "+{}%", *_earningsLevel, *_earningsValue);
    ShowUpgrade(UpgradeType::Discount, "-{}%", *_discountLevel, *_discountValue);
}

void PlayerProfileWindowController::ShowUpgrade(UpgradeType type, const char* format,
                                                LocalizationParameters& levelText, AText& value)
{
    const Economy& economy = _gameMode->Economy();
    const int level = economy.GetShopUpgradeCurrentLevel(type);
    const float bonus = level == 0 ? 0 : economy.GetShopUpgradeValueAtCurrentLevel(type);
    levelText.SetParameterValue("PARAM1", std::to_string(level));
    value.SetText(fmt::format(fmt::runtime(format), std::lround(bonus * 100)));
}

void PlayerProfileWindowController::EditName()
{
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::ChangeName, {},
                                              {this, &PlayerProfileWindowController::OnNameChosen});
}

void PlayerProfileWindowController::OnNameChosen(const WindowReturnData& answer)
{
    const std::string name = answer.Result.ValueOr(std::string());
    if (name.empty())
        return;
    _gameMode->StatisticsManager()->UpdatePlayerName(name);
    _playerName->SetText(name);
}

// ---- Another name -----------------------------------------------------------------------------------

void ChangeNameWindowController::Describe(TypeBuilder<ChangeNameWindowController>& type)
{
    using Self = ChangeNameWindowController;
    type.Base<WindowControllerExtended>()
        .Field("submit", &Self::_buttonSubmit)
        .Field("close", &Self::_buttonClose)
        .Field("input", &Self::_inputField)
        .Field("tooShort", &Self::_errorNameTooShort);
}

void ChangeNameWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    _inputField->SetText(SaveData::AppData()->PlayerName());
    _errorNameTooShort->SetActive(false);
}

void ChangeNameWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    _buttonSubmit->OnClick.Add({this, &ChangeNameWindowController::OnSubmit});
    _buttonClose->OnClick.Add({this, &ChangeNameWindowController::OnClose});
}

void ChangeNameWindowController::OnHide()
{
    _buttonSubmit->OnClick.Remove({this, &ChangeNameWindowController::OnSubmit});
    _buttonClose->OnClick.Remove({this, &ChangeNameWindowController::OnClose});
    WindowControllerExtended::OnHide();
}

void ChangeNameWindowController::HandleBackKeyPress()
{
    OnClose();
}

void ChangeNameWindowController::OnSubmit()
{
    const std::string name = Trimmed(_inputField->GetText());
    if (name.size() >= ShortestName)
        CloseWindow(name);
    else
        _errorNameTooShort->SetActive(true);
}

void ChangeNameWindowController::OnClose()
{
    CloseWindow(std::string());
}

} // namespace game
