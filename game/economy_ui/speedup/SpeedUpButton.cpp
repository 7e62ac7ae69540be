#include "game/economy_ui/speedup/SpeedUpButton.h"

#include <algorithm>

#include "engine/ui/Text.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

void MultiStateButton::ShowOnly(const Objects* shown, std::initializer_list<const Objects*> all)
{
    for (const Objects* objects : all)
        for (const Ref<SceneObject>& object : *objects)
            if (std::ranges::find(*shown, object) == shown->end())
                object->SetActive(false);
    for (const Ref<SceneObject>& object : *shown)
        object->SetActive(true);
}

// ---- SpeedUpButton ----------------------------------------------------------------------------------

void SpeedUpButton::Describe(TypeBuilder<SpeedUpButton>& type)
{
    using Self = SpeedUpButton;
    type.Base<MultiStateButton>()
        .Field("button", &Self::_button)
        .Field("running", &Self::_runningStateObjects)
        .Field("nitro", &Self::_runningNitroStateObjects)
        .Field("notRunning", &Self::_notRunningStateObjects);
}

void SpeedUpButton::OnShow()
{
    MultiStateButton::OnShow();
    Listen(_button->OnClick, &SpeedUpButton::OnClick);
    Listen(GameMode::OnGameModeChanged(), &SpeedUpButton::OnGameModeChanged);
    OnGameModeChanged();
}

void SpeedUpButton::OnHide()
{
    _listeningToSpeed.Clear();
    MultiStateButton::OnHide();
}

void SpeedUpButton::OnClick()
{
    if (_earningArea)
        _earningArea->OpenSpeedUpWindow();
}

void SpeedUpButton::OnGameModeChanged()
{
    _listeningToSpeed.Clear();
    const Ref<GameMode> mode = GameMode::Current();
    _earningArea = mode ? mode->EarningArea() : nullptr;
    if (!_earningArea || !_earningArea->DoubleSpeed())
        return;
    _listeningToSpeed.Add(_earningArea->DoubleSpeed()->SignalOnTimerStateChange(), this,
                          &SpeedUpButton::UpdateState);
    UpdateState();
}

void SpeedUpButton::UpdateState()
{
    const SpeedMultiplier& speed = *_earningArea->DoubleSpeed();
    const Objects& shown = !speed.IsActive()       ? _notRunningStateObjects
                           : speed.IsNitroActive() ? _runningNitroStateObjects
                                                   : _runningStateObjects;
    ShowOnly(&shown, {&_runningStateObjects, &_runningNitroStateObjects, &_notRunningStateObjects});
}

// ---- SpeedUpTimerDisplay ----------------------------------------------------------------------------

void SpeedUpTimerDisplay::Describe(TypeBuilder<SpeedUpTimerDisplay>& type)
{
    type.Base<TimerDisplay>()
        .Field("turbo", &SpeedUpTimerDisplay::_colorTurbo)
        .Field("nitro", &SpeedUpTimerDisplay::_colorNitro);
}

void SpeedUpTimerDisplay::OnCreate()
{
    TimerDisplay::OnCreate();
    GameMode::OnGameModeChanged().Add({this, &SpeedUpTimerDisplay::Bind});
    GameMode::OnGameModeStartChanging().Add({this, &SpeedUpTimerDisplay::Unbind});
    Bind();
}

void SpeedUpTimerDisplay::Bind()
{
    Ref<GameMode> mode = GameMode::Current();
    if (mode && mode->EarningArea() && mode->EarningArea()->DoubleSpeed())
        SetTimerController(Ref<ITimerController>(mode->EarningArea()->DoubleSpeed()));
}

void SpeedUpTimerDisplay::UpdateTime(double seconds)
{
    const auto* speed = dynamic_cast<const SpeedMultiplier*>(TimerController().Get());
    const bool isNitro = speed && speed->IsNitroActive();
    if (_nitroActive != isNitro)
    {
        _nitroActive = isNitro;
        _timeText->SetColor(isNitro ? _colorNitro : _colorTurbo);
    }
    TimerDisplay::UpdateTime(isNitro ? seconds - speed->GetNitroThreshold() : seconds);
}

} // namespace game
