#include "game/meta/leaderboards/RankAfterAbsence.h"

#include "framework/core/helpers/FormatHelper.h"
#include "framework/view/notifications/InGameNotificationManager.h"
#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/boot/MergerGame.h"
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
    const LeaderboardVersion version = LeaderboardsManager::VersionOfCurrentMode();
    LeaderboardsManager& manager = *AGame::Service<LeaderboardsManager>();
    manager.GenerateLeaderboardEntities(version);
    const std::string rank = FormatHelper::FormatLargeNumber(manager.NewestGeneratedPlayerEntity().Position);
    const LocalizationUniversalTranslation news{.Term = "ranks_after_absence",
                                                .Params = {Make<StringLocalizeParam>("PARAM1", rank)}};
    IInGameNotificationManager& cards = *AGame::Service<IInGameNotificationManager>();
    if (manager.IsPlayerInTopArea(version))
        cards.ShowNotification(
            Make<UniversalDescInGameNotification>("ranks_top_area", news, _titleColor, _icon));
    else
        cards.ShowNotification(Make<UniversalInGameInfoNotification>(news, _icon));
}

} // namespace game
