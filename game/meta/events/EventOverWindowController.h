#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/meta/events/EventSummaryModel.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

enum class UpgradeType;
class GameModeTerm;

// Shows the result of an event. The result is reported and the reward is paid when the window closes, however
// that happens.
class EventOverWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<EventOverWindowController>& type);

    void OnCreate() override;
    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowReady() override;
    void OnWindowClosing() override;

private:
    struct UpgradeRow
    {
        static void Describe(TypeBuilder<UpgradeRow>& type);

        Ref<GameModeTerm> Name; // of the upgrade
        Ref<Image> Icon;
        Ref<LocalizationParameters> Level;   // PARAM1: the upgrade's level, PARAM2: its name
        Ref<LocalizationParameters> Percent; // PARAM1: its effect
    };

    void ShowTotalEarnings();
    void ShowUpgrade(const UpgradeRow& row, UpgradeType type, int level) const;
    void OnClaimClicked() { CloseWindow(); }
    void OnCrossPromoClicked();
    void Report(bool isCrossPromoClicked);

    Ref<Button> _claimRewardsButton;
    Ref<Button> _crossPromoButton; // to the full game behind the event
    Ref<Image> _eventTitle, _maxLvlCarDisplay;
    Ref<AText> _maxLvlCarCountDisplay, _profileLevelDisplay;
    Ref<CurrencyDisplay> _totalEarningsDisplay, _rewardDisplay;
    UpgradeRow _earnings, _discount;
    std::optional<EventSummaryModel> _statistics; // empty once they are reported
};

} // namespace game
