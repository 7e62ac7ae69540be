#include "game/meta/MetaTypes.h"
#include "game/meta/analytics/AppsFlyerAnalyticsManager.h"
#include "game/meta/analytics/MergerAnalyticsManager.h"
#include "game/meta/notifications/MergerNotificationsManager.h"
#include "game/meta/notifications/NotificationPresets.h"

namespace game
{

void RegisterReportTypes(TypeRegistry& types)
{
    types.Add<ALocalNotificationPreset, MergerAnalyticsManager, AppsFlyerAnalyticsManager>()
        .Add<MergerNotificationsManager, NotificationClickedTracker>()
        .Add<ALocalizeParameterReplacer, LocalizationParamNextUnitName, MergerAutoNotificationPreset,
             LegacyOfflineEarningsNotificationPreset, OfflineEarningsLimitNotificationPreset,
             LuckyWheelNotificationPreset>()
        .Add<TimerExpireNotification, FreeGemsNotificationPreset, SpecialOfferAvailableNotificationPreset,
             QuestReceivedNotificationPreset, EventStartNotificationPreset, EventEndNotificationPreset,
             TrackNotFullNotificationPreset>();
}

} // namespace game
