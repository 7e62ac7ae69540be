#include "game/meta/analytics/AppsFlyerAnalyticsManager.h"

#include "engine/services/Device.h"
#include "engine/services/IAttribution.h"
#include "framework/core/AGame.h"
#include "game/model/events/TutorialEvents.h"

namespace game
{

void AppsFlyerAnalyticsManager::OnCreate()
{
    Component::OnCreate();
    AGame::WhenService<EventAggregator>()->Then({this, &AppsFlyerAnalyticsManager::Listen});
    if (AGame::IsChildDirected())
        Device<IAttribution>().DisableAdIds();
}

void AppsFlyerAnalyticsManager::Listen(const Ref<EventAggregator>& events)
{
    events->Register<EventIntroTutorialCompleted>(
        {this, &AppsFlyerAnalyticsManager::OnIntroTutorialCompleted});
}

void AppsFlyerAnalyticsManager::OnIntroTutorialCompleted()
{
    Device<IAttribution>().Event("af_tutorial_completion", {});
}

} // namespace game
