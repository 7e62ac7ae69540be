#pragma once

#include "engine/ui/Text.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

// Two badges: by how much earnings and speed are raised now, by upgrades and for a while. Each shows only
// when there is something to tell.
class UpgradesDisplayController : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<UpgradesDisplayController>& type);

protected:
    void Initialize() override;

private:
    void UpdateEarnings();
    void UpdateSpeed();

    Ref<SceneObject> _earningsGO, _speedGO; // may be none
    Ref<AText> _earningsDisplay, _speedDisplay;
};

} // namespace game
