#pragma once

namespace game::WindowID
{

// The ids of the game's windows, to open them by.
constexpr const char* Shop = "Shop";
constexpr const char* Upgrades = "Upgrades";
constexpr const char* ShopUpgradePurchaseWindow = "ShopUpgradePurchase";
constexpr const char* FreeUpgrade = "FreeUpgrade";
constexpr const char* SpeedUp = "SpeedUp";
constexpr const char* OfflineEarnings = "OfflineEarnings";
constexpr const char* NewUnitDiscovered = "NewUnitDiscovered";
constexpr const char* WorldMap = "WorldMap_Neon";
constexpr const char* BigSale = "BigSale";
constexpr const char* TimePotions = "TimePotions";
constexpr const char* LevelUp = "LevelUp";
constexpr const char* PlayerProfile = "PlayerProfile";
constexpr const char* ChangeName = "ChangeName";
constexpr const char* Leaderboards = "Leaderboards";
constexpr const char* Quests = "Quests";

constexpr const char* BoxWindow = "Box";
constexpr const char* MysteryBox = "MysteryBox";
constexpr const char* PromoCode = "PromoCodeOffer";
constexpr const char* LuckyWheel = "LuckyWheel";
constexpr const char* ClaimCurrency = "ClaimCurrency";
constexpr const char* MultiplyReward = "MultiplyReward";
constexpr const char* SpecialOffer = "SpecialOffer";
constexpr const char* EventOver = "EventOver";
constexpr const char* DownloadEventFullGameVersion = "DownloadEventFullGameVersion";
constexpr const char* InjectedCrossPromo = "InjectedCrossPromo";
constexpr const char* ClaimCrossPromo = "ClaimCrossPromo";

constexpr const char* Confirmation = "Confirmation";
constexpr const char* InfoMessage = "InfoMessage";
constexpr const char* RateApp = "RateApp";
constexpr const char* Language = "Language";
constexpr const char* TextTutorial = "TextTutorial";

// Ids that nothing opens
constexpr const char* NotImplemented = "NotImplemented";
constexpr const char* CityStatus = "CityStatus";
constexpr const char* Balloon = "Balloon";
constexpr const char* Buildings = "Buildings";
constexpr const char* TutorialMain = "TutorialMain";

} // namespace game::WindowID
