#include "game/meta/leaderboards/RankAfterAbsence.h"

#include "framework/core/helpers/FormatHelper.h"
#include "framework/view/notifications/InGameNotification.h"
#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/track/OfflineEarnings.h"

namespace game
{

void RankAfterAbsence::Describe(TypeBuilder<RankAfterAbsence>& type)
{
    type.Base<Component>()
        .Field("icon", &RankAfterAbsence::_icon, Field::Main)
        .Field("titleColor", &RankAfterAbsence::_titleColor);
}

void RankAfterAbsence::OnCreate()
{
    Component::OnCreate();
    Get<OfflineEarnings>()->OnOfflineEarningsClaimed.Add({this, &RankAfterAbsence::OnOfflineEarningsClaimed});
}

void RankAfterAbsence::OnOfflineEarningsClaimed(double)
{
    const int bestUnit = GameModeSaveData::Main().Economy().CurrentLastUnitLevelDiscovered;
    if (!LeaderboardsManager::IsLeaderboardsEnabled() ||
        !FeatureUnlockLevels::Instance()->IsFeatureUnlocked("Leaderboards", bestUnit))
        return;
    const LeaderboardVersion version =
        GameMode::Current()->IsMainGameMode() ? LeaderboardVersion::MAIN : LeaderboardVersion::EVENT;
    LeaderboardsManager& manager = *AGame::Service<LeaderboardsManager>();
    manager.GenerateLeaderboardEntities(version);
    const std::string rank = FormatHelper::FormatLargeNumber(manager.NewestGeneratedPlayerEntity().Position);
    InGameNotification news{
        .Description =
            LocalizationUniversalTranslation{.Term = "ranks_after_absence",
                                             .Params = {Make<StringLocalizeParam>("PARAM1", rank)}},
        .Icon = _icon,
        .TitleColor = _titleColor};
    if (manager.IsPlayerInTopArea(version))
        news.Title = LocalizationUniversalTranslation{.Term = "ranks_top_area"};
    MergerGame::EventAggregator()->Trigger(CustomNotificationEvent(std::move(news)));
}

} // namespace game
