#pragma once

#include "engine/core/Component.h"
#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

// Tells the attribution service which installations became players.
class AppsFlyerAnalyticsManager : public Component
{
public:
    void OnCreate() override;

private:
    void Listen(const Ref<EventAggregator>& events);
    void OnIntroTutorialCompleted();
};

} // namespace game
