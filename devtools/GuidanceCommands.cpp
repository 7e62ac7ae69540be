#include "devtools/Driver.h"
#include "devtools/Game.h"
#include "engine/base/Errors.h"
#include "engine/core/Assets.h"
#include "game/guidance/tutorials/ATutorialsManager.h"
#include "game/guidance/tutorials/MergerTutorialController.h"
#include "game/guidance/tutorials/TutorialActions.h"

// The running tutorial, and commands that end one or all.
namespace devtools
{
namespace
{

using namespace game;

ATutorialController* RunningTutorial()
{
    const Ref<ITutorialsManager> service = AGame::Service<ITutorialsManager>();
    const auto* tutorials = dynamic_cast<const ATutorialsManager*>(service.Get());
    return tutorials ? tutorials->TutorialInstance() : nullptr;
}

Json Tutorial()
{
    const ATutorialController* tutorial = RunningTutorial();
    if (!tutorial || !tutorial->CurrentStep())
        return {};
    Json running = Json::Object();
    running.Set("list", tutorial->StepList()->Name());
    running.Set("step", tutorial->CurrentStep()->StepName);
    return running;
}

// "skip" ends the running tutorial; "none" also marks all tutorials as completed.
void EndTutorials(CommandWords& words)
{
    const std::string which = words.Word("skip");
    if (which != "skip" && which != "none")
        throw ArgumentError("expected skip or none, not \"" + which + "\"");
    words.End();
    RequirePlayedMode();
    if (which == "none")
        for (const Ref<ATutorialStepList>& list : Assets::All<ATutorialStepList>())
            MarkAsCompleted(*list);
    if (auto* running = dynamic_cast<IntroTutorial*>(RunningTutorial()))
        running->GiveUp();
}

} // namespace

void AddGuidanceCommands(Driver& driver)
{
    driver.AddState("tutorial", &Tutorial);
    driver.AddCommand("tutorial", "tutorial skip|none",
                      [](CommandWords& words, Json&) { EndTutorials(words); });
}

} // namespace devtools
