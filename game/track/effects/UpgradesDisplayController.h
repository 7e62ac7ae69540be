#pragma once

#include "engine/ui/Text.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

// Two badges that show how much earnings and speed are raised now, by upgrades and temporary bonuses. Each is
// visible only if there is something to show.
class UpgradesDisplayController : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<UpgradesDisplayController>& type);

protected:
    void Initialize() override;

private:
    void UpdateEarnings();
    void UpdateSpeed();

    Ref<SceneObject> _earningsGO, _speedGO; // may be null
    Ref<AText> _earningsDisplay, _speedDisplay;
};

} // namespace game
