#pragma once

#include "engine/core/Component.h"
#include "framework/data/rewards/RewardTypeDefinition.h"
#include "framework/data/variables/Variable.h"
#include "framework/view/toggles/ToggleState.h"

namespace devtools
{

// For the gallery: everything below it that has states takes the next one every second, as in a played game.
class EndlessChange : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<EndlessChange>& type);
    void OnFrame() override;

private:
    void Change();
    template <class T, class Work>
    void ForEach(Work work);

    // Shared by everything below it. Each may be null.
    engine::Ref<velk::BoolVariable> _switch;
    engine::Ref<velk::IntVariable> _number;
    engine::Ref<velk::GlobalToggleState> _globalSwitch;
    std::vector<engine::Ref<velk::ABaseRewardTypeDefinition>> _rewards;

    int _changes = 0;
    double _nextChange = 0; // on the game's clock
};

} // namespace devtools
