#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "framework/view/window/confirmation/ConfirmationWindowSetup.h"

namespace velk
{

// The inside of a yes-or-no window. A window controller derives from it beside its own base, so that every
// such window asks and answers alike; see ConfirmationWindowController.
class ConfirmationDialog
{
public:
    using Position = ConfirmationWindowSetup::Position;

    template <class Controller>
    static void DescribeFields(TypeBuilder<Controller>& type)
    {
        type.Field("title", &ConfirmationDialog::TitleLocalize)
            .Field("icon", &ConfirmationDialog::IconImage)
            .Field("mainText", &ConfirmationDialog::MainTextLocalize)
            .Field("left", &ConfirmationDialog::LeftButton)
            .Field("leftText", &ConfirmationDialog::LeftLocalize)
            .Field("right", &ConfirmationDialog::RightButton)
            .Field("rightText", &ConfirmationDialog::RightLocalize);
    }

    // Each of them may be none.
    Ref<Localize> TitleLocalize, MainTextLocalize, LeftLocalize, RightLocalize;
    Ref<Image> IconImage;
    Ref<Button> LeftButton, RightButton;

protected:
    // A setup, or a plain text that changes the main text alone.
    void ShowQuestion(const Any& context);
    // What a click on that side means. No, as long as there was no setup.
    bool Answer(Position side) const;
    Position SideOfBackKey() const { return _currentSetup ? _currentSetup->BackPressCall : Position::Left; }

private:
    void ShowSetup();

    Ref<ConfirmationWindowSetup> _currentSetup;
};

} // namespace velk
