#include "devtools/EndlessChange.h"

#include <ranges>

#include "engine/core/Time.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/data/rewards/RewardDisplay.h"
#include "framework/data/timers/SimpleTimerView.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/effects/material/MonoGraphic.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/localization/LocalizationParams.h"
#include "framework/view/localization/LocalizationUniversalTranslation.h"
#include "framework/view/progress/AProgressBarController.h"
#include "framework/view/state/StateBehaviours.h"
#include "game/economy_ui/widgets/ValueDisplay.h"
#include "game/guidance/help/TutorialArrowController.h"

namespace devtools
{

using namespace engine;
using namespace velk;

constexpr double ChangeInterval = 1.2;
constexpr float TimerDuration = 4;
constexpr int StateCount = 3; // of components with more than two
constexpr int GainedCoins = 25;

void EndlessChange::Describe(TypeBuilder<EndlessChange>& type)
{
    type.Base<Component>()
        .Field("switch", &EndlessChange::_switch)
        .Field("number", &EndlessChange::_number)
        .Field("globalSwitch", &EndlessChange::_globalSwitch)
        .Field("rewards", &EndlessChange::_rewards);
}

void EndlessChange::OnFrame()
{
    if (Time::Now() < _nextChange)
        return;
    _nextChange = Time::Now() + ChangeInterval;
    Change();
}

// From the last to the first: a component that controls others is above them, and must have the last word.
template <class T, class Work>
void EndlessChange::ForEach(Work work)
{
    for (T* component : std::views::reverse(Owner().GetAllInChildren<T>()))
        work(*component);
}

void EndlessChange::Change()
{
    ++_changes;
    const bool isOn = _changes % 2 == 1;
    const float progress = float(_changes * 7 % 11) / 10;
    const Color color = isOn ? Color(0.9f, 0.25f, 0.35f) : Color(0.2f, 0.5f, 0.9f);

    ForEach<IToggleable>([&](auto& toggle) { toggle.SetState(isOn); });
    ForEach<AMultiStateBehaviour>(
        [&](auto& states) { states.ApplyState(std::to_string(_changes % StateCount + 1)); });
    ForEach<AProgressBarController>([&](auto& bar) { bar.SetProgress(progress); });
    ForEach<MonoGraphic>([&](auto& graphic) { graphic.DOColor(color, 1); });
    if (_switch)
        _switch->Value(isOn);
    if (_globalSwitch)
        _globalSwitch->SetState(isOn);
    if (_number)
        _number->Value(_changes);

    ForEach<LocalizationSingleIntParam>([&](auto& text) { text.SetValue(_changes); });
    ForEach<LocalizationSingleStringParam>([&](auto& text) { text.SetValue(isOn ? "one" : "another"); });
    const LocalizationUniversalTranslation level{
        "level_number", 0, {Make<IntLocalizeParam>("PARAM1", _changes).Get()}, true, color};
    ForEach<LocalizationUniversalTranslationBehaviour>([&](auto& text) { text.SetTranslation(level); });
    ForEach<LocalizationFormatTranslations>([&](auto& text) { text.SetTranslations({level, level}); });

    ForEach<CurrencyAdditionDisplay>([&](auto& money) {
        money.SetCurrency(CurrencyID::Coins, _changes * GainedCoins);
        money.SetCurrencyAddition(GainedCoins);
    });
    ForEach<game::ValueDisplay>([&](auto& value) { value.UpdateAmountText(_changes); });
    if (!_rewards.empty())
        ForEach<RewardDisplay>([&](auto& reward) {
            auto* type = _rewards[size_t(_changes) % _rewards.size()].Get();
            reward.LinkData(Make<RewardInstance>(type, _changes, RewardVisualSize::Default).Get());
        });
    ForEach<ParentViewBehaviour>([&](auto& view) { view.SetForceHidden(!isOn); });
    ForEach<game::TutorialArrowController>([](auto& arrow) { arrow.SetArrow(); });
    ForEach<SimpleTimerView>([](auto& timer) {
        ITimerManager& timers = *TimerManager::Service();
        if (!timers.IsTimerRunning(timer.TimerID()))
            timers.CreateTimer(timer.TimerID(), TimerDuration);
    });
}

} // namespace devtools
