#pragma once

#include <string>

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

struct EventTutorialStepStarted : IEvent
{
    EventTutorialStepStarted(std::string type, int stepIndex) : Type(std::move(type)), StepIndex(stepIndex) {}
    std::string Type;
    int StepIndex;
};

struct EventIntroTutorialCompleted : IEvent
{
};

} // namespace game
