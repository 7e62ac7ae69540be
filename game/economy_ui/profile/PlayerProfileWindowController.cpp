#include "game/economy_ui/profile/PlayerProfileWindowController.h"

#include <cmath>

#include <fmt/format.h>

#include "engine/base/Random.h"
#include "engine/base/Unicode.h"
#include "engine/base/Utf8.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/statistics/StatisticsManager.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/elements/GameModeSpriteSwitcher.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

constexpr size_t MinNameLength = 3; // characters

} // namespace

// ---- The name ---------------------------------------------------------------------------------------

void PlayerProfileNameDisplay::Describe(TypeBuilder<PlayerProfileNameDisplay>& type)
{
    type.Base<Component>().Field("text", &PlayerProfileNameDisplay::_playerName, Field::Main);
}

void PlayerProfileNameDisplay::OnEnable()
{
    Component::OnEnable();
    Listen(SaveData::AppData()->SignalPlayerNameChanged, &PlayerProfileNameDisplay::Refresh);
    Refresh();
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
        .Field("trackIcon", &Self::_earningsIcon)
        .Field("trackLevel", &Self::_earningsLevel)
        .Field("trackValue", &Self::_earningsValue)
        .Field("discountIcon", &Self::_discountIcon)
        .Field("discountLevel", &Self::_discountLevel)
        .Field("discountValue", &Self::_discountValue)
        .Field("randomNames", &Self::_randomNameGenerator);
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
        Listen(button->OnClick, &PlayerProfileWindowController::EditName);
    Fill();
}

void PlayerProfileWindowController::Fill()
{
    const Economy& economy = _gameMode->Economy();
    const int xp = economy.PlayerLevelXP(), needed = economy.GetPlayerNextLevelXPRequirement();
    _playerName->SetText(_gameMode->StatisticsManager()->GetPlayerName());
    _levelNumber->SetText(std::to_string(economy.GetPlayerLevel()));
    // A percentage, because the numbers that fly from a merge are larger than the experience it gives.
    _levelProgress->SetText(fmt::format("{:.0f}%", std::floor(100.0 * xp / needed)));
    _levelBar->SetFillAmount(float(xp) / float(needed));
    _earningsPerSecondValue->SetCurrency(_gameMode->PrimaryCurrency(),
                                         _gameMode->EarningArea()->GetEarningsPerSec(true));
    _totalEarningsValue->SetCurrency(_gameMode->PrimaryCurrency(),
                                     _gameMode->StatisticsManager()->GetTotalEarnings());
    ShowUpgrade(UpgradeType::Track, "+{}%", *_earningsIcon, *_earningsLevel, *_earningsValue);
    ShowUpgrade(UpgradeType::Discount, "-{}%", *_discountIcon, *_discountLevel, *_discountValue);
}

// An upgrade that hasn't been bought yet is shown without a level.
void PlayerProfileWindowController::ShowUpgrade(UpgradeType type, const char* format, Image& icon,
                                                LocalizationParameters& name, AText& value)
{
    const Economy& economy = _gameMode->Economy();
    const int level = economy.GetShopUpgradeCurrentLevel(type);
    icon.SetSprite(_gameMode->GameModeSkin()->GetUpgradeIconByType(type));
    const Ref<ShopUpgradeDefinition> definition = economy.GetShopUpgradeDefinition(type);
    if (definition)
        name.SetParameterValue("PARAM2", definition->NameTerm.Term(), false);
    name.SetParameterValue("PARAM1", std::to_string(level));
    if (auto* label = name.Get<Localize>(); label && definition)
        label->SetTerm(level > 0 ? "profile_upgrade" : definition->NameTerm.Term());
    value.SetText(fmt::format(fmt::runtime(format),
                              std::lround(economy.GetShopUpgradeValueAtCurrentLevel(type) * 100)));
}

