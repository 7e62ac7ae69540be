#pragma once

#include "game/economy_ui/popups/INotificationDisplay.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

// The event aggregator calls a handler only for one exact class, so each pop-up listens for its own event.
template <class T>
class ANotificationDisplay : public Component, public INotificationDisplay
{
public:
    static void Describe(TypeBuilder<ANotificationDisplay>& type)
    {
        type.template Base<Component>().template Implements<INotificationDisplay>().Field(
            "animator", &ANotificationDisplay::_animator);
    }

    SceneObject& GetSceneObject() override { return Owner(); }
    Animator& GetAnimator() override { return *_animator; }

    void RegisterHandler(Handler handler) override
    {
        _handlers.push_back(std::move(handler));
        if (_handlers.size() == 1)
            MergerGame::EventAggregator()->Register<T>({this, &ANotificationDisplay::OnReward});
    }

    void UnregisterAllHandlers() override
    {
        if (Ref<EventAggregator> events = MergerGame::EventAggregator(); events && !_handlers.empty())
            events->Unregister<T>({this, &ANotificationDisplay::OnReward});
        _handlers.clear();
    }

    void Display(const RewardNotification& notification) override
    {
        if (auto* event = dynamic_cast<const T*>(notification.Event.get()))
            Display(*event, *notification.Mode);
    }

    virtual void Display(const T& event, GameModeDefinition& mode) = 0;

    float AnimationLength() override
    {
        if (_animationLength < 0)
            _animationLength = _animator->FirstClipLength();
        return _animationLength;
    }

private:
    void OnReward(T& event)
    {
        const Ref<GameMode> mode = GameMode::Current();
        if (!mode)
            return;
        const RewardNotification notification{std::make_shared<const T>(event), mode->Definition()};
        for (const Handler& handler : _handlers)
            handler(*this, notification);
    }

    Ref<Animator> _animator;
    std::vector<Handler> _handlers;
    float _animationLength = -1;
};

} // namespace game
