#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "framework/effects/material/MaterialAnimators.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/unlocks/HideUntilUnitDiscovered.h"

namespace game
{

struct EventButtonSkin;

// The button of the live event: it leads to the running event, shows when the next one begins, and leads back
// from an event to the main game. It also announces a new event.
class AEventIndicator : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AEventIndicator>& type);

    using AViewBehaviour::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;

protected:
    virtual void UpdateState();
    virtual void ApplyMessageSkin(Sprite* title, const std::string& nameTerm, bool isRunning) = 0;
    virtual void TriggerMessage() = 0;
    const std::string& MessageTerm(bool isRunning) const
    {
        return (isRunning ? _termNewEvent : _termUpcomingEvent).Term;
    }

private:
    void OnEventChanged(EventDefinition* event);
    void OnButtonClicked();
    void ApplyButtonSkin(const EventButtonSkin& skin, bool isRunning, const LocalizableString& name);

    Ref<Button> _button;
    // Each of them may be null.
    Ref<Localize> _eventNameDisplay;
    Ref<Image> _buttonBg, _icon;
    Ref<DynamicMaterialAnimator> _blinking;
    Ref<IToggleable> _toggleState; // on while an event runs
    Ref<SceneObject> _lockedHintBubble;
    LocalizableString _termNewEvent, _termUpcomingEvent;
};

// With a countdown. The widget that unlocks the feature announces events, too.
class EventIndicator : public AEventIndicator
{
public:
    static void Describe(TypeBuilder<EventIndicator>& type);

protected:
    void UpdateState() override;
    void ApplyMessageSkin(Sprite* title, const std::string& nameTerm, bool isRunning) override;
    void TriggerMessage() override { _untilUnitDiscovered->TriggerMessage(); }

private:
    Ref<SceneObject> _timer;
    Ref<BaseHideUntilUnitDiscovered> _untilUnitDiscovered;
};

// Without a countdown, for features that are unlocked from the start.
class EventIndicatorRevert : public AEventIndicator
{
public:
    static void Describe(TypeBuilder<EventIndicatorRevert>& type);

protected:
    void ApplyMessageSkin(Sprite* title, const std::string& nameTerm, bool isRunning) override;
    void TriggerMessage() override;

private:
    Ref<FeatureUnlockPreset> _eventMessagePreset;
    int64_t _messageFrame = -1;
};

} // namespace game
