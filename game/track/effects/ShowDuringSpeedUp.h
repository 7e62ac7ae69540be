#pragma once

#include "engine/motion/ParticleSystem.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// An effect that is shown only while the current mode's double speed runs.
class AShowDuringSpeedUp : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AShowDuringSpeedUp>& type) { type.Base<AAutoGameModeBehaviour>(); }

    // Follows the parent view: an effect may disable its own object and must still hear of the next start.
    using AAutoGameModeBehaviour::OnHideView;
    using AAutoGameModeBehaviour::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;
    void OnShow() override { AViewBehaviour::OnShow(); }
    void OnHide() override { AViewBehaviour::OnHide(); }

protected:
    virtual void ApplyActive(bool active) = 0;
    void OnGameModeLinked() override;

private:
    void Refresh();
};

// Shows its own object, which must be active in content so that it can listen.
class ShowGameObjectDuringSpeedUp : public AShowDuringSpeedUp
{
public:
    static void Describe(TypeBuilder<ShowGameObjectDuringSpeedUp>& type);

protected:
    void ApplyActive(bool active) override { Owner().SetActive(active != _isInverted); }

private:
    bool _isInverted = false; // hidden during double speed instead
};

class ShowParticleSystemDuringSpeedUp : public AShowDuringSpeedUp
{
public:
    static void Describe(TypeBuilder<ShowParticleSystemDuringSpeedUp>& type);

    void OnCreate() override;

protected:
    void ApplyActive(bool active) override;

private:
    Ref<ParticleSystem> _particleSystem; // if not set in content, the one on its own object
};

// Particles of an object that doesn't belong to a view.
class TurboTrailController : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<TurboTrailController>& type);

    void OnEnable() override;
    void OnDisable() override;

private:
    void Link();
    void Unlink();
    void Refresh();

    Ref<engine::ParticleSystem> ParticleSystem; // may be null
    Ref<GameMode> _linkedGameMode;
};

} // namespace game
