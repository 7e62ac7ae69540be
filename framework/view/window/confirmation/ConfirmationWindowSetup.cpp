#include "framework/view/window/confirmation/ConfirmationWindowSetup.h"

namespace velk
{

void ConfirmationWindowSetup::Describe(TypeBuilder<ConfirmationWindowSetup>& type)
{
    type.Base<Asset>()
        .Field("title", &ConfirmationWindowSetup::TitleTerm)
        .Field("icon", &ConfirmationWindowSetup::IconSprite)
        .Field("text", &ConfirmationWindowSetup::MainTextTerm)
        .Field("yesButton", &ConfirmationWindowSetup::YesButtonPosition)
        .Field("yesEnabled", &ConfirmationWindowSetup::YesEnabled)
        .Field("yes", &ConfirmationWindowSetup::YesTerm)
        .Field("yesColor", &ConfirmationWindowSetup::YesButtonColor)
        .Field("noEnabled", &ConfirmationWindowSetup::NoEnabled)
        .Field("no", &ConfirmationWindowSetup::NoTerm)
        .Field("noColor", &ConfirmationWindowSetup::NoButtonColor)
        .Field("backKey", &ConfirmationWindowSetup::BackPressCall);
}

} // namespace velk
