#include "game/economy_ui/currency/MainCurrencyDisplay.h"

#include "engine/core/RunStatic.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

RunStatic<Ref<MainCurrencyDisplay>> Active;
RunStatic<Signal<>> ActiveChanged;

} // namespace

void MainCurrencyDisplay::Describe(TypeBuilder<MainCurrencyDisplay>& type)
{
    type.Base<AViewBehaviour>().Field("display", &MainCurrencyDisplay::CurrencyDisplay, Field::Main);
}

Ref<MainCurrencyDisplay> MainCurrencyDisplay::ActiveInstance()
{
    return *Active;
}

Signal<>& MainCurrencyDisplay::SignalActiveInstanceChanged()
{
    return *ActiveChanged;
}

void MainCurrencyDisplay::OnShow()
{
    Activate();
    Listen(GameMode::OnGameModeChanged(), &MainCurrencyDisplay::Activate);
}

void MainCurrencyDisplay::OnHide()
{
    if (*Active != this)
        return;
    *Active = nullptr;
    ActiveChanged->Dispatch();
}

void MainCurrencyDisplay::Activate()
{
    *Active = this;
    ActiveChanged->Dispatch();
}

} // namespace game
