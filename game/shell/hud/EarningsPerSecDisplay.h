#pragma once

#include "engine/ui/Text.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// What the track earns: "12.6K/s".
class EarningsPerSecDisplay : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<EarningsPerSecDisplay>& type);

    Ref<AText> EarningsDisplayText;

protected:
    void OnGameModeLinked() override;

private:
    void Refresh();
};

} // namespace game