void PlayerProfileWindowController::EditName()
{
    MergerGame::WindowMgr()->OpenWindowOnRoot(
        WindowID::ChangeName, ChangeNameContext{{}, _randomNameGenerator, _playerName->GetText()},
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

// ---- Changing the name ------------------------------------------------------------------------------

void ChangeNameWindowController::Describe(TypeBuilder<ChangeNameWindowController>& type)
{
    using Self = ChangeNameWindowController;
    type.Base<WindowControllerExtended>()
        .Field("submit", &Self::_buttonSubmit)
        .Field("close", &Self::_buttonClose)
        .Field("randomize", &Self::_buttonRandomize)
        .Field("input", &Self::_inputField)
        .Field("placeholder", &Self::_placeholder)
        .Field("taken", &Self::_errorNameTaken)
        .Field("tooShort", &Self::_errorNameTooShort)
        .Field("avatar", &Self::_avatarImage)
        .Field("avatarButtons", &Self::_avatarSelectButtons);
}

void ChangeNameWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    ChangeNameContext settings = context.ValueOr(ChangeNameContext());
    if (auto* picture = context.TryGet<Sprite>())
        settings.AvatarSpriteOverride = picture;

    ShowAvatar(settings.AvatarSpriteOverride);
    _randomNameGenerator = settings.RandomNameGenerator;
    if (_buttonRandomize)
        _buttonRandomize->Owner().SetActive(_randomNameGenerator);
    _inputField->SetCharacterLimit(settings.CharacterLimit);
    _inputField->SetText({});
    if (_placeholder)
        _placeholder->SetText(settings.CurrentName.empty() ? "Name" : settings.CurrentName);
    HideErrors();
}

void ChangeNameWindowController::ShowAvatar(Sprite* fixed)
{
    _hasAvatarOverride = fixed != nullptr;
    _previousAvatar = SaveData::AppData()->AvatarType();
    for (const Ref<SceneObject>& button : _avatarSelectButtons)
        button->SetActive(!fixed);
    if (!_avatarImage)
        return;
    if (auto* themed = _avatarImage->Get<GameModeSpriteSwitcher>())
    {
        themed->SetEnabled(!fixed);
        if (!fixed)
            themed->Refresh();
    }
    if (fixed)
        _avatarImage->SetSprite(fixed);
}

void ChangeNameWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    Listen(_buttonSubmit->OnClick, &ChangeNameWindowController::OnSubmit);
    Listen(_buttonClose->OnClick, &ChangeNameWindowController::OnClose);
    Listen(_inputField->OnValueChanged, &ChangeNameWindowController::HideErrors); // about the old name
    if (_buttonRandomize)
        Listen(_buttonRandomize->OnClick, &ChangeNameWindowController::OnRandomize);
}

void ChangeNameWindowController::HideErrors()
{
    _errorNameTooShort->SetActive(false);
    if (_errorNameTaken)
        _errorNameTaken->SetActive(false);
}

void ChangeNameWindowController::HandleBackKeyPress()
{
    OnClose();
}

void ChangeNameWindowController::OnRandomize()
{
    constexpr int MainLeaderboard = 1;
    const int index = engine::random::Range(0, std::numeric_limits<int>::max());
    if (const auto name = _randomNameGenerator->GenerateRandomLeaderboardName(
            MainLeaderboard, index, BotProgressionBehaviourType::NORMAL))
        _inputField->SetText(*name);
}

// Players who type nothing keep the name shown in grey: they only wanted to change their face.
void ChangeNameWindowController::OnSubmit()
{
    const std::string name(unicode::Trim(_inputField->GetText()));
    if (_inputField->GetText().empty() || utf8::CountUtf16(name) >= MinNameLength)
    {
        CloseWindow(name);
        return;
    }
    _errorNameTooShort->SetActive(true);
    if (_errorNameTaken)
        _errorNameTaken->SetActive(false);
}

void ChangeNameWindowController::OnChangeNameFailed()
{
    _errorNameTooShort->SetActive(false);
    if (_errorNameTaken)
        _errorNameTaken->SetActive(true);
}

// Also undoes the choice of a face.
void ChangeNameWindowController::OnClose()
{
    if (!_hasAvatarOverride)
        SaveData::AppData()->SetAvatarType(_previousAvatar);
    CloseWindow(std::string());
}

} // namespace game
