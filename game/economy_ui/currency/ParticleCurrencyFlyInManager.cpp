#include "game/economy_ui/currency/ParticleCurrencyFlyInManager.h"

#include <cmath>

#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/economy_ui/currency/DynamicCurrencyOverlay.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{
namespace
{

constexpr float DelayBetweenFlyIns = 1; // seconds

bool IsSuspended()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr(); // null while the game quits
    if (windows && windows->IsOpeningBlocked)
        return true; // the bar would reappear over the picture between two worlds
    if (Interruptions::IsAdOnScreen())
        return true;
    Ref<WindowDetail> top = windows ? windows->GetTopWindow() : nullptr;
    auto* window = top ? dynamic_cast<WindowControllerExtended*>(top->WindowController()) : nullptr;
    return window && window->SuspendCurrencyFlyIns;
}

} // namespace

void ParticleCurrencyFlyInManager::Describe(TypeBuilder<ParticleCurrencyFlyInManager>& type)
{
    type.Base<Component>()
        .Field("template", &ParticleCurrencyFlyInManager::_template)
        .Field("pool", &ParticleCurrencyFlyInManager::_templatePool);
}

void ParticleCurrencyFlyInManager::OnStart()
{
    Singleton::OnStart();
    Currency::Instance()->SignalOnCurrencyChange.Add({this, &ParticleCurrencyFlyInManager::OnCurrencyChange});
    ParticleCurrencyFlyInController::SignalFinished().Add(
        {this, &ParticleCurrencyFlyInManager::OnFlyInFinished});
}

void ParticleCurrencyFlyInManager::OnCurrencyChange(CurrencyID currency, double, double difference,
                                                    glm::vec3 position)
{
    Ref<CurrencyDefinition> definition = Currency::Instance()->GetCurrencyDefinition(currency);
    if (!definition || definition->FlyInType != CurrencyFlyInType::Particles)
        return;
    if (difference > 0 && !std::isinf(position.x))
        EnqueueFlyIn({currency, difference}, position);
    else
        RefreshWhenLanded(currency);
}

void ParticleCurrencyFlyInManager::EnqueueFlyIn(const CurrencyAmount& amount, glm::vec3 origin)
{
    _queue.push_back({amount, origin});
    if (!_playRoutine.IsRunning())
        _playRoutine = Start(PlayFlyIns());
}

Routine ParticleCurrencyFlyInManager::PlayFlyIns()
{
    co_await EndOfFrame(); // what is gained together flies together
    while (!_queue.empty())
    {
        while (IsSuspended())
            co_await NextFrame();
        if (!MergerGame::WindowMgr())
            co_return;
        FlyNextBatch();
        co_await Seconds(DelayBetweenFlyIns);
    }
}

void ParticleCurrencyFlyInManager::FlyNextBatch()
{
    const CurrencyID currency = _queue.front().Amount.ID;
    CurrencyOverlay* bar = CurrencyOverlay::Current();
    auto* item = dynamic_cast<DynamicCurrencyOverlayItem*>(
        bar ? bar->GetCurrencyOverlayItemByCurrencyID(currency) : nullptr);
    if (item)
        item->OnChunksAnimationStart();
    while (!_queue.empty() && _queue.front().Amount.ID == currency)
    {
        const CurrencyAmountWithOrigin next = _queue.front();
        _queue.pop_front();
        Spawn(next);
    }
    if (item)
        item->OnChunksAnimationComplete();
}

void ParticleCurrencyFlyInManager::Spawn(const CurrencyAmountWithOrigin& flyIn)
{
    CurrencyOverlay* bar = CurrencyOverlay::Current();
    auto& controller = _templatePool->Spawn(_template, bar ? &bar->FlyInsParent() : &Owner());
    controller.Owner().SetLocalScale(glm::vec3(1));
    controller.Owner().SetPosition(MergerGame::WindowMgr()->TopUI->TransformPoint(flyIn.Origin));
    _activeFlyIns.push_back(&controller);
    controller.Launch(flyIn.Amount);
}

void ParticleCurrencyFlyInManager::OnFlyInFinished(ParticleCurrencyFlyInController& flyIn)
{
    std::erase(_activeFlyIns, &flyIn);
    const CurrencyID currency = flyIn.GetCurrencyID();
    flyIn.DeliverRemaining();
    _templatePool->Despawn(flyIn.Owner());
    RefreshWhenLanded(currency);
}

void ParticleCurrencyFlyInManager::RefreshWhenLanded(CurrencyID currency)
{
    const bool isQueued =
        std::ranges::any_of(_queue, [&](const auto& next) { return next.Amount.ID == currency; });
    const bool isFlying = std::ranges::any_of(
        _activeFlyIns, [&](const auto& flyIn) { return flyIn->GetCurrencyID() == currency; });
    if (!isQueued && !isFlying)
        Currency::Instance()->RefreshDisplayValue(currency);
}

} // namespace game
