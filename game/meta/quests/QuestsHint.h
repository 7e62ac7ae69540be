#pragma once

#include "game/shell/hud/AffordableShopUpgradesNumberAlert.h"

namespace game
{

// The badge of the quests button: how many quests are finished or new.
class QuestsHint : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<QuestsHint>& type);

    int GetNumAlerts() const;

    void OnShow() override;
    void OnHide() override;

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void Refresh() { _display->SetAlertNumber(GetNumAlerts()); }
    Ref<NumberAlertHintDisplay> _display;
};

} // namespace game
