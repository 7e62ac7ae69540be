#pragma once

#include <string>

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

struct EventInterstitialShown : IEvent
{
    explicit EventInterstitialShown(std::string context) : Context(std::move(context)) {}
    std::string Context;
};

} // namespace game
