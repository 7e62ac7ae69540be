#include "game/shell/daynight/DayNightCycle.h"

#include <cmath>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "game/shell/daynight/DayNightLight.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/elements/GameModeElementSwitchers.h"

namespace game
{
namespace
{

constexpr float VisibleSteps = 2000; // per day: smaller changes can't be seen

RunStatic<float> CurrentDayTime{0.f};
RunStatic<Signal<>> TimeChanged;

} // namespace

void DayNightCyclePlayer::Describe(TypeBuilder<DayNightCyclePlayer>& type)
{
    type.Base<Component>().Field("dayDuration", &DayNightCyclePlayer::DayDurationSeconds, Field::Main);
}

float DayNightCyclePlayer::CurrentTime()
{
    return *CurrentDayTime;
}

void DayNightCyclePlayer::SetCurrentTime(float time)
{
    CurrentDayTime = time;
    TimeChanged->Dispatch();
}

Signal<>& DayNightCyclePlayer::TimeChangeSignal()
{
    return *TimeChanged;
}

void DayNightCyclePlayer::OnFrame()
{
    if (DayDurationSeconds <= 0)
        return;
    const float previousTime = CurrentTime();
    const float newTime = std::fmod(previousTime + Time::DeltaTime() / DayDurationSeconds, 1.f);
    if (int(newTime * VisibleSteps) != int(previousTime * VisibleSteps))
        SetCurrentTime(newTime);
    else
        CurrentDayTime = newTime;
}

void DayNightColorPreset::Describe(TypeBuilder<DayNightColorPreset>& type)
{
    type.Base<Asset>().Field("gradient", &DayNightColorPreset::_gradient, Field::Main);
}

// ---- Receivers ------------------------------------------------------------------------------------------

void ADayNightReceiver::OnEnable()
{
    UpdateTime();
    Listen(DayNightCyclePlayer::TimeChangeSignal(), &ADayNightReceiver::UpdateTime);
}

void DayNightColorReceiver::Describe(TypeBuilder<DayNightColorReceiver>& type)
{
    type.Base<ADayNightReceiver>()
        .Field("preset", &DayNightColorReceiver::_preset, Field::Main)
        .Field("target", &DayNightColorReceiver::_targetImage);
}

void DayNightColorReceiver::OnEnable()
{
    if (!_targetImage)
        _targetImage = Get<Image>();
    if (_targetImage)
        _origColor = _targetImage->GetColor();
    if (const auto* light = GetInParents<DayNightLight>())
        _preset = light->Preset;
    ADayNightReceiver::OnEnable();
}

void DayNightColorReceiver::OnDisable()
{
    ADayNightReceiver::OnDisable();
    if (_targetImage && _origColor)
        _targetImage->SetColor(*_origColor);
}

void DayNightColorReceiver::ApplyTime(float time)
{
    if (!_preset || !_targetImage)
        return;
    // Only in visible steps, because the image is rebuilt for each new colour.
    const Color tint = _preset->GetColorAtTime(time) * _origColor.value_or(Color());
    _targetImage->SetColor(Color(draw::Color32::From(tint.ToVector()).ToFloats()));
}

void DayNightColorReceiverWithSwitcher::OnEnable()
{
    DayNightColorReceiver::OnEnable();
    Listen(GameMode::OnGameModeChanged(), &DayNightColorReceiverWithSwitcher::OnModeChanged);
    OnModeChanged();
}

void DayNightColorReceiverWithSwitcher::OnModeChanged()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (mode && IsActiveAndEnabled())
        SwitchByGameMode(*mode->GameModeSkin());
}

void DayNightColorReceiverWithSwitcher::SwitchByGameMode(const AGameModeSkin& skin)
{
    const auto* switcher = Get<GameModeColorSwitcher>();
    const Color* color = switcher ? skin.GameModeColors.Find(switcher->ColorID) : nullptr;
    if (!color)
        return;
    _origColor = *color;
    UpdateTime();
}

void DayNightParticleColorReceiver::Describe(TypeBuilder<DayNightParticleColorReceiver>& type)
{
    type.Base<ADayNightReceiver>()
        .Field("preset", &DayNightParticleColorReceiver::_preset, Field::Main)
        .Field("target", &DayNightParticleColorReceiver::_targetParticleSystem);
}

void DayNightParticleColorReceiver::OnEnable()
{
    if (!_targetParticleSystem)
        _targetParticleSystem = Get<ParticleSystem>();
    if (_targetParticleSystem)
        _origColor = _targetParticleSystem->StartColor();
    ADayNightReceiver::OnEnable();
}

void DayNightParticleColorReceiver::OnDisable()
{
    if (_targetParticleSystem && _origColor)
        _targetParticleSystem->SetStartColor(*_origColor);
    ADayNightReceiver::OnDisable();
}

void DayNightParticleColorReceiver::ApplyTime(float time)
{
    if (!_preset || !_targetParticleSystem)
        return;
    const Color originalColor = _origColor ? _origColor->Evaluate(0) : Color();
    _targetParticleSystem->SetStartColor(_preset->GetColorAtTime(time) * originalColor);
}

void DayNightTrajectoryWithinParent::Describe(TypeBuilder<DayNightTrajectoryWithinParent>& type)
{
    type.Base<ADayNightReceiver>()
        .Field("x", &DayNightTrajectoryWithinParent::_xCurve)
        .Field("y", &DayNightTrajectoryWithinParent::_yCurve);
}

void DayNightTrajectoryWithinParent::ApplyTime(float time)
{
    const glm::vec2 anchor(_xCurve.Evaluate(time), _yCurve.Evaluate(time));
    Owner().SetAnchors(anchor, anchor);
    Owner().SetAnchoredPosition(glm::vec2(0));
}

} // namespace game
