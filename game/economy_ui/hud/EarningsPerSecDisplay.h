#pragma once

#include "engine/ui/Text.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// Shows what the track earns, such as "12,600/s", and counts to each new value.
class EarningsPerSecDisplay : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<EarningsPerSecDisplay>& type);

    Ref<AText> EarningsDisplayText;

protected:
    void OnGameModeLinked() override;

private:
    void Refresh();
    void Show(double earnings);

    double _shownEarnings = 0;
};

} // namespace game
