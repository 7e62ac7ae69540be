#include "game/skins/views/ParticlesFollowView.h"

namespace game
{

void ParticlesFollowView::OnHide()
{
    AViewBehaviour::OnHide();
    auto* particles = Get<ParticleSystem>();
    _wasPlaying = particles && particles->IsPlaying();
    if (!_wasPlaying)
        return;
    particles->Stop();
    particles->Clear();
}

void ParticlesFollowView::OnShow()
{
    AViewBehaviour::OnShow();
    if (!std::exchange(_wasPlaying, false))
        return;
    auto& particles = *Get<ParticleSystem>();
    const bool prewarms = particles.Prewarms();
    particles.SetPrewarms(true);
    particles.Stop(); // it may have restarted by itself, without them
    particles.Play();
    particles.SetPrewarms(prewarms);
}

} // namespace game
