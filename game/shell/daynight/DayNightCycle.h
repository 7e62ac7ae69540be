#pragma once

#include <optional>

#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Gradient.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

class AGameModeSkin;

// Advances the time of day from 0 (morning) to 1, over and over. There is one time for the whole game; it
// only advances in scenes with this component.
class DayNightCyclePlayer : public Component
{
public:
    static void Describe(TypeBuilder<DayNightCyclePlayer>& type);

    float DayDurationSeconds = 20;

    static float CurrentTime();
    static void SetCurrentTime(float time);
    static Signal<>& TimeChangeSignal();

    void OnFrame() override;
};

// A tint that changes through the day.
class DayNightColorPreset : public Asset
{
public:
    static void Describe(TypeBuilder<DayNightColorPreset>& type);
    Color GetColorAtTime(float time) const { return _gradient.Evaluate(time); }

private:
    Gradient _gradient;
};

// Follows the time of day while it is enabled.
class ADayNightReceiver : public Component
{
public:
    static void Describe(TypeBuilder<ADayNightReceiver>& type) { type.Base<Component>(); }

    void OnEnable() override;
    virtual void ApplyTime(float time) = 0;

protected:
    void UpdateTime() { ApplyTime(DayNightCyclePlayer::CurrentTime()); }
};

// Tints an image. When disabled, it restores the image's own colour.
class DayNightColorReceiver : public ADayNightReceiver
{
public:
    static void Describe(TypeBuilder<DayNightColorReceiver>& type);

    void OnEnable() override;
    void OnDisable() override;
    void ApplyTime(float time) override;

protected:
    std::optional<Color> _origColor;

private:
    Ref<DayNightColorPreset> _preset;
    Ref<Image> _targetImage; // null: the one on the same object
};

// The same, on top of the colour that the theme gives the image.
class DayNightColorReceiverWithSwitcher : public DayNightColorReceiver
{
public:
    void OnEnable() override;
    void SwitchByGameMode(const AGameModeSkin& skin);

private:
    void OnModeChanged();
};

class DayNightParticleColorReceiver : public ADayNightReceiver
{
public:
    static void Describe(TypeBuilder<DayNightParticleColorReceiver>& type);

    void OnEnable() override;
    void OnDisable() override;
    void ApplyTime(float time) override;

private:
    Ref<DayNightColorPreset> _preset;
    Ref<ParticleSystem> _targetParticleSystem; // null: the one on the same object
    std::optional<Gradient> _origColor;
};

// Moves a sun or a moon across its parent.
class DayNightTrajectoryWithinParent : public ADayNightReceiver
{
public:
    static void Describe(TypeBuilder<DayNightTrajectoryWithinParent>& type);
    void ApplyTime(float time) override;

private:
    Curve _xCurve, _yCurve; // shares of the parent's size, over the day
};

} // namespace game
