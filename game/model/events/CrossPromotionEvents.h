#pragma once

#include <string>

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

// The player was offered another game.
struct EventCrossPromoResult : IEvent
{
    EventCrossPromoResult(std::string context, std::string packageName, int gemReward, bool isCancel)
        : Context(std::move(context)), PackageName(std::move(packageName)), GemReward(gemReward),
          IsCancel(isCancel)
    {
    }
    std::string Context;
    std::string PackageName;
    int GemReward;
    bool IsCancel;
};

struct EventCrossPromoRewardClaimed : IEvent
{
    EventCrossPromoRewardClaimed(std::string context, std::string packageName, int gemReward)
        : Context(std::move(context)), PackageName(std::move(packageName)), GemReward(gemReward)
    {
    }
    std::string Context;
    std::string PackageName;
    int GemReward;
};

struct AEventCrossPromoVid : IEvent
{
    AEventCrossPromoVid(std::string targetGameID, std::string videoID, std::string taglineID,
                        std::string triggerType, int gemReward)
        : TargetGameID(std::move(targetGameID)), VideoID(std::move(videoID)), TaglineID(std::move(taglineID)),
          TriggerType(std::move(triggerType)), GemReward(gemReward)
    {
    }
    std::string TargetGameID;
    std::string VideoID;
    std::string TaglineID;
    std::string TriggerType;
    int GemReward;

    std::string GetContextString() const
    {
        return TargetGameID + ";" + VideoID + ";" + TaglineID + ";" + TriggerType;
    }
};

struct EventCrossPromoVidShow : AEventCrossPromoVid
{
    using AEventCrossPromoVid::AEventCrossPromoVid;
};

struct EventCrossPromoVidClick : AEventCrossPromoVid
{
    using AEventCrossPromoVid::AEventCrossPromoVid;
};

struct EventCrossPromoVidReward : AEventCrossPromoVid
{
    using AEventCrossPromoVid::AEventCrossPromoVid;
};

// The player closed the offer to download the full game.
struct EventOnFullGameDownloadPromptRejection : IEvent
{
};

} // namespace game
