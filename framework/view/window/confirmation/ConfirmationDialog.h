#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "framework/view/window/confirmation/ConfirmationWindowSetup.h"

namespace velk
{

// The content of a yes-or-no window. A window controller derives from it in addition to its own base, so that
// all such windows ask and answer alike; see ConfirmationWindowController.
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

    // Each of these may be null.
    Ref<Localize> TitleLocalize, MainTextLocalize, LeftLocalize, RightLocalize;
    Ref<Image> IconImage;
    Ref<Button> LeftButton, RightButton;

protected:
    // `context` is a setup, or a plain text that changes only the main text.
    void ShowQuestion(const Any& context);
    // What a click on that side means; always no without a setup.
    bool IsYes(Position side) const;
    Position BackKeySide() const { return _currentSetup ? _currentSetup->BackPressCall : Position::Left; }

private:
    void ShowSetup();

    Ref<ConfirmationWindowSetup> _currentSetup;
};

} // namespace velk
