#pragma once

#include "engine/motion/ParticleSystem.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// An effect that is only there while the current mode's double speed runs.
class AShowDuringSpeedUp : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AShowDuringSpeedUp>& type) { type.Base<AAutoGameModeBehaviour>(); }

    // The parent's verdict counts: an effect may switch its own object off and must still hear of the next
    // start.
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

// Its object; active in content, so that it is there to listen.
class ShowGameObjectDuringSpeedUp : public AShowDuringSpeedUp
{
public:
    static void Describe(TypeBuilder<ShowGameObjectDuringSpeedUp>& type);

protected:
    void ApplyActive(bool active) override { Owner().SetActive(active != _isReplaced); }

private:
    bool _isReplaced = false; // away during double speed instead
};

class ShowParticleSystemDuringSpeedUp : public AShowDuringSpeedUp
{
public:
    static void Describe(TypeBuilder<ShowParticleSystemDuringSpeedUp>& type);

    void OnCreate() override;

protected:
    void ApplyActive(bool active) override;

private:
    Ref<ParticleSystem> _particleSystem; // none in content: that of its object
};

// Particles of an object that belongs to no view.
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

    Ref<engine::ParticleSystem> ParticleSystem; // may be none
    Ref<GameMode> _linkedGameMode;
};

} // namespace game
