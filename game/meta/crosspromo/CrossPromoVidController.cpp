#include "game/meta/crosspromo/CrossPromoVidController.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/ui/Pointer.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/core/scene/ComponentExtensions.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/CrossPromoVid.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/Interruptions.h"

namespace game
{
namespace
{

// When the player last closed a clip. Some themes have a corner of their own.
RunStatic<DateTime> ClipClosedAt;

double SecondsSince(DateTime moment)
{
    return DateTimeHelper::SecondsSince(moment, Time::UtcNow());
}

// Something more important is shown or about to be. This ignores open windows: behind a window the clip
// continues as soon as it can be seen.
bool IsScreenBusy()
{
    return MergerGame::WindowMgr()->OpenedWindows().empty() && !Interruptions::CanInterrupt();
}

bool IsPressed(const SceneObject& object)
{
    const PointerRecord* gesture = Pointer::Current();
    return gesture && gesture->PressTarget && gesture->PressTarget->IsChildOf(object);
}

} // namespace

void CrossPromoVidController::Describe(TypeBuilder<CrossPromoVidController>& type)
{
    type.Base<ACrossPromoVidController>().Field("close", &CrossPromoVidController::_closeButton);
}

void CrossPromoVidController::OnCreate()
{
    ACrossPromoVidController::OnCreate();
    _lastHideTime = Now();
    if (_closeButton)
        _closeButton->OnClick.Add({this, &CrossPromoVidController::OnCloseClicked});
}

void CrossPromoVidController::OnEnable()
{
    ACrossPromoVidController::OnEnable();
    if (!CrossPromoVid::Config().Enabled)
        Owner().SetActive(false);
}

void CrossPromoVidController::OnShow()
{
    StopShowingCrossPromo();
    if (IsReadyToShow())
        StartShowingCrossPromo();
}

void CrossPromoVidController::OnHide()
{
    StopShowingCrossPromo();
}

void CrossPromoVidController::OnFrame()
{
    if (IsScreenBusy())
        InterruptAndDelay();
    else if (Input::PointerWentDown() && !IsPressed(Owner())) // or the clip would vanish below the finger
        OnTap();

    const bool isReady = !IsShowingCrossPromo() && IsReadyToShow();
    if (std::exchange(_wasReady, isReady) && isReady)
        StartShowingCrossPromo();
}

// ---- Triggers -----------------------------------------------------------------------------------

bool CrossPromoVidController::IsReadyToShow() const
{
    return IsVisible() && CanvasGroup::AlphaOf(Owner()) > 0 &&
           SecondsSince(*ClipClosedAt) >= CrossPromoVid::Config().TimedTriggerCooldownSeconds &&
           (IsTimedTriggerReady() || IsIdleTriggerReady()) && !IsScreenBusy();
}

bool CrossPromoVidController::IsTimedTriggerReady() const
{
    return SecondsSince(_lastHideTime) >= CrossPromoVid::Config().TimedTriggerCooldownSeconds;
}

bool CrossPromoVidController::IsIdleTriggerReady() const
{
    const CrossPromoVidConfig& config = CrossPromoVid::Config();
    return SecondsSince(_lastHideTime) >= config.IdleTriggerCooldownSeconds &&
           SecondsSince(_lastInterruption) >= config.IdleTriggerDelayOnTapSeconds;
}

const char* CrossPromoVidController::GetTriggerType() const
{
    return IsIdleTriggerReady() ? "idle" : IsTimedTriggerReady() ? "timed" : "unknown";
}

// ---- Interruptions ------------------------------------------------------------------------------

void CrossPromoVidController::OnTap()
{
    const int needed = GetNumTapsToInterrupt();
    if (needed < 0)
        return;
    while (!_tapTimestamps.empty() &&
           SecondsSince(_tapTimestamps.front()) > CrossPromoVid::Config().TapValidDurationSeconds)
        _tapTimestamps.pop_front();
    _tapTimestamps.push_back(Now());
    if (int(_tapTimestamps.size()) >= needed)
        InvokeNextFrame(*this, {this, &CrossPromoVidController::InterruptAndDelay});
}

void CrossPromoVidController::OnCloseClicked()
{
    InterruptAndDelay();
    ClipClosedAt = Now();
}

int CrossPromoVidController::GetNumTapsToInterrupt() const
{
    const CrossPromoVidConfig& config = CrossPromoVid::Config();
    if (!_view->IsActivated())
        return 1;
    return IsProtected() ? config.TapsToInterruptProtected : config.TapsToInterrupt;
}

bool CrossPromoVidController::IsProtected() const
{
    return SecondsSince(_protectedSince) <= CrossPromoVid::Config().ProtectionSeconds;
}

void CrossPromoVidController::InterruptAndDelay()
{
    _lastInterruption = Now();
    if (!IsShowingCrossPromo())
        return;
    StopShowingCrossPromo();
    _lastHideTime = Now();
}

void CrossPromoVidController::ShowPackage(const Ref<Package>& package, bool isNew)
{
    if (package)
        _view->ShowPackage(package, GetTriggerType(), isNew);
    else
        _view->Deactivate();
    if (package && isNew)
        _protectedSince = Now();
}

} // namespace game
