#pragma once

#include "engine/motion/Tween.h"
#include "framework/view/window/WindowManager.h"
#include "game/economy_ui/currency/CurrencyController.h"
#include "game/meta/rewards/ShopFreeGems.h"
#include "game/shell/hints/MutualExclusionGroup.h"

namespace game
{

// The badge on the diamonds of the currency bar, shown while free ones are waiting in the shop.
class ShopFreeGemsNotificationActivator : public Component, public IMutuallyExclusiveInstance
{
public:
    static void Describe(TypeBuilder<ShopFreeGemsNotificationActivator>& type);

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

    bool IsActiveMutex() const override { return _hint->IsActiveSelf(); }
    void SetActiveMutex(bool active) override;
    int GetPriorityForMutex() const override { return -5; }

private:
    void OnWindowEvent(WindowEventType type, WindowDetail*);
    void Refresh();
    void RefreshSoon();
    bool IsUnlocked() const;
    void TrySetActive(bool active);

    ShopFreeGemsConfig _config;
    Ref<CurrencyController> _currencyController;
    Ref<SceneObject> _hint;
    Tween _scaling;
    bool _isMutexRegistered = false;
};

} // namespace game
