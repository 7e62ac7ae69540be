#include "devtools/ScreenGallery.h"

#include "framework/view/screen/ScreenManager.h"

namespace devtools
{

using namespace engine;
using namespace velk;

void ScreenGalleryLoader::Describe(TypeBuilder<ScreenGalleryLoader>& type)
{
    type.Base<GameLoader>().Field("firstScreen", &ScreenGalleryLoader::FirstScreen);
}

Routine ScreenGalleryLoader::OpenFirstScreen()
{
    const Ref<ScreenManager> screens = AGame::Service<ScreenManager>();
    screens->ChangeScreen(FirstScreen);
    while (screens->IsChanging())
        co_await NextFrame();
}

void AnswerLabel::Describe(TypeBuilder<AnswerLabel>& type)
{
    type.Base<Component>().Operation("Show", &AnswerLabel::Show);
}

void AnswerLabel::Show(WindowReturnData answer)
{
    bool yes = false;
    const bool answered = answer.TryCastResult(yes);
    Get<Text>()->SetText(!answered ? "No answer" : yes ? "Off we go!" : "Maybe later");
}

} // namespace devtools
