#include "devtools/Driver.h"
#include "engine/base/Errors.h"
#include "engine/core/Assets.h"
#include "game/guidance/tutorials/ATutorialsManager.h"
#include "game/guidance/tutorials/MergerTutorialController.h"
#include "game/model/tutorials/TutorialFlag.h"

// The tutorial that runs, and the way past the first one.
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

void SkipTutorial(CommandWords& words)
{
    if (words.Word("skip") != "skip")
        throw ArgumentError("only \"tutorial skip\" is known");
    words.End();
    if (const Ref<ITutorialsManager> tutorials = AGame::Service<ITutorialsManager>())
        tutorials->SetTutorialFlagCompleted(*Assets::Load<TutorialFlag>("IntroTutorialFlag"), true);
    if (auto* intro = dynamic_cast<IntroTutorial*>(RunningTutorial()))
        intro->SkipIntroTutorial();
}

} // namespace

void AddGuidanceCommands(Driver& driver)
{
    driver.AddState("tutorial", &Tutorial);
    driver.AddCommand("tutorial", "tutorial skip", [](CommandWords& words, Json&) { SkipTutorial(words); });
}

} // namespace devtools
