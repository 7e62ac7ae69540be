#pragma once

#include "game/shell/alerts/AlertHint.h"

namespace game
{

// The badge of the quests button: how many quests are finished or new.
class QuestsHint : public AAlertHint
{
public:
    int GetNumAlerts() const override;
    void OnShow() override;

private:
    void Refresh();
};

} // namespace game
