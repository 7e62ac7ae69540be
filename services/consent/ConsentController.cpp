#include "services/consent/ConsentController.h"

#include "engine/base/Errors.h"

namespace velk
{
namespace
{

constexpr double AnswerDelay = 0.5; // seconds

Button& RequireButton(const Ref<Button>& button, const char* name)
{
    if (!button)
        throw NullReference(std::string(name) + " reference missing");
    return *button;
}

void Show(const Ref<Button>& button, bool shown)
{
    if (button)
        button->Owner().SetActive(shown);
}

} // namespace

void ConsentController::Describe(TypeBuilder<ConsentController>& type)
{
    type.Base<Component>()
        .Field("accept", &ConsentController::_AcceptButton)
        .Field("reject", &ConsentController::_RejectButton)
        .Field("continue", &ConsentController::_ContinueButton)
        .Field("answers", &ConsentController::_answers);
}

void ConsentController::OnCreate()
{
    Component::OnCreate();
    RequireButton(_AcceptButton, "AcceptButton").OnClick.Add({this, &ConsentController::Accept});
    Show(_AcceptButton, true);
    RequireButton(_RejectButton, "RejectButton").OnClick.Add({this, &ConsentController::Reject});
    Show(_RejectButton, true);
    RequireButton(_ContinueButton, "ContinueButton").OnClick.Add({this, &ConsentController::Reject});
    Show(_ContinueButton, false);
    if (_answers)
        Start(EnableAnswersAfterDelay());
}

Routine ConsentController::EnableAnswersAfterDelay()
{
    _answers->SetBlocksRaycasts(false);
    co_await RealSeconds(AnswerDelay);
    _answers->SetBlocksRaycasts(true);
}

void ConsentController::SetAcceptOnlyMode()
{
    RequireButton(_AcceptButton, "AcceptButton");
    Show(_AcceptButton, true);
    Show(_RejectButton, false);
    Show(_ContinueButton, false);
}

void ConsentController::SetContinueOnlyMode()
{
    Show(_AcceptButton, false);
    Show(_RejectButton, false);
    RequireButton(_ContinueButton, "ContinueButton");
    Show(_ContinueButton, true);
}

void ConsentController::Answer(bool accepted)
{
    OnConsentResult(accepted);
    Destroy(&Owner());
}

} // namespace velk
