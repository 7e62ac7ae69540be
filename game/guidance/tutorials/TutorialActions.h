#pragma once

#include "game/guidance/tutorials/TutorialStep.h"

// What steps do as they begin or end.
namespace game
{

class TutorialFlag;

class MarkTutorialFlagCompleted : public ATutorialAction
{
public:
    static void Describe(TypeBuilder<MarkTutorialFlagCompleted>& type);
    void Execute() override;

private:
    Ref<TutorialFlag> _flag;
};

class DispatchIntroTutorialCompleted : public ATutorialAction
{
public:
    void Execute() override;
};

class SetToggleState : public ATutorialAction
{
public:
    static void Describe(TypeBuilder<SetToggleState>& type);
    void Execute() override;

private:
    Ref<ATutorialSceneObjectReference> _toggle;
    bool _state = false;
};

// Spawns into the first free slot; does nothing on a full board.
class SpawnUnitBox : public ATutorialAction
{
public:
    static void Describe(TypeBuilder<SpawnUnitBox>& type);
    void Execute() override;

private:
    int _unitLevel = 1;
    int _boxQuality = 0;
    bool _disableAutoOpen = true; // the player is meant to open it
};

// Raises the event as if the player had just discovered that unit.
class TriggerEventNewUnitDiscovered : public ATutorialAction
{
public:
    static void Describe(TypeBuilder<TriggerEventNewUnitDiscovered>& type);
    void Execute() override;

private:
    int _level = 1;
};

class SendAnalyticsEvent : public ATutorialAction
{
public:
    static void Describe(TypeBuilder<SendAnalyticsEvent>& type);
    void Execute() override;

private:
    std::string _eventName;
};

// Completes every flag that the list's steps complete, so that the tutorial doesn't start again.
void MarkAsCompleted(ATutorialStepList& list);

} // namespace game
