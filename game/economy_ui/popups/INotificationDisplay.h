#pragma once

#include <memory>

#include "engine/motion/Animator.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "game/Framework.h"

namespace game
{

class GameModeDefinition;

// A reward waiting to be shown: a copy of its event, and the mode in which it was won.
struct RewardNotification
{
    std::shared_ptr<const AEventRewardReceived> Event;
    Ref<GameModeDefinition> Mode;
};

// Shows one kind of reward. Its object is active only while it does.
class INotificationDisplay
{
public:
    using Handler = Action<INotificationDisplay&, const RewardNotification&>;

    virtual ~INotificationDisplay() = default;
    virtual SceneObject& GetSceneObject() = 0;
    virtual Animator& GetAnimator() = 0;
    // The handler is called for each reward of this kind.
    virtual void RegisterHandler(Handler handler) = 0;
    virtual void UnregisterAllHandlers() = 0;
    virtual void Display(const RewardNotification& notification) = 0;
    virtual float AnimationLength() = 0; // seconds
};

} // namespace game
