#pragma once

#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Marks the main screen's currency display: coins fly there when the bar doesn't show them.
class MainCurrencyDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<MainCurrencyDisplay>& type);

    Ref<velk::CurrencyDisplay> CurrencyDisplay;

    static Ref<MainCurrencyDisplay> ActiveInstance(); // the last one shown, or null
    static Signal<>& SignalActiveInstanceChanged();

protected:
    void OnShow() override;
    void OnHide() override;

private:
    void Activate();
};

} // namespace game
