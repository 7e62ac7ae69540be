#include "game/meta/quests/AQuestDefinition.h"

namespace game
{

void AQuestDefinition::Describe(TypeBuilder<AQuestDefinition>& type)
{
    type.Base<Asset>()
        .Field("title", &AQuestDefinition::TitleTerm)
        .Field("description", &AQuestDefinition::DescTerm)
        .Field("icon", &AQuestDefinition::Icon)
        .Field("requiredCount", &AQuestDefinition::RequiredCount)
        .Field("reward", &AQuestDefinition::CompletionReward)
        .Field("allowMultiplyReward", &AQuestDefinition::AllowMultiplyReward)
        .Field("takesVideos", &AQuestDefinition::TakesVideos);
}

void AQuestDefinition::Initialize()
{
    if (std::exchange(_isInitialized, true))
        return;
    InitializeInternal();
}

void AQuestDefinition::Terminate()
{
    if (std::exchange(_isInitialized, false))
        TerminateInternal();
}

} // namespace game
