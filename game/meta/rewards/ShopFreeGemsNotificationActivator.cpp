#include "game/meta/rewards/ShopFreeGemsNotificationActivator.h"

#include "engine/motion/ObjectTweens.h"
#include "framework/data/timers/TimerManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowGap.h"

namespace game
{
namespace
{

constexpr float ScaleDuration = 0.3f; // seconds
constexpr float DelayBeforeShown = 0.5f;

} // namespace

void ShopFreeGemsNotificationActivator::Describe(TypeBuilder<ShopFreeGemsNotificationActivator>& type)
{
    using Self = ShopFreeGemsNotificationActivator;
    type.Base<Component>()
        .Field("config", &Self::_config)
        .Field("controller", &Self::_currencyController)
        .Field("hint", &Self::_hint);
}

void ShopFreeGemsNotificationActivator::OnCreate()
{
    _hint->SetLocalScale(glm::vec3(0));
    _hint->SetActive(false);
}

void ShopFreeGemsNotificationActivator::OnEnable()
{
    _config.ApplyRemoteValue();
    Refresh();
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        Listen(windows->OnWindowEventSignal(), &ShopFreeGemsNotificationActivator::OnWindowEvent);
    if (Ref<ITimerManager> timers = TimerManager::Service()) // free diamonds may be ready
        Listen(timers->OnRefreshSignal(), &ShopFreeGemsNotificationActivator::RefreshSoon);
    Listen(_currencyController->SignalOnCurrencyIDChanged, &ShopFreeGemsNotificationActivator::Refresh);
}

void ShopFreeGemsNotificationActivator::OnDisable()
{
    Tween::KillOf(this); // it may still be waiting for the window gap
    TrySetActive(false);
}

void ShopFreeGemsNotificationActivator::OnWindowEvent(WindowEventType type, WindowDetail*)
{
    if (type == WindowEventType::Open || type == WindowEventType::Closing)
        return;
    // A badge that is registered keeps others hidden, so it doesn't wait.
    _isMutexRegistered ? Refresh() : RefreshSoon();
}

void ShopFreeGemsNotificationActivator::RefreshSoon()
{
    AfterWindowGap(*this, &ShopFreeGemsNotificationActivator::Refresh);
}

void ShopFreeGemsNotificationActivator::Refresh()
{
    const Ref<ITimerManager> timers = TimerManager::Service();
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    const bool isFree = _currencyController->CurrentCurrencyID() == CurrencyID::Diamonds && timers &&
                        !timers->IsTimerRunning(ShopFreeGems::TimerID) && windows &&
                        windows->OpenedWindows().empty();
    TrySetActive(isFree && IsUnlocked());
}

bool ShopFreeGemsNotificationActivator::IsUnlocked() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->IsMainGameMode())
        return bool(mode);
    if (const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance())
        return levels->IsFeatureUnlocked("ShopFreeGems", mode->Economy().CurrentLastUnitLevelDiscovered());
    return mode->Economy().LifetimeLastUnitLevelDiscovered() >= _config.MinUnitLvl;
}

void ShopFreeGemsNotificationActivator::TrySetActive(bool active)
{
    if (active == _isMutexRegistered)
    {
        if (!active && _hint && IsActiveMutex())
            SetActiveMutex(false);
        return;
    }
    _isMutexRegistered = active;
    const Ref<MutualExclusionGroup> group = MergerGame::HintMutexGroup();
    if (group && active)
        group->RegisterView(*this);
    else if (group)
        group->UnregisterView(this);
}

void ShopFreeGemsNotificationActivator::SetActiveMutex(bool active)
{
    _scaling.Kill();
    if (active)
    {
        if (!_hint->IsActiveSelf())
            _hint->SetLocalScale(glm::vec3(0));
        _hint->SetActive(true);
        _scaling =
            TweenScale(*_hint, glm::vec3(1), ScaleDuration).Ease(Ease::OutBack).Delay(DelayBeforeShown);
        return;
    }
    _scaling = TweenScale(*_hint, glm::vec3(0), ScaleDuration)
                   .Ease(Ease::InBack)
                   .OnComplete({_hint.Get(), [hint = Ref(_hint)] { hint->SetActive(false); }});
}

} // namespace game
